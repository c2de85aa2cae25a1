#include "Screens/LevelSync/LevelSyncSelectUnitWindow.h"

#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Screens/LevelSync/LevelSyncCanvasManager.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/DropDownUI.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(LevelSyncSelectUnitWindow)
FIELDS_IN(LevelSyncSelectUnitWindow, VantorWindow, _btnExecute, _objNotFoundTips, _verticalList, _gridLayout,
          _sortDropDown, _filterPanel)

void LevelSyncSelectUnitWindow::Init(Ptr<LevelSyncCanvasManager> manager, int slotId) {
  _slotId = slotId;
  _btnExecute->OnlyOnClick(this, [this, manager] { return SetUnitAsync(manager); });
  LevelSyncRules::SetupSortDropDown(*_sortDropDown, [this](LevelSyncRules::Order order) {
    _order = order;
    UpdateSortView();
  });
  _verticalList->Init(*_gridLayout, _objNotFoundTips);
  _filterPanel->SetFilter(FILTER_KEY, {this, &LevelSyncSelectUnitWindow::Filtering});
}
void LevelSyncSelectUnitWindow::Filtering() {
  _filteredUserUnitList = _filterPanel->Filter().GetUserUnitListAfterFiltering(LevelSyncRules::Candidates());
  UpdateSortView();
}
void LevelSyncSelectUnitWindow::UpdateSortView() {
  LevelSyncRules::Sort(_filteredUserUnitList, _order);
  Select(0);
  _verticalList->IsPlayingAnimation = true;
  _verticalList->Show(_filteredUserUnitList, this, &LevelSyncSelectUnitWindow::OnShowItem);
}
void LevelSyncSelectUnitWindow::OnShowItem(UnitListIcon& icon, const std::shared_ptr<UserUnit>& unit) {
  const int64_t id = unit->user_unit_id;
  icon.Set(id);
  icon.SetSelectIndicatorActive(id == _selectUserUnitId);
  icon.RegisterOnClickAction([this, id] { Select(id); });
  if (_order.sortType == LevelSyncRules::LevelSyncSortType::TOTAL_POWER) icon.ShowUnitTotalPowerText();
}
void LevelSyncSelectUnitWindow::Select(int64_t userUnitId) {
  _selectUserUnitId = userUnitId;
  _btnExecute->interactable = userUnitId != 0;
  _verticalList->ForEach<UnitListIcon>(
      [&](auto icon) { icon->SetSelectIndicatorActive(icon->UserUnitId() == userUnitId); });
}
Task<> LevelSyncSelectUnitWindow::SetUnitAsync(Ptr<LevelSyncCanvasManager> manager) {
  if (_selectUserUnitId == 0 || !manager) co_return;
  co_await manager
      ->ChangeSlots(LevelSyncAPI::SetUnitToSlot(_slotId, _selectUserUnitId, manager->TutorialContentID()))
      .With(token());
  Close();
}
