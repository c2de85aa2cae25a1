/*
 * Builds the shop's records from reply entries, with defaults for absent fields; nested user data
 * stays empty unless it is a map.
 */
#include "Screens/Legion/LegionTradeShop/ShopTradeRecords.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

using namespace Engine;

ShopTradeExchange::ShopTradeExchange(const APIResult& entry) : IsBadge(entry["IsBadgeActive"].Or(false)) {
  entry.Into(MstShopTradeData);
  if (const auto bought = entry["user_shop_trade"]; bought.IsMap()) bought.Into(UserShopTradeData.emplace());
}

// Members are initialised in the order of their declaration, so LimitTime must stay declared
// before IsOverTime, which reads it. The result is fixed here and does not change as time passes.
ShopTradeLegionTrade::ShopTradeLegionTrade(const APIResult& lot)
    : TradeID(lot["trade_id"].Or(1)),
      TopUserID(lot["top_user_id"].Or(int64_t(0))),
      TopScore(lot["top_score"].Or(0)),
      MyScore(lot["my_score"].Or(0)),
      CanBid(lot["CanBid"].Or(false)),
      Bid(lot["bid"].Or(0) == 1),
      IsBadge(lot["IsBadgeActive"].Or(false)),
      LimitTime(lot["limit_time"].Or(ServerTimeKeeper::Inst().Now())),
      IsOverTime(ServerTimeKeeper::Inst().IsCheckOver(LimitTime)) {
  lot.Into(MstShopTradeData);
  if (const auto leader = lot["top_user_status"]; leader.IsMap()) leader.Into(TopUserStatus.emplace());
}
