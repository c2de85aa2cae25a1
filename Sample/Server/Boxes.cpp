// The items of the bag: what boxes may bring, opening them, and selling.
#include "Sample/Server/Draws.h"
#include "Sample/Server/Operation.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;
using AppConstData::Item::ItemId;
using Sample::Call;
using Sample::Content;
using Sample::GEM;
using Sample::GOLD;
using Sample::ItemGift;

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

static Value::List LotsOf(int64_t itemId) {
  Value::List lots;
  if (auto* box = Content::Find("IdolBox", "item_id", itemId)) lots = IdolLots(*box);
  if (auto* box = Content::Find("AccessoryBox", "item_id", itemId))
    for (auto& accessory : Content::Table("MstEquipment"))
      if (accessory["rank"] == box->Get("rank"))
        lots.push_back(Value::Map{{"gift_type", int(GiftData::GiftType::EQUIP)},
                                  {"gift_id", accessory["equipment_id"]},
                                  {"amount", 1}});
  if (auto* item = Content::Find("MstItem", "item_id", itemId))
    for (auto& lot : Content::Table("ItemLot"))
      if (lot["gift_lot_id"] == item->Get("gift_lot_id")) lots.push_back(lot);
  return lots;
}

static int64_t OfItem(Call& call, const char* field) {  // of the item that is asked for, or used
  auto* item = Content::Find("MstItem", "item_id", call.Number("item_id"));
  return item ? item->Get(field).Or(int64_t(0)) : 0;
}

OPERATION(Item, getItemLot) {
  if (!Content::Find("MstItem", "item_id", call.Number("item_id"))) return call.Refuse();
  auto lots = LotsOf(call.Number("item_id"));
  // Who chooses an idol doesn't choose a guest whom she has, in whose place star pieces would come.
  if (OfItem(call, "type") == int(AppConstData::Item::ItemType::GET_SELECT_UNIT))
    std::erase_if(lots, [&](auto& lot) { return Sample::AsReceived(call, lot) != lot; });
  call.reply["MasterData"] = Value::Map{{"MstItemLot", std::move(lots)}};
}

// Takes so many of the item for the gifts.
static void Trade(Call& call, int64_t count, const Value::List& gifts) {
  if (count < 1 || gifts.empty() || !call.Pay(int(call.Number("item_id")), count))
    return call.Refuse("アイテムを使用できません");
  Value::List received;
  auto receive = [&](Value gift, int64_t amount) {
    gift.EditMap()["amount"] = amount;
    received.push_back(Sample::AsReceived(call, gift));
    Sample::Receive(call, gift);
  };
  for (auto& gift : gifts) {
    const int64_t amount = gift["amount"].Or(int64_t(1)),
                  more = Sample::IsGuest(gift["gift_id"].Or(0)) ? amount - 1 : 0;  // a guest joins but once
    receive(gift, amount - more);
    if (more) receive(gift, more);
  }
  auto& data = call.reply["UserData"].EditMap();
  data["UserRandomItemResult"] = std::move(received);
  data["UserRandomItemSendResult"] = Value::List();
}

static Value::List Draw(Call& call, const Value::List& lots, int64_t times) {
  Value::List drawn;
  for (int64_t i = 0; i < times; ++i)
    if (auto* hit = DrawByWeight(call, lots, "probability")) drawn.push_back(*hit);
  return drawn;
}

static Value::List Pick(Call& call, int64_t giftId, int64_t times) {
  for (Value lot : LotsOf(call.Number("item_id")))
    if (lot["gift_id"] == giftId && times > 0 && times <= call.Amount(int(call.Number("item_id")))) {
      lot.EditMap()["amount"] = lot["amount"].Or(int64_t(1)) * times;
      return {lot};
    }
  return {};
}

