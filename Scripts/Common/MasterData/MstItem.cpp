#include "Scripts/Common/MasterData/MstItem.h"

#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstUnit.h"

const ::MstEquipment* MstItemLot::MstEquipment() const {
  return gift_type == 2 ? MasterData::Inst().MASTER_EQUIPMENT_LIST.Find(gift_id) : nullptr;
}
int MstItemLot::campId() const {
  auto* unit = gift_type == 1 ? MasterData::Inst().MASTER_UNIT_LIST.Find(gift_id) : nullptr;
  return unit ? unit->camp_id : 0;
}

// An item names the text of its route by a number.
REGISTER MasterTable("MstItem", [](MasterData& master, const APIResult& map, const APIResult& value) {
  auto block = TableBlock::Read(RECORD_TYPE<MstItem>, value);
  auto routes = MasterData::GetObjList<MstItemRoute>(map, "MstItemRoute");
  for (size_t i = 0; block && !routes.empty() && i < block->size(); ++i) {
    auto& item = ((MstItem*)block->rows())[i];
    int64_t id = 0;
    if (!item.route.empty() && Engine::ParseInteger(item.route, id) != Engine::Conversion::OK)
      throw Engine::FormatError("the route of item " + std::to_string(item.item_id) + " is no number");
    if (auto* route = routes.Find(id)) item.SetRoute(route->route);
  }
  Table<MstItem> rows(std::move(block));
  for (auto& row : rows)
    if (rows.Find(row.item_id) != &row) MasterTable::FailTwice(row.item_id);
  master.Replace(master.MASTER_ITEM_LIST, std::move(rows));
});
