#pragma once

#include "Engine/Core/Fields.h"

struct MstLevelSyncReinforceMaterial {
  int material_id = 0, level = 0, step = 0, coin_amount = 0, exp_amount = 0, essence_amount = 0;
  FIELDS(material_id, level, step, coin_amount, exp_amount, essence_amount)
};

struct MstLevelSyncSlotUnlockMaterial {
  int unlock_count = 0;
  int drop_amount = 0;  // amount of item 8200001 that unlocking a further slot costs
  int gem_amount = 0;   // the gem price of the same unlock
  FIELDS(unlock_count, drop_amount, gem_amount)
};
