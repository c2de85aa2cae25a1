#pragma once
#include <cstdint>
#include <string>
#include <utility>

#include "Engine/Core/Fields.h"

struct MstEquipment;

// One item.
struct MstItem {
  int item_id = 0;
  std::string name;
  int category = 0;
  int type = 0;             // item type (AppConstData::Item::ItemType)
  std::string description;  // description; the two characters backslash and n stand for a line break
  std::string route;
  int gift_id = 0, result_wait_hour = 0;
  int result_value = 0;  // exchange items for gems: gems that one item grants
  int gift_lot_id = 0;   // prize table of a box item (MstItemLot::gift_lot_id); 0 when the item is no box
  int limit_type = 0;
  int64_t limit_amount = 0;
  int priority = 0;  // bag order (ascending); 0 keeps the item out of the bag list
  int rank = 0, image_id = 0;
  int64_t sell_amount = 0;  // gold paid for each item sold
  // Items consumed by one use or exchange (values below 1 count as 1 where a use is counted).
  int64_t necessary_amount = 0;
  int base_item_id = 0;  // for a time-limited variant, the ordinary item it counts as; 0 otherwise
  int limit_day = 0;
  std::string open;
  FIELDS(item_id, name, category, type, description, route, gift_id, result_wait_hour, result_value,
         gift_lot_id, limit_type, limit_amount, priority, rank, image_id, sell_amount, necessary_amount,
         base_item_id, limit_day, open)
  static constexpr auto KEY = &MstItem::item_id;

  bool IsAnySelectBox() const { return category == 4 && gift_lot_id != 0; }
  bool IsMemoryJewel() const { return category == 4 && type == 9; }
  bool IsMemoryPiece() const { return type == 30; }
  bool IsLimitedItem() const { return base_item_id >= 1 && limit_day > 0; }
  bool IsLimitedItemInnerEternal() const { return base_item_id >= 1 && limit_day < 0; }
  void SetRoute(std::string text) { route = std::move(text); }
};

// Where an item is found.
struct MstItemRoute {
  int route_id = 0;
  std::string route;  // the text shown as the item's way of obtaining it
  FIELDS(route_id, route)
  static constexpr auto KEY = &MstItemRoute::route_id;
};

// A prize of a box.
struct MstItemLot {
  int id = 0, gift_lot_id = 0, gift_type = 0, gift_id = 0;
  int64_t amount = 0;
  int detail_id_1 = 0, probability = 0;
  FIELDS(id, gift_lot_id, gift_type, gift_id, amount, detail_id_1, probability)

  const ::MstEquipment* MstEquipment() const;  // for equipment only
  int campId() const;                          // of a unit
};
