#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

class APIResult;

// One category.
struct MstMarketCategory {
  int market_category = 0;  // category number, from 1
  std::string name;
  int update_type = 0;
  int update_max = 0;  // paid lineup refreshes allowed per period; −1 keeps no count
  std::vector<int64_t> reset_item_amounts;
  FIELDS(market_category, name, update_type, update_max)

  MstMarketCategory() = default;
  explicit MstMarketCategory(const APIResult& reply);
};

// One good of the trade shop.
struct MstShopTrade {
  int shop_trade_id = 0;  // good id; the exchange request names it
  int category = 0, payment_type = 0;
  int64_t price = 0;  // amount of the payment item per exchange
  int item_id = 0, gift_item_id = 0;
  int64_t quantity = 0;  // amount received per exchange
  int limit_num = 0;     // exchanges allowed; less than 1 means unlimited
  int image_id = 0, priority = 0, shop_trade_set_id = 0;
  std::string name, description;
  Engine::DateTime open, close;
  FIELDS(shop_trade_id, category, payment_type, price, item_id, gift_item_id, quantity, limit_num, image_id,
         priority, shop_trade_set_id, name, description, open, close)
};

// One navigator line of the trade shop.
struct MstShopTradeNavi {
  int shop_trade_category = 0, inner_id = 0;
  int unit_id = 0;  // unit whose portrait speaks the line
  std::string serif;
  FIELDS(shop_trade_category, inner_id, unit_id, serif)
};

struct MstShopTradeSet {
  int shop_trade_set_id = 0, inner_id = 0, item_type = 0, item_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(shop_trade_set_id, inner_id, item_type, item_id, detail_id_1, detail_id_2, amount)
};