OPERATION(Item, ItemSell) {
  const int64_t count = call.Count("sell_Count"), price = OfItem(call, "sell_amount");
  Trade(call, price > 0 ? count : 0, {ItemGift(GOLD, price * count)});
}
OPERATION(Item, GetItemGemBox) {
  const int64_t count = call.Count("use_Count");
  Trade(call, count, {ItemGift(GEM, OfItem(call, "result_value") * count)});
}
OPERATION(Item, GetItemAutoBattleReward) {
  const int64_t count = call.Count("use_Count"), minutes = OfItem(call, "result_wait_hour") * 60 * count;
  const ItemId gift = ItemId(OfItem(call, "gift_id"));
  auto& essence = Content::Record("MstAutoBattleReward");
  int64_t amount = minutes * 60 * essence.Get("amount").Or(0) / essence.Get("reward_seconds").Or(1);
  const Value position = call.Player("UserAreaStage");
  for (auto& stage : Content::Table("MstAreaStage"))
    if (gift != ItemId::UNIT_ESSENCE && stage["area_id"] == position["area_id"] &&
        stage["stage_id"] == std::max(1, position["stage_id"].Or(1) - 1))
      amount = minutes * stage[gift == ItemId::GOLD ? "auto_gold" : "auto_unit_exp"].Or(0);
  Trade(call, count, {ItemGift(int(gift), amount)});
}
OPERATION(Item, GetDecisionUnitItem) {
  const int64_t idols = call.Count("use_item_count") / AppConstData::Item::RANDOM_UNIT_USE_ITEM_NUM;
  Trade(call, idols * AppConstData::Item::RANDOM_UNIT_USE_ITEM_NUM,
        {Value::Map{{"gift_type", int(GiftData::GiftType::UNIT)},
                    {"gift_id", OfItem(call, "gift_id")},
                    {"amount", idols}}});
}
OPERATION(Item, GetRandomUnitItem) {
  const int64_t count = std::min(call.Count("use_item_count"), call.Amount(int(call.Number("item_id"))));
  Trade(call, count,
        Draw(call, LotsOf(call.Number("item_id")),
             count / std::max<int64_t>(1, OfItem(call, "necessary_amount"))));
}
OPERATION(Item, GetRandomUnitCampItem) {
  auto lots = LotsOf(call.Number("item_id"));
  std::erase_if(lots, [&](auto& lot) {
    auto* unit = Content::Find("MstUnit", "unit_id", lot["gift_id"]);
    return !unit || unit->Get("camp_id") != call.Number("camp_id");
  });
  Trade(call, 1, Draw(call, lots, 1));
}
OPERATION(Item, GetSelectItem) {
  const auto ids = call.Numbers("get_item_id"), counts = call.Numbers("use_count");
  Value::List gifts;
  int64_t boxes = 0;
  for (size_t i = 0; i < std::min(ids.size(), counts.size()); ++i)
    for (auto& gift : Pick(call, ids[i], counts[i])) {
      gifts.push_back(gift);
      boxes += counts[i];
    }
  Trade(call, boxes, gifts);
}
OPERATION(Item, GetCustomizeEquipment) { Trade(call, 1, Pick(call, call.Number("get_equipment_Id"), 1)); }
OPERATION(Item, GetCustomizeEquipmentCamp) {
  auto gifts = Pick(call, call.Number("get_equipment_Id"), 1);
  for (auto& gift : gifts) gift.EditMap()["detail_id_1"] = call.Number("get_equipment_camp_Id");
  Trade(call, 1, gifts);
}

OPERATION(Home, updateProgressAndGetBagItemTutorial) {
  using namespace AppConstData::ContentRelease;
  if (!call.Find("UserContentRelease", "content_id", ContentID::CONTENT_ID_BAG_ITEM))
    call.Player("UserContentRelease")
        .EditList()
        .push_back(Value::Map{{"content_id", ContentID::CONTENT_ID_BAG_ITEM}, {"is_check", 1}});
  (*call.Find("UserContentRelease", "content_id", ContentID::CONTENT_ID_BAG_ITEM))["progress"] =
      CONTENT_STATE_NOTIFIED + 1;
  call.Send("UserContentRelease");
  call.reply["MstContentTutorialBagItem"] =
      Value::Map{{"title", "バッグ"}, {"image_path", "Tutorial/bag_guide.png"}};
}
