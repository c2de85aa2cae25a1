#include "Screens/Legion/LegionWeapon/LegionWeaponUnitListView.h"

#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using AppConstData::Unit::Job;

FIELDS_IN(LegionWeaponUnitListView, Component, _unitList, _iconScale)

void LegionWeaponUnitListView::Init() {
  _unitList->Init(UnitListIcon::Template()->object());
  _unitList->OnShowItem.Add(this, [this](Ptr<Element> cell, int index) {
    auto icon = cell->Get<UnitListIcon>();
    icon->SetScale(_iconScale);
    icon->Set(_weaponUnitList[index]);
    icon->SetButtonEnabled(false);
  });
}
void LegionWeaponUnitListView::UpdateUnitList(Job job) {
  _weaponUnitList = UserData::Inst().USER_UNIT_LIST.Records();
  if (job != Job::ALL) std::erase_if(_weaponUnitList, [job](auto& unit) { return unit->JobId() != job; });
  _unitList->SetItemCount(int(_weaponUnitList.size()));
}
