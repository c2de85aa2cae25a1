// What the boxes among the items may bring.
#include "Sample/Server/Operation.h"

using namespace Engine;
using Sample::Content;

// The higher her grade, the rarer an idol is.
static Value::List IdolLots(const Value::Map& box) {
  constexpr int UNIT = 1, FIRST_RANK[] = {0, 1, 3, 5}, WEIGHT[] = {0, 10, 5, 1};
  Value::List lots;
  for (auto& unit : Content::Table("MstUnit")) {
    int grade = std::clamp(unit["grade"].Or(1), 1, 3), camp = box.Get("camp_id").Or(0);
    if (unit["is_enemy"].Or(0) || grade < box.Get("grade").Or(1) || (camp && unit["camp_id"].Or(0) != camp))
      continue;
    lots.push_back(Value::Map{{"gift_type", UNIT},
                              {"gift_id", unit["unit_id"]},
                              {"amount", 1},
                              {"detail_id_1", FIRST_RANK[grade]},
                              {"probability", WEIGHT[grade]}});
  }
  return lots;
}

OPERATION(Item, getItemLot) {
  auto* item = Content::Find("MstItem", "item_id", call.Number("item_id"));
  if (!item) return call.Fail(3);
  Value::List lots;
  if (auto* box = Content::Find("IdolBox", "item_id", call.Number("item_id"))) lots = IdolLots(*box);
  for (auto& lot : Content::Table("ItemLot"))
    if (lot["gift_lot_id"].Or(0) == item->Get("gift_lot_id").Or(0)) lots.push_back(lot);
  call.reply["MasterData"] = Value::Map{{"MstItemLot", lots}};
}
