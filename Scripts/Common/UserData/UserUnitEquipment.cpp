#include "Scripts/Common/UserData/UserUnitEquipment.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserTable.h"
#include "Scripts/Common/UserData/UserUnit.h"

const ::MstEquipment* UserUnitEquipment::MstEquipment() const {
  return MasterData::Inst().MASTER_EQUIPMENT_LIST.Find(equipment_id);
}
int UserUnitEquipment::Rank() const {
  auto* master = MstEquipment();
  return master ? master->rank : 0;
}
int UserUnitEquipment::EquipType() const {
  auto* master = MstEquipment();
  return master ? master->equip_type : 0;
}
int UserUnitEquipment::PositionIndex() const {
  auto* master = MstEquipment();
  return master ? master->position_index : 0;
}
int UserUnitEquipment::GetTierFromEquipmentID(int equipmentId) {
  auto* master = MasterData::Inst().MASTER_EQUIPMENT_LIST.Find(equipmentId);
  return master ? CalcTierFromRank(master->rank) : 0;
}
int UserUnitEquipment::MaxLevel() const { return MasterData::Inst().MaxEquipmentLevelDict.Get(Rank()); }
bool UserUnitEquipment::IsCampBonus() const {
  auto wearer = equip_user_unit_id > 0 ? UserData::Inst().GetUserUnitById(equip_user_unit_id) : nullptr;
  return wearer && camp == int(wearer->CampId());
}
::Status UserUnitEquipment::GetStatusByLevel(int level) const {
  return ::MstEquipment::GetStatus(equipment_id, level);
}
::Status UserUnitEquipment::CampBonusStatus() const {
  return IsCampBonus() ? GetStatusByLevel(0) * 0.3f : ::Status::Empty;
}
double UserUnitEquipment::GetAppliedCampBonusPower(int campID) const {
  double power = double(TotalPower());
  return camp > 0 && camp == campID ? power + power * double(0.3f) : power;
}
std::vector<std::shared_ptr<UserUnitEquipment>> UserUnitEquipment::GetSortedNotEquipList(int equipType,
                                                                                         int positionIndex,
                                                                                         int) {
  std::vector<std::shared_ptr<UserUnitEquipment>> free;
  for (auto& equipment : UserData::Inst().USER_UNIT_EQUIPMENT_LIST)
    if (equipment->equip_user_unit_id < 1 && equipment->EquipType() == equipType &&
        equipment->PositionIndex() == positionIndex)
      free.push_back(equipment);
  return free;
}

USER_TABLE("UserUnitEquipmentCampLotteryResult", USER_UNIT_EQUIPMENT_CAMP_LOTTERY_RESULT_LIST)
