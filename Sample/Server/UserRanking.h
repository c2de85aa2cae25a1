// What other features need of the players' rankings.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
void SendRankings(Call& call);
Call::Map BestOfTower(Call& call);
}  // namespace Sample
