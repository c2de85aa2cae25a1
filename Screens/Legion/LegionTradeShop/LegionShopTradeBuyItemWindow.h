// Asks before goods of the trade shop are exchanged.
#pragma once
#include "Screens/Market/BuyGoodsWindowBase.h"

struct MstShopTrade;

class LegionShopTradeBuyItemWindow : public BuyGoodsWindowBase {
 public:
  static void Create(const MstShopTrade& goods, Engine::Action<> buyProcess);
};
