// The battle's tuning and state effects as the sample content has them.
#pragma once
#include "Screens/Battle/BattleAssets.h"

namespace Sample {
std::shared_ptr<const BattleAssets> SampleBattleAssets();  // all skills at once, for tools and tests
// What an idol's skill 1 to 4 does at a level: "ダメージ：攻撃力の200%、防御力：-20%".
std::string SkillFigures(int unitId, int skill, int level);
}  // namespace Sample
