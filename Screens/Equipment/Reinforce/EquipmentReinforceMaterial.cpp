/*
 * Builds the entries of the feeding list and keeps their amounts. An item takes its owned amount
 * from the inventory, while a stack of accessories counts the ids it has collected through Add.
 * The manager asks IsSameGroup before it adds to a stack, so one set of values speaks for all its
 * members.
 */
#include "Screens/Equipment/Reinforce/EquipmentReinforceMaterial.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;

EquipmentReinforceMaterial::EquipmentReinforceMaterial(const MstEquipmentExpMaterial& item, int groupId)
    : groupId(groupId),
      itemId(item.item_id),
      materialType(MaterialType::EXPERIENCE_ITEM),
      baseExp(item.exp),
      _possessAmount(UserItemManager::GetAmount(item.item_id, true)) {}

EquipmentReinforceMaterial::EquipmentReinforceMaterial(const UserUnitEquipment& accessory, int groupId)
    : groupId(groupId),
      itemId(accessory.equipment_id),
      extraExp(accessory.exp),
      rank(accessory.Rank()),
      positionIndex(accessory.PositionIndex()),
      equipType(accessory.EquipType()),
      campBonus(accessory.camp),
      level(accessory.level) {
  // A rank without a row keeps baseExp at 0, so only what the accessory has been fed counts.
  if (auto* worth = MasterData::Inst().MASTER_EXP_EQUIPMENT_RANK_LIST.Find(rank)) baseExp = worth->exp;
  Add(accessory);
}

void EquipmentReinforceMaterial::Add(const UserUnitEquipment& accessory) {
  _belongUserEquipmentIdList.push_back(accessory.user_equipment_id);
  _possessAmount = std::ssize(_belongUserEquipmentIdList);
}

bool EquipmentReinforceMaterial::IsSameGroup(const UserUnitEquipment& accessory) const {
  return IsEquipment() && accessory.equipment_id == itemId && accessory.exp == extraExp &&
         accessory.camp == campBonus;
}

std::vector<int64_t> EquipmentReinforceMaterial::GetUseUserEquipmentIdListByReinforcement() const {
  if (!IsEquipment()) return {};
  // The clamp in SetUseAmount keeps _useAmount within the list; using 2 of the ids 7, 9 and 12
  // gives 7 and 9.
  return {_belongUserEquipmentIdList.begin(), _belongUserEquipmentIdList.begin() + _useAmount};
}

bool EquipmentReinforceMaterial::IsLegendary() const { return rank >= int(EquipmentConst::Rank::LEGEND); }
