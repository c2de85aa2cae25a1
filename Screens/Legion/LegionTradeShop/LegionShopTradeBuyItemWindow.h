// Asks before goods of the trade shop are exchanged.
#pragma once
#include "Scripts/Common/Window/BuyGoodsWindowBase.h"

struct MstShopTrade;

class LegionShopTradeBuyItemWindow : public BuyGoodsWindowBase {
 public:
  static void Create(const MstShopTrade& goods, Engine::Action<> buyProcess);
};
