#include "Screens/Market/EquipCheckCondition.h"

#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/UnitsCanEquipWindow.h"

using namespace Engine;

static constexpr int MIN_LEVEL = 2;  // idols who were never raised are not in use

EquipCheckCondition::EquipCheckCondition(const MstEquipment& mstEquipment)
    : _equipType(mstEquipment.equip_type),
      _positionIndex(mstEquipment.position_index),
      _rank(mstEquipment.rank) {}

bool EquipCheckCondition::WouldGain(const UserUnit& unit) const {
  if (unit.level < MIN_LEVEL || int(unit.TypeId()) != _equipType) return false;
  const std::shared_ptr<UserUnitEquipment> worn = unit.GetUserUnitEquipByPositionIndex(_positionIndex);
  return !worn || worn->Rank() < _rank;
}

std::vector<std::shared_ptr<UserUnit>> EquipCheckCondition::GetUnitList() const {
  auto units = UserData::Inst().USER_UNIT_LIST.Records();
  std::erase_if(units, [this](auto& unit) { return !WouldGain(*unit); });
  return units;
}

void EquipCheckCondition::OpenUnitListWindow() const { ShowWindow<UnitsCanEquipWindow>(GetUnitList()); }
