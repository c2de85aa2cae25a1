#include "Screens/Adv/AdvBackLogWindow.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptPanelBackLog.h"

using namespace Engine;

COMPONENT(AdvBackLogWindow)
FIELDS_IN(AdvBackLogWindow, VantorWindow, _scrollRect, _item, _buttonClose)

void AdvBackLogWindow::Init(Ptr<ScriptBackLogController> backLog) {
  _backLogInfos = backLog->BackLogInfos();
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _scrollRect->shown.Add(this, [this](int index, Ptr<SceneObject> row) {
    row->Get<ScriptPanelBackLog>()->UpdateItemData(_backLogInfos[index]);
  });
  ShowNewest().Forget();
}

std::vector<float> AdvBackLogWindow::MeasureEntries() {
  std::vector<float> heights;
  for (auto& entry : _backLogInfos) {
    _item->UpdateItemData(entry);
    heights.push_back(_item->Get<Element>()->Wanted().y);
  }
  _item->Hide();
  return heights;
}

// Texts have their sizes only once the window is on the screen.
Task<> AdvBackLogWindow::ShowNewest() {
  co_await Until([this] { return _scrollRect->running(); }, token());
  Get<Element>()->LayOut();
  _scrollRect->SetHeights(MeasureEntries());
  if (!_backLogInfos.empty()) _scrollRect->ScrollTo(int(_backLogInfos.size()) - 1, 0);
}
