#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"

// What the step taken at this level and step costs.
struct MstLevelSyncReinforceMaterial {
  int material_id = 0, level = 0, step = 0;
  int64_t coin_amount = 0, exp_amount = 0, essence_amount = 0;
  FIELDS(material_id, level, step, coin_amount, exp_amount, essence_amount)
};

// What the next place of level sync costs.
struct MstLevelSyncSlotUnlockMaterial {
  int unlock_count = 0;
  int64_t drop_amount = 0;  // amount of item 8200001 that unlocking a further slot costs
  int64_t gem_amount = 0;   // the gem price of the same unlock
  FIELDS(unlock_count, drop_amount, gem_amount)
};
