// One offer of the interior shop.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"

struct InteriorShopGoods {
  int goods_id = 0, interior_id = 0, payment_item_id = 0;
  int64_t payment_amount = 0;
  int sale_value = 0;                     // per cent off
  int bought_count = 0, sales_count = 0;  // so far, and at most
  int can_buy = 0, bought = 0, priority = 0;
  Engine::DateTime close;
  FIELDS(goods_id, interior_id, payment_item_id, payment_amount, sale_value, bought_count, sales_count,
         can_buy, bought, priority, close)

  static std::vector<InteriorShopGoods> ReadInShownOrder(const APIResult& list) {
    return Engine::SortedBy(
        list.Rows<InteriorShopGoods>(), [](auto& goods) { return goods.bought != 0; },
        Engine::Descending{&InteriorShopGoods::priority}, &InteriorShopGoods::goods_id);
  }
};
