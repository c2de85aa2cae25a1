#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// The player's way to the release of a content.
struct UserContentRelease {
  int64_t user_id = 0;
  int content_id = 0;
  int progress = 0;  // the player's progress toward the release; above 0 once released
  int is_check = 0;  // 1 once the unlock presentation has been shown
  int progress_end = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, content_id, progress, is_check, progress_end, create_time, update_time)
  static constexpr auto KEY = &UserContentRelease::content_id;

  bool IsCheck() const { return is_check == 1; }
  // The one test before a content is opened.
  static bool IsContentRelease(int contentID);
  static std::string GetConditionContentRelease(int contentID);  // what is said while it is locked
};
