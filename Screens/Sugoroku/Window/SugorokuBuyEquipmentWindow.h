// Asks before an accessory of the board's market is taken.
#pragma once
#include "Screens/Market/BuyEquipmentWindowBase.h"
#include "Screens/Sugoroku/SugorokuRecords.h"

class SugorokuBuyEquipmentWindow : public BuyEquipmentWindowBase {
 public:
  static void Create(const UserSugorokuMarketGoods& goods, Engine::Action<> buyProcess);
  void Init(const UserSugorokuMarketGoods& goods, const MstEquipment& equipment, Engine::Action<> buyProcess);
};
