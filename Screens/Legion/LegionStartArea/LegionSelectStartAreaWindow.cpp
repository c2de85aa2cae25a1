/*
 * Lets the player pick an area and returns its start point. Prepare first awaits the data, then
 * clones one button per area and sets up the map, as both read the store. A click travels from the
 * item's OnSelect event to OnSelectAction, which remembers the point, enables the execute button
 * and marks the area on buttons and map alike. Ask waits for the window to close.
 */
#include "Screens/Legion/LegionStartArea/LegionSelectStartAreaWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionStartArea/LegionSelectStartAreaMap.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

FIELDS_IN(LegionSelectStartAreaItem, Component, _txtButton, _txtCurrentParticipants, _txtMaxParticipants,
          button, _objSelected)
FIELDS_IN(LegionSelectStartAreaWindow, VantorWindow, _btnExecute, _btnClose, _selectAreaItem, _startAreaMap)
COMPONENT(LegionSelectStartAreaWindow)

void LegionSelectStartAreaItem::Init(int startPoint, int currentCount, int maxCount) {
  // The maximum itself counts as full: 29 of 30 can be clicked, 30 of 30 cannot and shows the
  // maximum in the warning colour.
  const bool hasRoom = currentCount < maxCount;
  _txtButton->text = Format("エリア{0}", startPoint + 1);
  _txtCurrentParticipants->text = std::to_string(currentCount);
  _txtMaxParticipants->text = std::to_string(maxCount);
  _txtMaxParticipants->color = hasRoom ? _colorNormalText : _colorWarningText;
  button->interactable = hasRoom;
  button->OnlyOnClick(this, [this, startPoint] { OnSelect(startPoint); });
}

Showing<std::optional<int>> LegionSelectStartAreaWindow::Ask() {
  auto window = co_await ShowWindow<LegionSelectStartAreaWindow>();
  // The point starts at 0, which is a real area, so it cannot show by itself whether a choice was
  // made; _isDecided does.
  co_return window && window->_isDecided ? std::optional(window->_currentSelectStartPoint) : std::nullopt;
}
Task<> LegionSelectStartAreaWindow::Prepare(Token token) {
  _btnClose->OnlyOnClick(this, &LegionSelectStartAreaWindow::Close);
  _btnExecute->OnlyOnClick(this, [this] {
    _isDecided = true;
    Close();
  });
  const auto store = LegionAPI::Inst();
  // Both waits come before the lines below read the start positions, the map id and the
  // participants from the store.
  co_await store->LoadData().With(token);
  co_await store->GetLegionStatus(false).With(token);
  store->UpdateAllAttention();
  const int count = store->MstLegionMapStartPositionList.GetAreaNumber();
  CreateSelectAreaButtons(count);
  _startAreaMap->Init(store->LegionMapId, count);
}
void LegionSelectStartAreaWindow::CreateSelectAreaButtons(int startAreaCount) {
  const auto store = LegionAPI::Inst();
  const auto pattern = _selectAreaItem->object();
  for (int startPoint = 0; startPoint < startAreaCount; ++startPoint) {
    // The clone goes under the same parent as the pattern. The pattern itself gets no start point
    // and stays out of the list.
    auto item = pattern->Clone(pattern->parent())->Get<LegionSelectStartAreaItem>();
    item->object()->name = Format("Area{0}", startPoint + 1);
    item->object()->SetActive(true);
    item->Init(startPoint, store->LegionData ? store->LegionData->GetCurrentAreaCount(startPoint) : 0,
               store->MstLegionMapStartPositionList.GetAreaCountMax(startPoint));
    item->OnSelect.Add(this, &LegionSelectStartAreaWindow::OnSelectAction);
    // Added in the order of start points, because OnSelectAction compares the index in this list
    // with the chosen point.
    _selectAreaItemList.push_back(item);
  }
}
void LegionSelectStartAreaWindow::OnSelectAction(int startPoint) {
  _currentSelectStartPoint = startPoint;
  _btnExecute->interactable = true;
  for (int i = 0; i < std::ssize(_selectAreaItemList); ++i)
    _selectAreaItemList[i]->SetSelectButton(i == startPoint);
  _startAreaMap->UpdateView(startPoint);
}
