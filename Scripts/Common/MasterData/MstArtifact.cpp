#include "Scripts/Common/MasterData/MstArtifact.h"

#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/UserData/Status.h"

Status MstArtifactStatus::GetStatus(int artifact_id, int level) {
  Status status;
  auto* row = MasterData::Inst().MASTER_ARTIFACT_STATUS_LIST.Find(
      &MstArtifactStatus::artifact_id, artifact_id, &MstArtifactStatus::level, level);
  if (!row) return status;
  status.hp_rate = status.equip_hp_rate = row->hp_rate;
  status.atk_rate = status.equip_atk_rate = row->atk_rate;
  status.def_rate = status.equip_def_rate = row->def_rate;
  status.agi = row->agi;
  status.critical_rate = row->critical_rate;
  status.hit_rate = row->hit_rate;
  status.avoidance_rate = row->avoidance_rate;
  status.physical_resistance = row->physical_resistance;
  status.magical_resistance = row->magical_resistance;
  status.critical_damage = row->critical_damage;
  status.sp_heal = row->sp_heal;
  status.drain = row->drain;
  status.critical_resist = row->critical_resist;
  status.insight = row->insight;
  status.tenacity = row->tenacity;
  status.heal = row->heal;
  return status;
}

MASTER_TABLE("ArtifactSkillUnlock", MASTER_ARTIFACT_SKILL_UNLOCK_LIST)
MASTER_TABLE("ArtifactSlotUnlock", MASTER_ARTIFACT_SLOT_UNLOCK_LIST)
MASTER_TABLE("MstArtifact", MASTER_ARTIFACT_LIST)
MASTER_TABLE("MstArtifactReinforceMaterial", MASTER_ARTIFACT_REINFORCE_MATERIAL_LIST)
MASTER_TABLE("MstArtifactStatus", MASTER_ARTIFACT_STATUS_LIST)
