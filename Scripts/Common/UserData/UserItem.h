#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

struct UserItem {
  int64_t user_id = 0;
  int item_id = 0;
  int64_t amount = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, item_id, amount, create_time, update_time)
  static constexpr auto KEY = &UserItem::item_id;
};

// A batch of an item that expires. Its item names the lasting one it stands for.
struct UserItemLimited {
  int64_t user_id = 0;
  int item_id = 0;  // the time-limited item's own id
  Engine::DateTime limit_date;
  int64_t amount = 0;  // amount held of this batch
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, item_id, limit_date, amount, create_time, update_time)

  bool IsExpired() const;
  Engine::TimeSpan LeftTime() const;  // negative once expired
};

// What a random item brought.
struct UserRandomItemResult {
  int gift_type = 0, gift_id = 0;
  int64_t amount = 0;
  int detail_id_1 = 0, detail_id_2 = 0, detail_id_3 = 0;
  FIELDS(gift_type, gift_id, amount, detail_id_1, detail_id_2, detail_id_3)
};
