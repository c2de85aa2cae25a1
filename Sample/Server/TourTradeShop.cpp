// The trade shop of the tour. Its exchange is renewed every day. The rivals have drawn their numbers for a
// lot as soon as it is there; it is settled when the player first looks at the lottery after its end.
#include "Sample/Server/Daily.h"
#include "Sample/Server/Periods.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/TourProgress.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using namespace Sample;
using namespace Sample::Tour;
using AppConstData::Item::ItemId;
using Page = ConstLegion::ShopTradePageIndex;

namespace {
constexpr int MAX_SCORE = 999, RESET_GEMS = 200;

Value::List GiftOf(const Value& goods) {
  return {ItemGift(goods["gift_item_id"].Or(0), goods["quantity"].Or(0))};
}
bool Pay(Call& call, const Value& goods) {
  const bool isPaid = call.Pay(goods["item_id"].Or(0), goods["price"].Or(0));
  if (!isPaid) call.Refuse("コインが足りません");
  return isPaid;
}

// ---------------------------------------------------------------- the exchange
Row& Purchases(Call& call) {  // of today, by goods
  auto& shelf = Progress(call)["shelf"];
  if (TurnDay(call, shelf.EditMap()["day"])) shelf = Row{{"day", Today(call)}};
  return shelf.EditMap()["purchases"].EditMap();
}
Value::List Exchanges(Call& call) {
  Value::List entries = Content::Table("TourExchange");
  for (auto& entry : entries)
    if (auto* count = Purchases(call).Find(entry["shop_trade_id"].ToText()))
      entry.EditMap()["user_shop_trade"] = Row{{"purchase_count", *count}};
  return entries;
}

// ---------------------------------------------------------------- the lottery
Value::List& Lots(Call& call) { return Progress(call)["lots"].EditList(); }
bool IsOpen(const Call& call, const Value& lot) { return call.now < lot["limit_time"].Or(DateTime()); }
Value PrizeOf(const Value& lot) {
  Row prize = *Content::Find("TourPrize", "id", lot["shop_trade_id"]);
  prize["shop_trade_id"] = lot["shop_trade_id"];
  prize["name"] = Content::Find("MstItem", "item_id", prize["gift_item_id"])->Get("name");
  return prize;
}
Value::List Entries(Call& call, const Value& lot) {  // the largest number first, of equal ones the player's
  const int id = lot["trade_id"].Or(0);
  Value::List entries;
  if (lot["bid"] == 1)
    entries.push_back(Row{{"score", lot["my_score"]}, {"result_user_status", call.Player("UserStatus")}});
  for (int i = 0; i < id % 3 * 3; ++i)
    entries.push_back(
        Row{{"score", (id * 371 + i * 587) % 900 + 1},
            {"result_user_status", Rival::All()[size_t(id + 5 * i) % Rival::All().size()].Row()}});
  return SortedBy(entries, Descending{[](const Value& entry) { return entry["score"].Or(0); }});
}
Value DescribeLot(Call& call, const Value& lot) {
  Row row = PrizeOf(lot).AsMap();
  for (auto& [key, value] : lot.AsMap()) row[key] = value;
  row["CanBid"] = IsOpen(call, lot);
  row["IsBadgeActive"] = IsOpen(call, lot) && !lot["is_seen"].Or(false);
  if (const auto entries = Entries(call, lot); !entries.empty()) {
    row["top_score"] = entries.front()["score"];
    row["top_user_status"] = entries.front()["result_user_status"];
    row["top_user_id"] = entries.front()["result_user_status"]["user_id"];
  }
  return row;
}
Value ResultOf(Call& call, const Value& lot) {
  return Row{{"LegionTradeData", DescribeLot(call, lot)},
             {"HistoryViewData", Entries(call, lot)},
             {"MstShopTradeData", PrizeOf(lot)}};
}
bool IsUnsettled(const Value& lot) { return lot["bid"] == 1 && !lot["is_settled"].Or(false); }
bool AwaitsSettling(const Call& call, const Value& lot) { return IsUnsettled(lot) && !IsOpen(call, lot); }
bool IsWon(Call& call, const Value& lot) { return DescribeLot(call, lot)["top_user_id"] == PlayerId(call); }
Value GiftFor(Call& call, const Value& lot) {  // the prize, or else what was paid
  const Value prize = PrizeOf(lot);
  return IsWon(call, lot) ? GiftOf(prize).front() : ItemGift(prize["item_id"].Or(0), prize["price"].Or(0));
}
void Settle(Call& call, Value& lot) {
  const bool isWon = IsWon(call, lot);
  const Value gift = GiftFor(call, lot);
  lot.EditMap()["is_settled"] = true;
  Receive(call, gift);
  call.reply[isWon ? "LegionBoxGift" : "ReturnCoinGift"].EditMap()["AddGift"].EditList().push_back(gift);
  call.reply["BidHistoryViewDataList"].EditList().push_back(Row{{"BidHistoryViewData", ResultOf(call, lot)}});
}
Value* AskedLot(Call& call) {
  for (auto& lot : Lots(call))
    if (lot["trade_id"] == call.Number("trade_id")) return &lot;
  call.Refuse("抽選が見つかりません");
  return nullptr;
}

// ---------------------------------------------------------------- the pages
void SendBadges(Call& call) {
  call.reply["IsExchangeBadgeActive"] = !Progress(call).Contains("has_seen_exchange");
  call.reply["IsLegionTradeBadgeActive"] = std::ranges::any_of(Lots(call), [&](auto& lot) {
    return AwaitsSettling(call, lot) || (IsOpen(call, lot) && !lot["is_seen"].Or(false));
  });
}
void SendPage(Call& call, Page page) {
  if (page == Page::EXCHANGE) {
    Progress(call)["has_seen_exchange"] = true;
    call.reply["ExchangeItemList"] = Exchanges(call);
  } else {
    Value::List lots;
    for (auto& lot : Lots(call)) {
      if (AwaitsSettling(call, lot)) Settle(call, lot);
      lots.push_back(DescribeLot(call, lot));
      lot.EditMap()["is_seen"] = true;
    }
    call.reply["TradeItemList"] = lots;
  }
  call.reply["ResetTime"] = ToText(call.now.Date().AddDays(1));
  call.reply["LegionTradeCloseTime"] = Season(call).Get("close");
  call.reply["MaxTradeScore"] = MAX_SCORE;
  call.reply["ResetExchangeConsumeGem"] = RESET_GEMS;
  call.reply["MasterData"] = Row{
      {"ShopTradeNavi", Value::List{*Content::Find("TourShopNavigator", "shop_trade_category", int(page))}}};
  SendBadges(call);
}

REGISTER Part(START, [](Call& call) {
  if (!IsVeteran(call)) return;
  for (auto& past : Content::Table("TourVeteranLot")) {
    Row& lot = AddLot(call, past["shop_trade_id"].Or(0), past["hours"].Or(0));
    lot["my_score"] = past["my_score"];
    lot["bid"] = int(past["my_score"] != 0);
  }
});
REGISTER Part(STATUS, [](Call& call) {
  SettleMissions(call);
  SendBadges(call);
});
}  // namespace

