// The goods market. A refresh restocks a line-up and puts it in another order.
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;
using Sample::DRAWN_CAMPS;
using Sample::GEM;
using Row = Value::Map;

static constexpr int UPDATE_TYPE_MONTH = 2;

// What the player has done in a category in its present period: "update_count", and the purchases by goods.
static Row& Shelf(Call& call, const Row& category) {
  const std::string period =
      ToText(call.now, category.Get("update_type") == UPDATE_TYPE_MONTH ? "yyyyMM" : "yyyyMMdd");
  auto& shelf = call.Player("market").EditMap()[category.Get("market_category").ToText()];
  if (shelf["period"] != period) shelf = Row{{"period", period}, {"update_count", 0}};
  return shelf.EditMap();
}

static bool InStock(const Value& goods, int64_t count) {
  return goods["limit_num"].Or(0) < 0 || count <= goods["limit_num"].Or(0);
}

// A new line-up brings back what was bought: without that it would be the same one.
static std::string WhyNotToUpdate(const Row& shelf) {
  const bool bringsAnyBack = std::ranges::any_of(Content::Table("MarketGoods"), [&](auto& goods) {
    return goods["limit_num"].Or(0) > 0 && shelf.Contains(goods["goods_id"].ToText());
  });
  return bringsAnyBack ? "" : "まだ在庫が減っていないため\n更新しても、同じ商品が並びます";
}

static void SendLineup(Call& call, const Row& category) {
  const Row shelf = Shelf(call, category);
  const int updates = shelf.Get("update_count").Or(0);
  Value::List lineup, lines;
  for (Value goods : Content::Table("MarketGoods")) {
    if (goods["market_category"] != category.Get("market_category")) continue;
    const int bought = shelf.Get(goods["goods_id"].ToText()).Or(0);
    auto& row = goods.EditMap();
    row["bought_count"] = bought;
    row["can_buy"] = int(InStock(goods, bought + 1));
    if (updates > 0) row["priority"] = (row["priority"].Or(0) + 3 * updates) % 7;
    lineup.push_back(goods);
  }
  for (auto& line : Content::Table("MarketLine")) lines.push_back(line["text"]);
  auto& data = call.reply["UserData"].EditMap();
  data["UserMarketGoods"] = lineup;
  data["UserMarketUpdate"] = Value::List{Row{{"market_category", category.Get("market_category")},
                                             {"update_count", updates},
                                             {"refusal", WhyNotToUpdate(shelf)}}};
  call.reply["MasterData"] =
      Row{{"MstMarketCategory", Content::Table("MstMarketCategory")}, {"MstMarketNavi", lines}};
}

static const Row* Category(const Value& number) {
  return Content::Find("MstMarketCategory", "market_category", number);
}

OPERATION(Market, index) {
  auto* category = Category(call.Number("market_category"));
  if (!category) return call.Refuse();
  SendLineup(call, *category);
}

OPERATION(Market, updateLineup) {
  auto* category = Category(call.Number("market_category"));
  if (!category) return call.Refuse();
  const int made = Shelf(call, *category)["update_count"].Or(0), most = category->Get("update_max").Or(0);
  if (most >= 0 && made >= most) return call.Refuse("これ以上更新できません");
  const auto prices = Split(category->Get("reset_item_amount").ToText(), ",");  // the last one stays
  const Value price = prices[std::min(size_t(most < 0 ? 0 : made), prices.size() - 1)];
  if (auto why = WhyNotToUpdate(Shelf(call, *category)); !why.empty()) return call.Refuse(std::move(why));
  if (!call.Pay(GEM, price.Or(0))) return call.Refuse("ジェムが足りません");
  auto& shelf = Shelf(call, *category);
  shelf = Row{{"period", shelf["period"]}, {"update_count", made + 1}};
  SendLineup(call, *category);
}

OPERATION(Market, buy) {
  auto* found = Content::Find("MarketGoods", "goods_id", call.Number("goods_id"));
  const int64_t count = call.Count("buy_count");
  if (!found || count < 1) return call.Refuse();
  const Value goods = *found;
  const Row& category = *Category(goods["market_category"]);
  const int64_t bought = Shelf(call, category).Get(goods["goods_id"].ToText()).Or(0) + count;
  if (!InStock(goods, bought)) return call.Refuse("売り切れました");
  if (!call.Pay(goods["payment_item_id"].Or(0), goods["payment_amount"].Or(0) * count))
    return call.Refuse("コインが足りません");

  Shelf(call, category)[goods["goods_id"].ToText()] = bought;
  Sample::Grant(call, {Row{{"gift_type", goods["item_type"]},
                           {"gift_id", goods["item_id"]},
                           {"amount", goods["amount"].Or(0) * count},
                           {"detail_id_1", goods["camp_id"].Or(0)}}});
  SendLineup(call, category);
}

OPERATION(Market, getCampRate) {
  Value::List lots;
  for (auto& camp : Content::Table("MstCamp"))
    if (camp["camp_id"].Or(0) <= DRAWN_CAMPS)
      lots.push_back(
          Row{{"camp_id", camp["camp_id"]}, {"name", camp["name"]}, {"rate", 100.0 / DRAWN_CAMPS}});
  call.reply["MasterData"] = Row{{"CampBonusLot", lots}};
}

OPERATION(Market, updateProgress) {
  if (auto* release = call.Find("UserContentRelease", "content_id", call.Number("content_id")))
    (*release)["progress"] = AppConstData::ContentRelease::CONTENT_STATE_NOTIFIED + 1;
  call.Send("UserContentRelease");
}
