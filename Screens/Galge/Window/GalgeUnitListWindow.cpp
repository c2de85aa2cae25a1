#include "Screens/Galge/Window/GalgeUnitListWindow.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Scripts/Common/Icon/UnitListIcon.h"

using namespace Engine;

COMPONENT(GalgeUnitListWindow)
FIELDS_IN(GalgeUnitListWindow, VantorWindow, _root, _iconScale)

void GalgeUnitListWindow::Init(const UserGalgeUserUnit::List& copies) {
  for (auto& copy : copies) {
    auto icon = UnitListIcon::Create(_root, _iconScale);
    if (copy.sample_unit_event_id > 0)
      icon->Set(copy.UnitId(), copy.UnitRank(), copy.UnitLevel(), false, 0, true, copy.UnitIsExclusiveEquip(),
                copy.UnitExclusiveEquipLevel(), copy.UnitInteriorSkillLevel());
    else if (copy.galge_user_unit_id > 0)
      icon->Set(copy.UnitId(), copy.UnitRank(), copy.UnitLevel(), false, 0, true);
    else
      icon->Set(copy.ref_user_unit_id);
    icon->SetOnClickEvent([unit = copy.UserUnit()] { UnitDetailWindow::Create(unit); });
  }
}
