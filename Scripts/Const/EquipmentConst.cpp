#include "Scripts/Const/EquipmentConst.h"

#include <algorithm>

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/MasterData/MstExclusiveEquipment.h"

namespace EquipmentConst {
int ChangeIsExEquToExEquId(int isExEqu, int unitId) {
  auto* costume = isExEqu == 1 ? nullptr
                               : MasterData::Inst().MASTER_EXCLUSIVE_EQUIPMENT_LIST.Find(
                                     &MstExclusiveEquipment::unit_id, unitId);
  return costume ? costume->exclusive_equipment_id : 0;
}
int ChangeExEquLevelToExSkillLevel(int level) {
  auto* row = MasterData::Inst().MASTER_EXCLUSIVE_EQUIPMENT_SKILL_UNLOCK_LIST.Find(
      &MasterExclusiveEquipmentSkillUnlockModel::exclusive_equipment_level, level);
  return row ? row->skill_level : 0;
}
int ChangeExSkillLevelToExEquLevel(int skillLevel) {
  auto* row = MasterData::Inst().MASTER_EXCLUSIVE_EQUIPMENT_SKILL_UNLOCK_LIST.Find(
      &MasterExclusiveEquipmentSkillUnlockModel::skill_level, skillLevel);
  return row ? row->exclusive_equipment_level : 0;
}
int GetArtifactSlotNum(int artifactLevel, int mstMaxSlotNum) {
  auto* row = MasterData::Inst().MASTER_ARTIFACT_SLOT_UNLOCK_LIST.Find(artifactLevel);
  return row ? std::min(row->slot_num, mstMaxSlotNum) : 1;
}
}  // namespace EquipmentConst
