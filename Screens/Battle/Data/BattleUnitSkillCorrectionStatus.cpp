#include "Screens/Battle/Data/BattleUnitSkillCorrectionStatus.h"

#include "Screens/Battle/Data/ReplyMap.h"

BattleUnitSkillCorrectionStatus::BattleUnitSkillCorrectionStatus(const Engine::Value& from) {
  ReplyMap map(from);
  DamageRatio = map.Real("damage_ratio", 1);
  HealRatio = map.Real("recovery_ratio", 1);
  ShieldRatio = map.Real("shield_ratio", 1);
  BuffRatio = map.Real("buff_ratio", 1);
  DebuffRatio = map.Real("debuff_ratio", 1);
}
