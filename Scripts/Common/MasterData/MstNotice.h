#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// A notice with a reward that is received once.
struct MstNotice {
  int notice_id = 0;
  int item_id = 0;  // reward item, 1 or more when the notice carries a reward
  int64_t amount = 0;
  int news_id = 0;  // linked news article
  int priority = 0;
  std::string image_path, description;
  Engine::DateTime open_time, close_time;
  FIELDS(notice_id, item_id, amount, news_id, priority, image_path, description, open_time, close_time)
  static constexpr auto KEY = &MstNotice::notice_id;
};
