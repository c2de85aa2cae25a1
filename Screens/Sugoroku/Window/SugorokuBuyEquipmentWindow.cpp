#include "Screens/Sugoroku/Window/SugorokuBuyEquipmentWindow.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuBuyEquipmentWindow)

void SugorokuBuyEquipmentWindow::Create(const UserSugorokuMarketGoods& goods, Action<> buyProcess) {
  if (auto* equipment = MasterData::Inst().MASTER_EQUIPMENT_LIST.Find(goods.item_id))
    ShowWindow<SugorokuBuyEquipmentWindow>(goods, *equipment, buyProcess);
}
void SugorokuBuyEquipmentWindow::Init(const UserSugorokuMarketGoods& goods, const MstEquipment& equipment,
                                      Action<> buyProcess) {
  BuyGoodsWindowBase::Init(
      "交換確認",
      PriceText(goods.payment_item_id, goods.payment_amount) + "を消費して\nアクセサリと交換します",
      equipment.name, OwnedCount(equipment), goods.payment_item_id, goods.payment_amount, buyProcess);
  SetLimitText(0, 1);
  ShowEquipment(equipment, goods.amount, goods.camp_id, goods.item_id);
}
