#include "Screens/Legion/LegionTradeShop/ShopTradeRecords.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

using namespace Engine;

ShopTradeExchange::ShopTradeExchange(const APIResult& entry)
    : IsBadge(entry.GetValue("IsBadgeActive", false)) {
  Fill(MstShopTradeData, entry);
  if (auto& bought = entry["user_shop_trade"]; bought.kind() == Value::MAP)
    Fill(UserShopTradeData.emplace(), bought);
}

ShopTradeLegionTrade::ShopTradeLegionTrade(const APIResult& lot)
    : TradeID(lot.GetValue("trade_id", 1)),
      TopUserID(lot.GetValue<int64_t>("top_user_id")),
      TopScore(lot.GetValue("top_score", 0)),
      MyScore(lot.GetValue("my_score", 0)),
      CanBid(lot.GetValue("CanBid", false)),
      Bid(lot.GetValue("bid", 0) == 1),
      IsBadge(lot.GetValue("IsBadgeActive", false)),
      LimitTime(lot.GetValue("limit_time", ServerTimeKeeper::Inst().Now())),
      IsOverTime(ServerTimeKeeper::Inst().IsCheckOver(LimitTime)) {
  Fill(MstShopTradeData, lot);
  if (auto& leader = lot["top_user_status"]; leader.kind() == Value::MAP)
    Fill(TopUserStatus.emplace(), leader);
}
