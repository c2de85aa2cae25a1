// The card of one offer in the board's market.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"

class GoodsIcon;

class SugorokuGoodsIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const UserSugorokuMarketGoods& goods, Engine::Action<> onBuy);

 private:
  Engine::Ptr<GoodsIcon> _goodsIcon;
  Engine::Ptr<Engine::Label> _textTimeLimit;
};
