/*
 * Looks up the stats a charm gives at a level and registers the charm tables under their reply
 * keys.
 */
#include "Scripts/Common/MasterData/MstArtifact.h"

#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/StatsOfRow.h"
#include "Scripts/Common/UserData/Status.h"

Status MstArtifactStatus::GetStatus(int artifact_id, int level) {
  // Both numbers must match one row; levels between rows are not worked out, and without a match
  // the result is a default Status.
  auto* row = MasterData::Inst().MASTER_ARTIFACT_STATUS_LIST.Find(
      &MstArtifactStatus::artifact_id, artifact_id, &MstArtifactStatus::level, level);
  return row ? StatsWithGearRates(*row) : Status();
}

MASTER_TABLE("ArtifactSkillUnlock", MASTER_ARTIFACT_SKILL_UNLOCK_LIST)
MASTER_TABLE("ArtifactSlotUnlock", MASTER_ARTIFACT_SLOT_UNLOCK_LIST)
MASTER_TABLE("MstArtifact", MASTER_ARTIFACT_LIST)
MASTER_TABLE("MstArtifactReinforceMaterial", MASTER_ARTIFACT_REINFORCE_MATERIAL_LIST)
MASTER_TABLE("MstArtifactStatus", MASTER_ARTIFACT_STATUS_LIST)
