#include "Screens/Market/MarketBuyEquipmentWindow.h"

#include "Screens/Market/MarketGoodsData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"

using namespace Engine;

COMPONENT(MarketBuyEquipmentWindow)

void MarketBuyEquipmentWindow::Init(const MarketGoodsData& goods, const MstEquipment& equipment,
                                    Action<int64_t> buyProcess) {
  BuyGoodsWindowBase::Init(
      "制作確認",
      PriceText(goods.payment_item_id, goods.payment_amount) + "を消費して\nアクセサリを制作します",
      equipment.name, OwnedCount(equipment), goods.payment_item_id, goods.payment_amount,
      {this, [buyProcess] { buyProcess(1); }});
  SetLimitText(goods.bought_count, goods.limit_num);
  ShowEquipment(equipment, goods.amount, goods.camp_id, goods.goods_id);
}
