#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One piece the player owns.
struct UserMusic {
  int64_t user_id = 0;
  int music_id = 0;
  int is_new = 0;                // 1 until the player has seen the piece (badge)
  Engine::DateTime create_time;  // when it was obtained
  Engine::DateTime update_time;
  FIELDS(user_id, music_id, is_new, create_time, update_time)
  static constexpr auto KEY = &UserMusic::music_id;
};
