#include "Sample/Server/GiftPacks.h"

#include "Sample/Server/Chronicle.h"
#include "Sample/Server/Guild.h"
#include "Sample/Server/Home.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using AppConstData::Item::ItemId;
using GiftPackConst::GetDataType;
using Sample::Call;
using Sample::Content;
using Row = Value::Map;

static constexpr int DAILY_RESETS = 3, HAND_PICKED_SETS = 2;

static DateTime NextRenewal(const Call& call, const std::string& period) {
  const DateTime today = call.now.Date();
  if (period == "day") return today.AddDays(1);
  if (period == "week") return today.AddDays(7 - (today.DayOfWeek() + 6) % 7);
  if (period == "month") return DateTime(today.Year(), today.Month(), 1).AddMonths(1);
  return DateTime(2099, 12, 31);
}

static Row& StateUntil(Call& call, const std::string& key, DateTime end) {
  auto& state = call.Player("gift_packs").EditMap()[key];
  if (state["until"].Or(call.now) <= call.now) state = Row{{"until", ToText(end)}};
  return state.EditMap();
}

static Value& DailyResets(Call& call) {
  return StateUntil(call, "resets", NextRenewal(call, "day"))["count"];
}

// Memories and guests are only for who lacks them: else star pieces would come.
static bool IsForWhoLacksIt(const Value& pack) {
  return pack["tab"] == "memory" || pack["category"] == int(GiftPackConst::Category::NORMAL_PASCUE);
}

static bool IsOfUseYet(Call& call, const Value& pack) {
  auto* use = Content::Find("GiftPackContent", "gift_pack_id", pack["gift_pack_id"]);
  return !use || Sample::IsOpen(call, use->Get("content_id"));
}

namespace Sample::Shop {

Row& StateOf(Call& call, const Value& pack) {
  return StateUntil(call, pack["gift_pack_id"].ToText(), NextRenewal(call, pack["period"].Or("")));
}

Value::List GiftsOf(const Value& giftSetId) {
  Value::List gifts;
  for (int line = 0; Value gift : Content::Table("GiftPackGift")) {
    gift.EditMap()["id"] = ++line;
    if (gift["gift_set_id"] == giftSetId) gifts.push_back(gift);
  }
  return gifts;
}

Value Describe(Call& call, Value pack) {
  const int bought = StateOf(call, pack).Get("count").Or(0), limit = pack["limit_num"].Or(0);
  const std::string tab = pack["tab"].ToText();
  auto& row = pack.EditMap();
  row["image_id"] = row["gift_pack_id"];
  row["priority"] = -row["gift_pack_id"].Or(0);
  row["purchase_count"] = bought;
  const DateTime joined = call.Player("UserStatus")["create_time"].Or(call.now);
  const int minutes = pack["limit_time"].Or(0);  // for so long after the first day
  row["can_purchase"] =
      (limit == 0 || bought < limit) && (minutes == 0 || call.now < joined.AddMinutes(minutes));
  row["gift_set_data"] = GiftsOf(row["gift_pack_id"]);
  row["close_time"] = ToText(NextRenewal(call, pack["period"].Or("")));
  const int newDays = pack["new_days"].Or(0);  // of each month
  row["new_close_time"] = ToText(NextRenewal(call, "month").AddMonths(-1).AddDays(newDays));
  if (IsForWhoLacksIt(pack) && std::ranges::any_of(row["gift_set_data"].AsList(), [&](auto& gift) {
        return AsReceived(call, gift) != gift;
      }))
    row["can_purchase"] = false;
  // A sold pack shows what has come, and the special one its guest, whose page is about her.
  if (row["can_purchase"].Or(false) && tab != "special")
    for (auto& gift : row["gift_set_data"].EditList()) gift = AsReceived(call, gift);
  if (tab == "time_sale") row["sale_close_time"] = row["close_time"];
  if (tab == "chronicle") Chronicle::DescribePass(call, pack);
  if (tab == "monthly_license") DescribeMonthlyPass(call, pack);
  if (tab == "continuous_license") DescribeContinuousPass(call, pack);
  if (tab == "reward") DescribeRewardPass(call, pack);
  if (tab == "tour") DescribeTourPass(call, pack);
  if (tab == "stage_progress") DescribeStagePack(call, pack);
  return pack;
}

// Offers of one time leave the shop once they are sold, memories and guests once the player has them; the
// hand-picked packs come in sets that take turns.
static Value::List Listed(Call& call, const std::string& tab) {
  const bool isOnce = tab == "time_sale" || tab == "beginner" || tab == "special";
  Value::List packs;
  for (auto& row : Content::Table("GiftPack")) {
    if (row["tab"] != tab) continue;
    if (tab == "normal" && row["is_premium"] == 1 &&
        row["gift_pack_id"].Or(0) % HAND_PICKED_SETS == DailyResets(call).Or(0) % HAND_PICKED_SETS)
      continue;
    const bool staysWhenSold = !isOnce && !IsForWhoLacksIt(row);
    const Value pack = Describe(call, row);
    if (!IsOfUseYet(call, row) && pack["purchase_count"] == 0) continue;
    if (staysWhenSold || pack["can_purchase"].Or(false)) packs.push_back(pack);
  }
  return packs;
}

Value::List TimeSales(Call& call) { return Listed(call, "time_sale"); }

bool HasFreePack(Call& call) {
  return std::ranges::any_of(Listed(call, "normal"), [](auto& pack) {
    return pack["price"].Or(0) == 0 && pack["can_purchase"].Or(false);
  });
}

static Row WholeShop(Call& call) {
  Row data;
  for (std::string tab : {"time_sale", "beginner", "pick_up", "memory", "stage_progress", "monthly_license",
                          "continuous_license", "reward", "special"})
    data[tab + "_data"] = Listed(call, tab);
  data["event_data"] = Row{{"items", Listed(call, "event")}};
  data["gacha_data"] = Row{{"tickets", Row{{"items", Listed(call, "gacha")}}}};
  data["normal_data"] = Row{{"items", Listed(call, "normal")},
                            {"reset_num", DAILY_RESETS - DailyResets(call).Or(0)},
                            {"daily_left_time", ToText(NextRenewal(call, "day"))},
                            {"weekly_left_time", ToText(NextRenewal(call, "week"))},
                            {"monthly_left_time", ToText(NextRenewal(call, "month"))}};
  return data;
}

static void SendMasters(Call& call) {
  Value::List tabs = Content::Table("GiftPackTab");
  for (auto& tab : tabs) tab.EditMap()["close"] = ToText(NextRenewal(call, "month"));
  auto& master = call.reply["MasterData"].EditMap();
  master["MstGiftPackTab"] = tabs;
  master["MstUserSubscription"] = Content::Table("PassEffect");
  Guilds::SendFundBonus(call);
}

void SendCatalog(Call& call) {
  call.reply["TimeSaleData"] = TimeSales(call);
  switch (GetDataType(call.Number("get_data_type"))) {
    case GetDataType::DEFAULT:
      call.reply["GiftPackData"] = WholeShop(call);
      SendMasters(call);
      return SendRoulette(call);
    case GetDataType::EVENT_SCENARIO_REWARD:
      call.reply["GiftPackData"] = Listed(call, "chronicle");
      return Chronicle::SendPassPoints(call);
    case GetDataType::GACHA_CHOICE_STANDARD:
    case GetDataType::GACHA_CHOICE_LIMITED:
      call.reply["GiftPackData"] =
          Row{{"gacha_data", Value::List{Row{{"label", "チケット"},
                                             {"items", Listed(call, "gacha")},
                                             {"close_time", ToText(NextRenewal(call, "month"))}}}}};
      return;
    case GetDataType::LEGION_REWARD:
      call.reply["GiftPackData"] = Listed(call, "tour");
      return;
    default:
      return;
  }
}

}  // namespace Sample::Shop

