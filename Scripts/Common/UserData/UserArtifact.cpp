#include "Scripts/Common/UserData/UserArtifact.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/UserData/UserTable.h"

const ::MstArtifact* UserArtifact::MstArtifact() const {
  return MasterData::Inst().MASTER_ARTIFACT_LIST.Find(artifact_id);
}
// Charms for one job can be raised with a material that serves for all of them.
UserArtifact::CanReinforce UserArtifact::CheckCanReinforce() const {
  using AppConstData::Item::ItemId;
  auto* charm = MstArtifact();
  auto* cost = MasterData::Inst().MASTER_ARTIFACT_REINFORCE_MATERIAL_LIST.Find(
      &MstArtifactReinforceMaterial::artifact_id, artifact_id, &MstArtifactReinforceMaterial::level, level);
  if (level >= 5 || !cost || UserItemManager::GetAmount(ItemId::GOLD, true) < cost->gold) return {};
  int64_t missing = cost->material_item_amount - UserItemManager::GetAmount(cost->material_item_id, true);
  if (missing <= 0) return {true, false};
  bool generic = charm && charm->category > 0 &&
                 UserItemManager::GetAmount(ItemId::ARTIFACT_REINFORCE_GENERIC_MATERIAL, true) >= missing;
  return {generic, generic};
}

USER_TABLE("UserArtifact", USER_ARTIFACT_LIST, UNIT_BADGE)
USER_TABLE("UserArtifactEquip", USER_ARTIFACT_EQUIP_LIST)
