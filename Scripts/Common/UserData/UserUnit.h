#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One owned unit.
struct UserUnit {
  int64_t user_id = 0, user_unit_id = 0;
  int unit_id = 0, rank = 0, level = 0, exclusive_equ_level = 0;
  int is_exclusive_equip = 0;  // 1 when the exclusive equipment is worn
  int potential_level = 0;     // potential level; the setter stores it, the getter follows growth sync
  int is_skill_check = 0;
  Engine::DateTime create_time, update_time;
  int ref_rank = 0;   // rank that stat math uses instead of rank when at least 1 (set by the server)
  int ref_level = 0;  // level that stat math uses instead of level when at least 1
  int interior_skill_level = 0;
  FIELDS(user_id, user_unit_id, unit_id, rank, level, exclusive_equ_level, is_exclusive_equip,
         potential_level, is_skill_check, create_time, update_time, ref_rank, ref_level, interior_skill_level)
};

// One row per unit id that the player has ever owned.
struct UserUnitStatus {
  int64_t user_id = 0;
  int unit_id = 0, max_rank = 0, unit_get_item_rank = 0;
  FIELDS(user_id, unit_id, max_rank, unit_get_item_rank)
};
