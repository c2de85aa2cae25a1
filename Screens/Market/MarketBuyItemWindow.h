// Asks how many times an item of the market is to be made.
#pragma once
#include "Scripts/Common/Window/BuyGoodsWindowBase.h"

class MarketFallRiseButton;
struct MarketGoodsData;

class MarketBuyItemWindow : public BuyGoodsWindowBase {
 public:
  HAS_FIELDS
  void Init(const MarketGoodsData& goods, Engine::Action<int64_t> buyProcess);

 private:
  void SetLimitAndExchangeText(int64_t count);

  Engine::Ptr<MarketFallRiseButton> _fallRiseButton;
};
