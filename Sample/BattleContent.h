// The battle's tuning and state effects as the sample content has them.
#pragma once
#include "Screens/Battle/BattleAssets.h"

namespace Sample {
std::shared_ptr<const BattleAssets> SampleBattleAssets();  // all skills at once, for tools and tests
// What an idol's skill 1 to 4 does at each of its four levels: "ダメージ：攻撃力の200%、防御力：-20%".
std::array<std::string, 4> SkillFigures(int unitId, int skill);
}  // namespace Sample
