#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

struct UserContentRelease {
  int64_t user_id = 0;
  int content_id = 0;
  int progress = 0;  // the player's progress toward the release; above 0 once released
  int is_check = 0;  // 1 once the unlock presentation has been shown
  int progress_end = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, content_id, progress, is_check, progress_end, create_time, update_time)
};
