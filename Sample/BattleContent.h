// The battle's tuning and state effects as the sample content has them.
#pragma once
#include "Screens/Battle/BattleAssets.h"

namespace Sample {
std::shared_ptr<const BattleAssets> SampleBattleAssets();  // all skills at once, for tools and tests
}  // namespace Sample
