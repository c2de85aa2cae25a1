/*
 * Shows the growth sync partner of one idol and leads to the lesson room with that idol. Set wires
 * the button and the partner's icon to the same action, and a flag keeps a second click from
 * starting the move again while the first is running.
 */
#include "Screens/Unit/Detail/UnitGrowthSyncView.h"

#include "Screens/Unit/UnitNavigation.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(UnitGrowthSyncView)
FIELDS_IN(UnitGrowthSyncView, Component, _syncUnitIcon, _goToLessonRoomButton)

void UnitGrowthSyncView::Set(std::shared_ptr<UserUnit> baseUnit) {
  auto partner = baseUnit->GetGrowthSyncUserUnit();
  _syncUnitIcon->object()->SetActive(partner != nullptr);
  if (partner) {
    _syncUnitIcon->Set(partner);
    _syncUnitIcon->SetOnGrowthSyncIndicatorActive(true);
  }
  for (auto& button : {_goToLessonRoomButton, _syncUnitIcon->Btn()})
    button->OnlyOnClick(this, [this, baseUnit] { return GotoLessonRoom(baseUnit); });
}
Task<> UnitGrowthSyncView::GotoLessonRoom(std::shared_ptr<UserUnit> baseUnit) {
  // The exchange tests and sets the flag in one step. The reset is created after this test, so a
  // refused click can't clear the flag of the one still running.
  if (std::exchange(_isGotoLessonRoomEventCalled, true)) co_return;
  Finally done([this] { _isGotoLessonRoomEventCalled = false; });
  co_await UnitNavigation::GotoLessonRoom(std::move(baseUnit));
}
