// Offered: nothing here uses it.
#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// The player's state of one permanent-bonus mission.
struct UserExtendRewardMission {
  int64_t user_id = 0;
  int mission_id = 0, clear_count = 0;
  int is_open = 0;             // 1 when the mission is opened
  Engine::DateTime open_time;  // when it was opened
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, mission_id, clear_count, is_open, open_time, create_time, update_time)

  bool IsOpen() const { return is_open == 1; }
};