Row& Tour::AddLot(Call& call, int shopTradeId, int hours) {
  auto& lots = Lots(call);
  lots.push_back(Row{{"trade_id", std::ssize(lots) + 1},
                     {"shop_trade_id", shopTradeId},
                     {"limit_time", call.Time(hours * 3600.)}});
  return lots.back().EditMap();
}

void Tour::EndLottery(Call& call) {
  Value::List gifts;
  for (auto& lot : Lots(call))
    if (IsUnsettled(lot)) gifts.push_back(GiftFor(call, lot));
  SendUncollected(call, "ドリームツアーの抽選", gifts);
}

OPERATION(ShopTrade, index) {
  SendPage(call, call.Number("category") == int(Page::TRADE) ? Page::TRADE : Page::EXCHANGE);
}
OPERATION(ShopTrade, buy) {
  auto* found = Content::Find("TourExchange", "shop_trade_id", call.Number("shop_trade_id"));
  if (!found) return call.Refuse();
  const Value goods = *found;
  const int bought = Purchases(call).Get(goods["shop_trade_id"].ToText()).Or(0),
            limit = goods["limit_num"].Or(0);
  if (limit > 0 && bought >= limit) return call.Refuse("交換上限に達しています");
  if (!Pay(call, goods)) return;
  Purchases(call)[goods["shop_trade_id"].ToText()] = bought + 1;
  Note(call, "exchanged");
  Grant(call, GiftOf(goods));
  SendPage(call, Page::EXCHANGE);
}
OPERATION(ShopTrade, resetPurchaseCount) {
  if (Purchases(call).empty())
    call.reply["IsOverUpdateTime"] = true;  // the day has renewed it already
  else if (!call.Pay(GEM, RESET_GEMS))
    return call.Refuse("ジェムが足りません");
  Purchases(call).clear();
  SendPage(call, Page::EXCHANGE);
}
OPERATION(ShopTrade, bid) {
  Value* lot = AskedLot(call);
  if (!lot) return;
  if (!IsOpen(call, *lot)) {
    call.reply["IsOverLimitTime"] = true;
    return;
  }
  if ((*lot)["bid"] == 1) return call.Refuse("すでに参加しています");
  if (!Pay(call, PrizeOf(*lot))) return;
  lot->EditMap()["bid"] = 1;
  call.reply["Score"] = lot->EditMap()["my_score"] = 1 + call.Random(MAX_SCORE);
  call.reply["BidHistoryViewData"] = ResultOf(call, *lot);
  SendPage(call, Page::TRADE);
}
OPERATION(ShopTrade, confirmLegionTradeResult) {
  if (Value* lot = AskedLot(call)) call.reply["BidHistoryViewData"] = ResultOf(call, *lot);
}
