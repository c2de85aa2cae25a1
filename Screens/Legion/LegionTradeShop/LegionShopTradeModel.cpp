/*
 * Sends the trade shop's requests and keeps what the replies bring. The public requests all pass
 * through RequestLoadAsync, which stores the reply with SetResult before handing it back. A caller
 * can therefore draw from the model as soon as its await ends, and use the returned reply for what
 * is not stored, such as rewards. Replies may be partial, so stored values are replaced piece by
 * piece.
 */
#include "Screens/Legion/LegionTradeShop/LegionShopTradeModel.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"

using namespace Engine;

// Takes its parameters by value: they must outlive the wait, while callers such as
// BuyShopTradeAsync return the task at once and their temporaries are gone.
Task<APIResult> LegionShopTradeModel::RequestLoadAsync(std::string operation, Value::Map parameters) {
  const APIResult reply = co_await Server::Change("ShopTrade", operation, parameters).With(token());
  SetResult(reply);
  co_return reply;
}
Task<APIResult> LegionShopTradeModel::LoadDataAsync(ConstLegion::ShopTradePageIndex pageIndex) {
  const APIResult reply = co_await RequestLoadAsync("index", {{"category", int(pageIndex)}});
  // Noted after the reply has come, so a request that throws does not count as a look at the lots.
  // It uses the server's clock.
  if (pageIndex == ConstLegion::ShopTradePageIndex::TRADE)
    Common::Inst()->SharedPrefs->Set(ConstLegion::SHOP_TRADE_LAST_CHECK_TIME_KEY,
                                     ServerTimeKeeper::Inst().Now());
  co_return reply;
}
Task<APIResult> LegionShopTradeModel::BuyShopTradeAsync(int shopTradeId) {
  return RequestLoadAsync("buy", {{"shop_trade_id", shopTradeId}});
}
Task<APIResult> LegionShopTradeModel::LotteryShopTradeAsync(int tradeId) {
  return RequestLoadAsync("bid", {{"trade_id", tradeId}});
}
Task<APIResult> LegionShopTradeModel::OpenLotteryResultAsync(int tradeId) {
  return RequestLoadAsync("confirmLegionTradeResult", {{"trade_id", tradeId}});
}
Task<APIResult> LegionShopTradeModel::ResetPurchaseCountAsync() {
  return RequestLoadAsync("resetPurchaseCount", {});
}

// Those with the first marks before the others; then by priority and id.
template <class Goods, class... Marks>
static void ReadGoods(const APIResult& reply, const char* key, std::vector<Goods>& goods, Marks... first) {
  // A missing key keeps the old goods, whereas a key with an empty list clears them.
  if (!reply.ContainsKey(key)) return;
  goods.clear();
  for (auto& entry : reply[key].Rows()) goods.emplace_back(entry);
  // Descending puts true before false. Goods 1 with priority 9 but sold out thus comes after goods
  // 3 with priority 1; equal priorities go by rising id.
  SortBy(goods, Descending{first}..., Descending{[](const Goods& g) { return g.MstShopTradeData.priority; }},
         [](const Goods& g) { return g.MstShopTradeData.shop_trade_id; });
}

void LegionShopTradeModel::SetResult(const APIResult& reply) {
  ReadGoods(reply, "ExchangeItemList", ShopTradeExchangeList, &ShopTradeExchange::CanPurchase);
  ReadGoods(reply, "TradeItemList", ShopTradeLegionTradeList, &ShopTradeLegionTrade::CanBid,
            &ShopTradeLegionTrade::IsTrade);
  ResetTime = reply["ResetTime"].Or(ResetTime);
  LegionTradeCloseTime = reply["LegionTradeCloseTime"].Or(LegionTradeCloseTime);
  MaxTradeScore = reply["MaxTradeScore"].Or(MaxTradeScore);
  ResetExchangeConsumeGem = reply["ResetExchangeConsumeGem"].Or(ResetExchangeConsumeGem);
  ReadReply(reply["MasterData"], {"ShopTradeNavi", MstShopTradeNaviList});
  IsExchangeBadgeActive.Set(reply["IsExchangeBadgeActive"].Or(IsExchangeBadgeActive.value()));
  // Must follow LegionTradeCloseTime, because the window's watcher of this badge checks whether
  // the lottery has closed.
  IsLegionTradeBadgeActive.Set(reply["IsLegionTradeBadgeActive"].Or(IsLegionTradeBadgeActive.value()));
}
// A count other than 0 serves as true. Goods without a limit count as well.
bool LegionShopTradeModel::CanReset() const {
  return std::ranges::any_of(ShopTradeExchangeList, &ShopTradeExchange::PurchaseCount);
}
