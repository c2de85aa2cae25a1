/*
 * Reads the correction ratios of one skill from a server reply, with 1.0 for each ratio the reply
 * lacks.
 */
#include "Screens/Battle/Data/BattleUnitSkillCorrectionStatus.h"

#include "Scripts/Common/Network/APIResult.h"

BattleUnitSkillCorrectionStatus::BattleUnitSkillCorrectionStatus(const APIResult& map) {
  DamageRatio = map["damage_ratio"].Or(1.0);
  HealRatio = map["recovery_ratio"].Or(1.0);
  ShieldRatio = map["shield_ratio"].Or(1.0);
  BuffRatio = map["buff_ratio"].Or(1.0);
  DebuffRatio = map["debuff_ratio"].Or(1.0);
}
