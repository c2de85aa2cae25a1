// One offer of the goods market's line-up.
#pragma once
#include "Engine/Engine.h"

struct MarketGoodsData {
  static constexpr int CAMP_RANDOM = 99, LIMIT_NUM_INFINITY = -1;

  int goods_id = 0;
  int item_type = 0;  // GiftData::GiftType: an item or an accessory
  int item_id = 0;
  int64_t amount = 0;  // of one purchase
  int payment_item_id = 0;
  int64_t payment_amount = 0;
  int camp_id = 0, sale_value = 0, bought_count = 0, limit_num = 0, can_buy = 0, is_marked = 0, priority = 0;
  FIELDS(goods_id, item_type, item_id, amount, payment_item_id, payment_amount, camp_id, sale_value,
         bought_count, limit_num, can_buy, is_marked, priority)

  bool CanBuy() const { return can_buy == 1; }
};
