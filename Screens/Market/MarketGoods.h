// One offer in the market's list. Its price button leads to the window that asks before the purchase.
#pragma once
#include "Engine/Engine.h"

class GoodsIcon;
struct MarketGoodsData;

class MarketGoods : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MarketGoodsData& goods, Engine::Action<int64_t> buyProcess);

 private:
  void ShowItem(const MarketGoodsData& goods, Engine::Action<int64_t> buyProcess);
  void ShowEquipment(const MarketGoodsData& goods, Engine::Action<int64_t> buyProcess);

  Engine::Ptr<GoodsIcon> _goodsIcon;
};
