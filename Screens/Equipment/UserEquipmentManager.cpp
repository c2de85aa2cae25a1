#include "Screens/Equipment/UserEquipmentManager.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Const/EquipmentConst.h"

using namespace Engine;
using EquipmentConst::Rank;

Task<> UserEquipmentManager::SendBulkEquipRequest(int64_t userUnitId, Token cancel) {
  auto reply = co_await Common::Inst()->NetManager->LoadAsync("UnitReinforce", "bulkEquip",
                                                              {{"user_unit_id", userUnitId}});
  UserData::Inst().UpdateData(reply);
  MasterData::Inst().UpdateData(reply);
  cancel.Check();
}
Task<> UserEquipmentManager::SendTakeOffAllEquipmentsRequest(int64_t userUnitId, Token cancel) {
  UserData::Inst().UpdateData(co_await Common::Inst()->NetManager->LoadAsync(
      "UnitReinforce", "takeOffAllEquipments", {{"user_unit_id", userUnitId}}));
  cancel.Check();
}

bool UserEquipmentManager::CanBetterEquipEquipment(int64_t userUnitId, int positionIndex) {
  auto unit = UserData::Inst().GetUserUnitById(userUnitId);
  if (!unit) return false;
  const int camp = int(unit->CampId());
  auto worn = unit->GetUserUnitEquipByPositionIndex(positionIndex);
  return std::ranges::any_of(
      UserUnitEquipment::GetSortedNotEquipList(int(unit->TypeId()), positionIndex, camp), [&](auto& spare) {
        return !worn || worn->GetAppliedCampBonusPower(camp) < spare->GetAppliedCampBonusPower(camp);
      });
}
bool UserEquipmentManager::CanRankUpLegendaryEquipment(int64_t userEquipmentId) {
  auto accessory = UserData::Inst().USER_UNIT_EQUIPMENT_LIST.Find(userEquipmentId);
  if (!accessory || !accessory->MstEquipment() || accessory->Rank() < int(Rank::LEGEND)) return false;
  using Material = MstLegendaryEquipmentRankUpMaterial;
  auto* material = MasterData::Inst().MASTER_LEGENDARY_EQUIPMENT_RANK_UP_MATERIAL_LIST.Find(
      &Material::equip_type, accessory->EquipType(), &Material::base_rank, accessory->Rank());
  if (!material || UserItemManager::GetAmount(material->item_id, true) < material->amount) return false;
  if (accessory->Rank() != int(Rank::LEGEND_T2)) return true;
  auto wearer = UserData::Inst().GetUserUnitById(accessory->equip_user_unit_id);
  return accessory->level >= accessory->MaxLevel() && wearer && int(wearer->CampId()) == accessory->camp;
}