using namespace Sample::Shop;

OPERATION(GiftPack, index) { SendCatalog(call); }
OPERATION(GiftPack, UpdateGiftPackData) { SendCatalog(call); }
OPERATION(GiftPack, updateGiftPackData) { SendCatalog(call); }

OPERATION(GiftPack, resetDailyCount) {
  const int made = DailyResets(call).Or(0);
  if (made >= DAILY_RESETS) return call.Refuse("これ以上更新できません");
  DailyResets(call) = made + 1;
  for (auto& pack : Content::Table("GiftPack"))
    if (pack["tab"] == "normal" && pack["is_premium"] == 1) StateOf(call, pack).Remove("count");
  SendCatalog(call);
}

// With the choices in the places of its select boxes; none when one is missing.
static std::optional<Value::List> ChosenGifts(Call& call, const Value& pack) {
  const auto pairs = call.Numbers("gift_select_id");
  Value::List gifts = pack["gift_set_data"].AsList();
  for (auto& gift : gifts) {
    if (gift["gift_type"] != int(GiftData::GiftType::TYPE_SELECT_BOX)) continue;
    const Row* choice = nullptr;
    for (size_t i = 0; i + 1 < pairs.size(); i += 2)
      if (gift["id"] == pairs[i]) choice = Content::Find("MstGiftSelect", "id", pairs[i + 1]);
    if (!choice || choice->Get("gift_set_id") != gift["gift_id"]) return {};
    gift = *choice;
  }
  return gifts;
}

OPERATION(GiftPack, purchaseGiftPack) {
  auto* row = Content::Find("GiftPack", "gift_pack_id", call.Number("gift_pack_id"));
  const Value pack = row ? Describe(call, *row) : Value();
  const auto gifts = ChosenGifts(call, pack);
  if (!pack["can_purchase"].Or(false) || !gifts) return call.Refuse("この商品は購入できません");
  const ItemId currency =
      pack["payment_type"] == GiftPackConst::PAYMENT_TYPE_COIN ? ItemId::GOLD : ItemId::FREE_GEM;
  if (!call.Pay(int(currency), pack["price"].Or(0)))
    return call.Fail(ResultCode::ITEM_NOT_ENOUGH, "ジェムまたはコインが足りません");

  auto& state = StateOf(call, pack);
  state["count"] = pack["purchase_count"].Or(0) + 1;
  state["time"] = call.Time();
  Sample::Grant(call, *gifts);
  if (pack["price"].Or(0) > 0) {
    GiveDailyTicket(call);
    Sample::Guilds::CountFundPurchase(call);
  }
  SendCatalog(call);
}
