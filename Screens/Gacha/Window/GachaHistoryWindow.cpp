#include "Screens/Gacha/Window/GachaHistoryWindow.h"

#include "Screens/Gacha/Window/GachaHistoryParts.h"

using namespace Engine;

COMPONENT(GachaHistoryWindow)
FIELDS_IN(GachaHistoryWindow, VantorWindow, _verticalList, _objectTextNone, _buttonClose, _rowHeights)

// All rewards of one draw carry the same time.
std::vector<GachaHistoryWindow::HistoryView> GachaHistoryWindow::ToRows(
    const std::vector<UserGachaHistory>& list) {
  std::vector<HistoryView> rows;
  int indexInGacha = 0;
  for (auto& history : list) {
    if (rows.empty() || rows.back().History.create_time != history.create_time) {
      if (!rows.empty()) rows.push_back({{}, GachaHistoryParts::VIEW_TYPE_SPACE});
      rows.push_back({history, GachaHistoryParts::VIEW_TYPE_GACHA_NAME});
      indexInGacha = 0;
    }
    rows.push_back({history, GachaHistoryParts::VIEW_TYPE_HISTORY, indexInGacha++});
  }
  return rows;
}
void GachaHistoryWindow::Init(const std::vector<UserGachaHistory>& list) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _rows = ToRows(list);
  _objectTextNone->SetActive(_rows.empty());
  _verticalList->shown.Add(this, [this](int index, Ptr<SceneObject> view) {
    view->Get<GachaHistoryParts>()->Init(_rows[index].History, _rows[index].ViewType,
                                         _rows[index].IndexInGacha);
  });
  std::vector<float> heights;
  for (auto& row : _rows) heights.push_back(_rowHeights[row.ViewType]);
  _verticalList->SetHeights(std::move(heights));
}
