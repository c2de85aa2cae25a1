// Correction ratios of one skill.
#pragma once
#include "Engine/Core/Fields.h"

class APIResult;

struct BattleUnitSkillCorrectionStatus {
  double DamageRatio = 1, HealRatio = 1, ShieldRatio = 1, BuffRatio = 1, DebuffRatio = 1;
  // Leaves each ratio at 1, the same value the other constructor uses for a missing key.
  BattleUnitSkillCorrectionStatus() = default;
  explicit BattleUnitSkillCorrectionStatus(const APIResult& map);
};
