// The view of a row of the trade shop: a heading, a line of goods, or nothing but room.
#pragma once
#include "Screens/Legion/LegionTradeShop/ShopTradeViewPartsData.h"

class LegionShopTradeGoodsIcon;

class LegionShopTradeParts : public Engine::Component {
 public:
  HAS_FIELDS
  void UpdateItemData(const ShopTradeViewPartsData& row, const ShopTradeActions& actions);

 private:
  Engine::Ptr<Engine::SceneObject> _headerParts;
  std::vector<Engine::Ptr<LegionShopTradeGoodsIcon>> _goodsIcons;
};
