// Introduces idols that are new to the player in person, one after the other. `ShowRewards` begins with it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/GiftData.h"

struct ReceiveRewardManager {
  static Engine::Task<> PlayNewUnitSequences(std::vector<GiftData> newUnits);
};
