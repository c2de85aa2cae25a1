// Asks before one accessory of the market is made.
#pragma once
#include "Screens/Market/BuyEquipmentWindowBase.h"

struct MarketGoodsData;

class MarketBuyEquipmentWindow : public BuyEquipmentWindowBase {
 public:
  void Init(const MarketGoodsData& goods, const MstEquipment& equipment, Engine::Action<int64_t> buyProcess);
};
