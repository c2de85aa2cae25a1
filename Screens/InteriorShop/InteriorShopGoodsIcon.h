// An offer on the shelf of the interior shop.
#pragma once
#include "Engine/Engine.h"

class GoodsIcon;
class InteriorIcon;
struct InteriorShopGoods;

class InteriorShopGoodsIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const InteriorShopGoods& goods, Engine::Action<> onClickPay);  // once the player has agreed

 private:
  Engine::Ptr<GoodsIcon> _goodsIcon;
  Engine::Ptr<InteriorIcon> _interiorIcon;
};
