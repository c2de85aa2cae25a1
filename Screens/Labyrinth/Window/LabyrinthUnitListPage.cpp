#include "Screens/Labyrinth/Window/LabyrinthUnitListPage.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserLabyrinthUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

FIELDS_IN(LabyrinthUnitListPage, Component, _list, _itemTemplate, _emptyPage)

void LabyrinthUnitListPage::Show(Units units) {
  if (!_list->OnShowItem.HasListeners()) _list->Init(_itemTemplate->object(), _emptyPage);
  _list->Show<UnitListIconAddHpAndSpBar>(std::move(units), [](auto& icon, auto& unit) {
    ShowUnit(icon, *unit);
    icon.Icon()->SetOnClickEvent([unit] { UnitDetailWindow::Create(unit->UserUnit()); });
  });
}
void LabyrinthUnitListPage::ShowUnit(UnitListIconAddHpAndSpBar& icon, const UserLabyrinthUserUnit& unit) {
  if (unit.IsUserUnit())
    icon.Icon()->Set(unit.ref_user_unit_id);
  else
    icon.Icon()->Set(unit.UnitId(), unit.UnitRank(), unit.UnitLevel(), false, 0, true,
                     unit.UnitIsExclusiveEquip(), unit.UnitExclusiveEquipLevel(),
                     unit.UnitInteriorSkillLevel());
  icon.Icon()->SetBgGrayOut(unit.hp < 1);
  const bool hasRecord = unit.laby_user_unit_id >= 1 || !LabyrinthAPI::HasInstance();
  icon.SetGauge(unit.hp, hasRecord ? unit.sp : LabyrinthAPI::Inst()->NotRegisterUnitByCurrentSP(), false);
}
