/*
 * Plain data pairing a login bonus with one received day; it declares no KEY.
 */
#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One received day.
struct UserLoginBonus {
  int64_t user_id = 0;
  int login_bonus_id = 0, day = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, login_bonus_id, day, create_time, update_time)
};
