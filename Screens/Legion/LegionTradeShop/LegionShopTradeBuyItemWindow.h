// Asks before goods of the trade shop are exchanged.
#pragma once
#include "Scripts/Common/Window/BuyGoodsWindowBase.h"

struct MstShopTrade;

class LegionShopTradeBuyItemWindow : public BuyGoodsWindowBase {
 public:
  void Init(const MstShopTrade& goods, Engine::Action<> buyProcess);
};
