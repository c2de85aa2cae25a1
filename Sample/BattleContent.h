// The battle's tuning and state effects as the sample content has them.
#pragma once
#include "Screens/Battle/BattleAssets.h"

namespace Sample {
std::shared_ptr<const BattleAssets> SampleBattleAssets();
void ProvideBattleAssets();  // for the battles of the client
}  // namespace Sample
