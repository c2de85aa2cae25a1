// Asks before an item of the board's market is taken.
#pragma once
#include "Screens/Sugoroku/SugorokuRecords.h"
#include "Scripts/Common/Window/BuyGoodsWindowBase.h"

class SugorokuBuyItemWindow : public BuyGoodsWindowBase {
 public:
  void Init(const UserSugorokuMarketGoods& goods, Engine::Action<> buyProcess);
};
