/*
 * Sends the player's gear requests to the server and works out whether the guarded ones are
 * possible. Plain requests go straight to `Server::Change`; guarded ones pass the result of their
 * `Can...` test to `SendIf`, which sends only if it is true and hands that result back. The tests
 * look up the player's data and the master tables without changing them. Accessories and costumes
 * find their prices in different tables but share `CanPay` for comparing a price with what is
 * held.
 */
#include "Screens/Equipment/UserEquipmentManager.h"

#include "Engine/Data/Json.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;
using EquipmentConst::Rank;

// False means that nothing was sent; true comes only after the request has been awaited. The texts
// and parameters are taken by value because callers return this task unfinished, and it must own
// what it uses after they have gone.
static Task<bool> SendIf(bool isAllowed, std::string operation, Value::Map parameters) {
  if (isAllowed) co_await Server::Change("UnitReinforce", operation, parameters);
  co_return isAllowed;
}

// A template because accessory and costume prices are separate types that share `item_id` and
// `amount`. A missing price record counts as not payable, so lookups can be passed in unchecked.
// Holding exactly the price is enough: with a price of 5, holding 5 passes and 4 does not.
template <class Material>
static bool CanPay(const Material* material) {
  return material && UserItemManager::GetAmount(material->item_id, true) >= material->amount;
}

// ---------------------------------------------------------------- requests
Task<> UserEquipmentManager::EquipEquipment(int64_t userUnitId, int positionIndex, int64_t userEquipmentId) {
  return Server::Change("UnitReinforce", "equipEquipment",
                        {{"user_unit_id", userUnitId},
                         {"position_index", positionIndex},
                         {"user_equipment_id", userEquipmentId}});
}
Task<> UserEquipmentManager::SendTakeOffEquipmentRequest(int64_t userUnitId, int positionIndex) {
  return Server::Change("UnitReinforce", "takeOffEquipment",
                        {{"user_unit_id", userUnitId}, {"position_index", positionIndex}});
}
Task<> UserEquipmentManager::SendExchangeEquipmentRequest(int64_t userEquipmentId1,
                                                          int64_t userEquipmentId2) {
  return Server::Change(
      "UnitReinforce", "exchangeEquipment",
      {{"user_equipment_id_1", userEquipmentId1}, {"user_equipment_id_2", userEquipmentId2}});
}
Task<> UserEquipmentManager::SendBulkEquipRequest(int64_t userUnitId) {
  // The reply is also handed to the master data, which is why this one awaits the request instead
  // of returning its task.
  MasterData::Inst().UpdateData(
      co_await Server::Change("UnitReinforce", "bulkEquip", {{"user_unit_id", userUnitId}}));
}
Task<> UserEquipmentManager::SendTakeOffAllEquipmentsRequest(int64_t userUnitId) {
  return Server::Change("UnitReinforce", "takeOffAllEquipments", {{"user_unit_id", userUnitId}});
}
Task<> UserEquipmentManager::DungeonBulkEquip(int64_t unitId, int position, int groupId) {
  // Unlike the equip requests above, this sends `unit_id`, `position` and `group`, and its
  // operation name starts with a capital. The strings go out as written, so do not even them out.
  return Server::Change("UnitReinforce", "DungeonBulkEquip",
                        {{"unit_id", unitId}, {"position", position}, {"group", groupId}});
}
Task<> UserEquipmentManager::AcquireEquipmentExp(int64_t baseUserEquipmentId, const Ids& materials,
                                                 const ExpMaterialList& items) {
  // Accessories travel as one comma-separated text, such as "11,12,15", and items as JSON text.
  // Both are built before the task is returned, so the task does not refer back to the caller's
  // lists.
  return Server::Change("UnitReinforce", "acquireEquipmentExp",
                        {{"base_user_equipment_id", baseUserEquipmentId},
                         {"material_user_equipment_id_list", Join(",", materials)},
                         {"exp_material_list", Serialize(items)}});
}
Task<APIResult> UserEquipmentManager::DisassembleEquipment(const Ids& materials) {
  // The reply is returned because the caller reads from it what the dismantling gave.
  return Server::Change("UnitReinforce", "disassembleEquipment",
                        {{"material_user_equipment_id_list", Join(",", materials)}});
}
Task<bool> UserEquipmentManager::RankUpLegendaryEquipment(int64_t userEquipmentId) {
  // The test runs at the moment of the call, so callers need not test first, but they should look
  // at the result to learn whether anything was sent.
  return SendIf(CanRankUpLegendaryEquipment(userEquipmentId), "rankUpLegendaryEquipment",
                {{"user_equipment_id", userEquipmentId}});
}
Task<bool> UserEquipmentManager::SelectLegendaryEquipmentBonusCampAtRandom(int64_t userEquipmentId) {
  return SendIf(CanSelectLegendaryEquipmentBonusCampAtRandom(userEquipmentId),
                "selectLegendaryEquipmentBonusCampAtRandom", {{"user_equipment_id", userEquipmentId}});
}
Task<bool> UserEquipmentManager::DetermineLegendaryEquipmentBonusCamp(int64_t userEquipmentId,
                                                                      bool isOverwrite) {
  // The test does not look at `isOverwrite`, so either answer is allowed in the same state; the
  // flag is simply passed on.
  return SendIf(CanDetermineLegendaryEquipmentBonusCamp(userEquipmentId),
                "determineLegendaryEquipmentBonusCamp",
                {{"user_equipment_id", userEquipmentId}, {"is_overwrite", isOverwrite}});
}
Task<bool> UserEquipmentManager::SendEquipExclusiveEquipmentRequest(int64_t userUnitId) {
  return SendIf(CanEquipExclusiveEquipment(userUnitId), "equipExclusiveEquipment",
                {{"user_unit_id", userUnitId}});
}
Task<bool> UserEquipmentManager::SendLevelUpExclusiveEquipmentRequest(int64_t userUnitId) {
  return SendIf(CanLevelUpExclusiveEquipment(userUnitId), "levelUpExclusiveEquipment",
                {{"user_unit_id", userUnitId}});
}

