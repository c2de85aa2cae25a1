#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// The player's claim state of one level's gifts.
struct UserVipGiftReceive {
  int64_t user_id = 0;
  int level = 0;
  int is_receive = 0;  // 1 when the level's gifts were claimed
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, level, is_receive, create_time, update_time)
  static constexpr auto KEY = &UserVipGiftReceive::level;

  static bool IsNotify();  // gifts of a level wait to be claimed
};
