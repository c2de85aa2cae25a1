// The interior shop sells a few pieces of every interior each day: the plain ones for gold, those with an
// effect for gems. An offer has the number of its interior.
#include "Sample/Server/Daily.h"
#include "Sample/Server/Hotel.h"
#include "Sample/Server/HotelServices.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using namespace Sample;
using AppConstData::Item::ItemId;
using Row = Value::Map;
using Rows = Value::List;

namespace {
constexpr int PLAIN_STOCK = 3, RARE_STOCK = 1, RARE_GEMS = 600, MARKUP = 8, SALE_SERIES = 3,
              SALE_PERCENT = 30;

Row& BoughtToday(Call& call) {
  auto& bought = call.Player("interior_shop").EditMap();
  if (TurnDay(call, bought["day"])) bought = {{"day", Today(call)}};
  return bought;
}
Row OfferOf(Call& call, const Value& interior) {
  const Value id = interior["interior_id"];
  const bool isRare = Content::Find("MstHotelInteriorBonus", "interior_id", id);
  const int stock = isRare ? RARE_STOCK : PLAIN_STOCK, bought = BoughtToday(call).Get(id.ToText()).Or(0);
  const int off = interior["series_id"] == SALE_SERIES ? SALE_PERCENT : 0;
  const int price = isRare ? RARE_GEMS : MARKUP * interior["sell_price"].Or(0);
  return {{"goods_id", id},
          {"interior_id", id},
          {"payment_item_id", int(isRare ? ItemId::FREE_GEM : ItemId::GOLD)},
          {"payment_amount", price * (100 - off) / 100},
          {"sale_value", off},
          {"bought_count", bought},
          {"sales_count", stock},
          {"can_buy", int(bought < stock)},
          {"bought", int(bought >= stock)},
          {"priority", int(isRare)},
          {"close", Value(call.now.Date().AddDays(1)).ToText()}};
}
void SendOffers(Call& call, const Value& subCategoryId) {
  Rows offers;
  for (auto& interior : Content::Table("MstHotelInterior"))
    if (interior["sub_category_id"] == subCategoryId) offers.push_back(OfferOf(call, interior));
  call.reply["UserData"].EditMap()["UserGoods"] = std::move(offers);
}
}  // namespace

OPERATION(InteriorShop, index) {
  SendDorm(call);
  SendOffers(call, call.Number("sub_category_id"));
  Rows lines;
  for (auto& row : Content::Table("InteriorShopLine")) lines.push_back(row["line"]);
  call.reply["MasterData"] = Row{{"MstNavi", std::move(lines)}};
}
OPERATION(InteriorShop, buy) {
  auto* interior = Content::Find("MstHotelInterior", "interior_id", call.Number("goods_id"));
  const Value offer = interior ? OfferOf(call, *interior) : Row{};
  if (offer["can_buy"] != 1 || !call.Pay(offer["payment_item_id"].Or(0), offer["payment_amount"].Or(0)))
    return call.Refuse("このインテリアは購入できません。");
  BoughtToday(call)[offer["goods_id"].ToText()] = offer["bought_count"].Or(0) + 1;
  CountForDorm(call, "purchases");
  call.reply.Set("GiftList", StoreInteriors(call, {offer["interior_id"].Or(0)}));
  SendOffers(call, interior->Get("sub_category_id"));
}
