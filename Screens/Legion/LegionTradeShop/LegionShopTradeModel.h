// The requests of the trade shop and what they have brought. It lives as long as the shop's window.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Legion/LegionTradeShop/ShopTradeRecords.h"
#include "Scripts/Const/ConstLegion.h"

class LegionShopTradeModel : public Engine::Component {
 public:
  Engine::Task<APIResult> LoadDataAsync(ConstLegion::ShopTradePageIndex pageIndex);
  Engine::Task<APIResult> BuyShopTradeAsync(int shopTradeId);
  Engine::Task<APIResult> LotteryShopTradeAsync(int tradeId);
  Engine::Task<APIResult> OpenLotteryResultAsync(int tradeId);
  Engine::Task<APIResult> ResetPurchaseCountAsync();
  void SetResult(const APIResult& reply);  // what it does not name stays
  bool CanReset() const;                   // something has been bought since the last renewal

  std::vector<MstShopTradeNavi> MstShopTradeNaviList;
  std::vector<ShopTradeExchange> ShopTradeExchangeList;
  std::vector<ShopTradeLegionTrade> ShopTradeLegionTradeList;
  Engine::DateTime ResetTime, LegionTradeCloseTime;
  int MaxTradeScore = 0, ResetExchangeConsumeGem = 0;
  Engine::Reactive<bool> IsExchangeBadgeActive, IsLegionTradeBadgeActive;

 private:
  Engine::Task<APIResult> RequestLoadAsync(std::string operation, Engine::Value::Map parameters);
};
