// Asks before one interior is bought.
#pragma once
#include "Scripts/Common/Window/BuyGoodsWindowBase.h"

struct InteriorShopGoods;

class InteriorShopBuyWindow : public BuyGoodsWindowBase {
 public:
  void Init(const InteriorShopGoods& goods, Engine::Action<> buyProcess);
};