std::string UserEquipmentManager::Serialize(const ExpMaterialList& items) {
  // Item 7 with amount 3 becomes one entry with those two values under "materialList". Without
  // items the key is still written, with an empty list.
  Value::List list;
  for (auto& item : items) list.push_back(Value::Map{{"item_id", item.item_id}, {"amount", item.amount}});
  return Json::Write(Value::Map{{"materialList", std::move(list)}});
}

// ---------------------------------------------------------------- accessories
bool UserEquipmentManager::CanBetterEquipEquipment(int64_t userUnitId, int positionIndex) {
  auto unit = UserData::Inst().GetUserUnitById(userUnitId);
  if (!unit) return false;
  const int camp = int(unit->CampId());
  auto worn = unit->GetUserUnitEquipByPositionIndex(positionIndex);
  // With an empty slot a single fitting spare is enough; without spares the answer is false even
  // then. Otherwise a spare must be strictly stronger with the bonus for this unit's camp counted:
  // against a worn 120, another 120 does not count but 121 does.
  return std::ranges::any_of(
      UserUnitEquipment::GetSortedNotEquipList(int(unit->TypeId()), positionIndex, camp), [&](auto& spare) {
        return !worn || worn->GetAppliedCampBonusPower(camp) < spare->GetAppliedCampBonusPower(camp);
      });
}

const MstLegendaryEquipmentRankUpMaterial* UserEquipmentManager::RankUpMaterial(
    const UserUnitEquipment& equipment) {
  using Material = MstLegendaryEquipmentRankUpMaterial;
  // The price is filed under the type and the rank the accessory has now, not the one it would
  // reach. A pair without a record cannot be ranked up, because `CanPay` refuses null.
  return MasterData::Inst().MASTER_LEGENDARY_EQUIPMENT_RANK_UP_MATERIAL_LIST.Find(
      &Material::equip_type, equipment.EquipType(), &Material::base_rank, equipment.Rank());
}

// Gives null for an unknown id, for an accessory without master data and for ranks below `LEGEND`,
// so callers need a single null test. Higher ranks pass as well.
static std::shared_ptr<UserUnitEquipment> FindLegendary(int64_t userEquipmentId) {
  auto accessory = UserData::Inst().USER_UNIT_EQUIPMENT_LIST.Find(userEquipmentId);
  return accessory && accessory->MstEquipment() && accessory->Rank() >= int(Rank::LEGEND) ? accessory
                                                                                          : nullptr;
}

