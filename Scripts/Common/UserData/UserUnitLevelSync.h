#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// How far the common level has been raised.
struct LevelSyncStatus {
  int unlock_reinforce = 0;  // greater than 0: reinforcement beyond the reference level is open
  int level = 0, step = 0;
  int level_limit = 0;  // highest level that reinforcement may reach
  FIELDS(unlock_reinforce, level, step, level_limit)

  bool IsUnlockReinforce() const { return unlock_reinforce > 0; }
};

// A place of level sync.
struct UserUnitLevelSync {
  int64_t user_id = 0;
  int slot_id = 0;
  int is_release = 0;        // 1: slot unlocked
  int64_t user_unit_id = 0;  // unit placed; a unit is in level sync when it has an entry
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, slot_id, is_release, user_unit_id, create_time, update_time)
};

// When a place of level sync was last left.
struct UserUnitLevelSyncCooltime {
  int64_t user_id = 0;
  int inner_id = 0, slot_id = 0;
  Engine::DateTime last_remove_time;  // when a unit was last removed from the slot
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, inner_id, slot_id, last_remove_time, create_time, update_time)
};

// An idol that follows the growth of another.
struct UserUnitGrowthSync {
  int64_t user_id = 0, base_user_unit_id = 0, link_user_unit_id = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, base_user_unit_id, link_user_unit_id, create_time, update_time)
  static constexpr auto KEY = &UserUnitGrowthSync::base_user_unit_id;
};
