/*
 * Plain data without logic: a row ties a good's id to a count and its times, all listed in FIELDS.
 */
#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// The player's exchange count of one good.
struct UserShopTrade {
  int64_t user_id = 0;
  int shop_trade_id = 0, purchase_count = 0;
  Engine::DateTime reset_time, lineup_create_time, create_time, update_time;
  FIELDS(user_id, shop_trade_id, purchase_count, reset_time, lineup_create_time, create_time, update_time)
};
