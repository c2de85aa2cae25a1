// The skills of a unit that a set of actions names.
#pragma once
#include "Screens/Battle/Unit/BattleUnitStatus.h"

template <class F>
void ForEachSkill(BattleUnitStatus& status, StateEffectConst::SkillTargetType targets, F&& f) {
  for (int i = 0; i < int(status.SkillStatusDic.size()); ++i)  // normal attack, ex-skill, skills 2 to 4
    if (int(targets) >> i & 1) f(status.SkillStatusDic[i]);
}
