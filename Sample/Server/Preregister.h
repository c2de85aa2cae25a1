// What the game itself needs of the pre-registration campaign.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
bool HasPreregisterReward(Call& call);
}  // namespace Sample
