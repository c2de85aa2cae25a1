// Asks before goods of the trade shop are exchanged.
#pragma once
#use BuyGoodsWindowBase

struct MstShopTrade;

class LegionShopTradeBuyItemWindow : public BuyGoodsWindowBase {
 public:
  static void Create(const MstShopTrade& goods, Engine::Action<> buyProcess);
};
