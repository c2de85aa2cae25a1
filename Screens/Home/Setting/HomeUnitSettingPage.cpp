/*
 * Treats a row of cards as numbered places, where a card's position in `_unitParts` is its slot
 * index. Taps go out as events with slot and unit id, and choices come back in through `SetUnit`.
 */
#include "Screens/Home/Setting/HomeUnitSettingPage.h"

#include "Screens/Home/Setting/HomeUnitSettingPart.h"
#include "Screens/Home/UserHomeSetting.h"

using namespace Engine;

FIELDS_IN(HomeUnitSettingPage, Component, _unitParts)

void HomeUnitSettingPage::OnCreate() {
  // The slot index is fixed when the handler is made, but the unit id is read at the tap, so it is
  // the current one.
  for (int slotIndex = 0; auto& part : _unitParts)
    part->OnClickUnitIllustButton().Add(
        this, [this, part, index = slotIndex++] { OnSelectChangeUnit(index, part->UnitId()); });
}
void HomeUnitSettingPage::SetUnit(int slotIndex, int unitId) {
  if (slotIndex < int(_unitParts.size())) _unitParts[size_t(slotIndex)]->UpdateUnitId(unitId);
}
void HomeUnitSettingPage::SetLockUnitParts(bool isLock) {
  // The increment stands left of `&&` so that it runs for each card even when `isLock` is false.
  // Cards with an index below the limit are never locked.
  for (int slotIndex = 0; auto& part : _unitParts)
    part->SetLock(slotIndex++ >= ConstHomeSetting::MAX_LOCK_SHOW_UNIT && isLock);
}
std::vector<int> HomeUnitSettingPage::UnitIds() const {
  std::vector<int> unitIds;
  // There is one entry per card, in slot order; locked cards give 0.
  for (auto& part : _unitParts) unitIds.push_back(part->UnitId());
  return unitIds;
}
