/*
 * Shows a candidate with her owner's name and passes taps to the callback. The select mark has its
 * own method, so a window can move it without filling the icon again.
 */
#include "Screens/Unit/Diary/UnitDiaryUnitListIcon.h"

#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UserData/UserUnitDiary.h"

using namespace Engine;

COMPONENT(UnitDiaryUnitListIcon)
FIELDS_IN(UnitDiaryUnitListIcon, Component, _unitIcon, _userName)

void UnitDiaryUnitListIcon::Set(const UserUnitDiaryEntryUnit& entry, std::function<void()> onClick) {
  _unitIcon->Set(entry.unit_id, entry.rank, entry.level);
  _unitIcon->RegisterOnClickAction(std::move(onClick));
  _userName->text = entry.user_name;
}
void UnitDiaryUnitListIcon::SetSelectIndicatorActive(bool isActive) {
  _unitIcon->SetSelectIndicatorActive(isActive);
}