bool UserEquipmentManager::CanRankUpLegendaryEquipment(int64_t userEquipmentId) {
  auto accessory = FindLegendary(userEquipmentId);
  if (!accessory || !CanPay(RankUpMaterial(*accessory))) return false;
  // Only `LEGEND_T2` asks for more than the price: it must also be at its highest level and have
  // its camp bonus. Other legendary ranks pass at any level.
  return accessory->Rank() != int(Rank::LEGEND_T2) ||
         (accessory->level >= accessory->MaxLevel() && accessory->IsCampBonus());
}

std::optional<int> UserEquipmentManager::PendingCamp(int64_t userEquipmentId) {
  // An empty result means that no draw is on record, which keeps it apart from every camp number,
  // 0 included.
  auto result = UserData::Inst().USER_UNIT_EQUIPMENT_CAMP_LOTTERY_RESULT_LIST.Find(
      &UserUnitEquipmentCampLotteryResult::user_equipment_id, userEquipmentId);
  return result ? std::optional(result->camp) : std::nullopt;
}

bool UserEquipmentManager::CanSelectLegendaryEquipmentBonusCampAtRandom(int64_t userEquipmentId) {
  auto accessory = FindLegendary(userEquipmentId);
  // The accessory must already have a valid camp, and a draw still on record blocks another. One
  // hammer is enough.
  return accessory && EquipmentConst::IsCamp(accessory->camp) && !PendingCamp(userEquipmentId) &&
         UserItemManager::GetAmount(AppConstData::Item::ItemId::ALTER_HAMMER, true) > 0;
}

int UserEquipmentManager::GetCount_SameEquipmentAndLevelInNotEquipedEquipmentList(
    const UserUnitEquipment& equipment) {
  // An owner id of 0 marks an accessory nobody wears. `equipment` itself is counted too if it is
  // in the list and unworn, so three loose copies of the same level give 3, not 2.
  return int(std::ranges::count_if(UserData::Inst().USER_UNIT_EQUIPMENT_LIST, [&](auto& other) {
    return other->equip_user_unit_id == 0 && other->equipment_id == equipment.equipment_id &&
           other->level == equipment.level;
  }));
}

// ---------------------------------------------------------------- costumes
const MstExclusiveEquipmentReinforceMaterial* UserEquipmentManager::CostumeMaterial(const UserUnit& unit,
                                                                                    int level) {
  using Material = MstExclusiveEquipmentReinforceMaterial;
  // Prices are filed by the unit's camp and the costume's present level; level 0 holds the price
  // of first obtaining it.
  return MasterData::Inst().MASTER_EXCLUSIVE_EQUIPMENT_REINFORCE_MATERIAL_LIST.Find(
      &Material::camp_id, int(unit.CampId()), &Material::level, level);
}

bool UserEquipmentManager::CanEquipExclusiveEquipment(int64_t userUnitId) {
  auto unit = UserData::Inst().GetUserUnitById(userUnitId);
  // A unit that already has its costume is refused here; from then on only levelling up applies.
  return unit && !unit->is_exclusive_equip && CanPay(CostumeMaterial(*unit, 0));
}

bool UserEquipmentManager::CanLevelUpExclusiveEquipment(int64_t userUnitId) {
  auto unit = UserData::Inst().GetUserUnitById(userUnitId);
  // The level is checked before any price, so a costume at the highest level is refused even if a
  // record exists for it.
  if (!unit || !unit->is_exclusive_equip ||
      unit->exclusive_equ_level >= EquipmentConst::EXCLUSIVE_EQUIPMENT_LEVEL_MAX)
    return false;
  // At level 3 the record for level 3 is the price of reaching 4. If that level has none, the
  // camp's level 0 record is used instead, and if both are missing `CanPay` answers false.
  auto* material = CostumeMaterial(*unit, unit->exclusive_equ_level);
  return CanPay(material ? material : CostumeMaterial(*unit, 0));
}
