#include "Screens/Legion/LegionWeapon/LegionWeaponUnitListView.h"

#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using AppConstData::Unit::Job;

FIELDS_IN(LegionWeaponUnitListView, Component, _unitList, _iconScale)

void LegionWeaponUnitListView::Init() { _unitList->Init(UnitListIcon::Template()->object()); }
void LegionWeaponUnitListView::UpdateUnitList(Job job) {
  auto units = UserData::Inst().USER_UNIT_LIST.Records();
  if (job != Job::ALL) std::erase_if(units, [job](auto& unit) { return unit->JobId() != job; });
  _unitList->Show<UnitListIcon>(std::move(units), [this](UnitListIcon& icon, auto& unit) {
    icon.SetScale(_iconScale);
    icon.Set(unit);
    icon.SetButtonEnabled(false);
  });
}
