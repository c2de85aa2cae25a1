#include "Screens/Market/MarketBuyEquipmentWindow.h"

#include "Screens/Equipment/EquipmentIcon.h"
#include "Screens/Market/EquipCheckCondition.h"
#include "Screens/Market/EquipmentCampProbabilityWindow.h"
#include "Screens/Market/MarketGoodsData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"

using namespace Engine;

COMPONENT(MarketBuyEquipmentWindow)
FIELDS_IN(MarketBuyEquipmentWindow, BuyGoodsWindowBase, _btnCanEquip, _btnProvideRation, _textCamp)

void MarketBuyEquipmentWindow::Init(const MarketGoodsData& goods, const MstEquipment& equipment,
                                    Action<int64_t> buyProcess) {
  const int64_t owned = std::ranges::distance(
      UserData::Inst().USER_UNIT_EQUIPMENT_LIST.All(&UserUnitEquipment::equipment_id, goods.item_id));
  BuyGoodsWindowBase::Init(
      "制作確認",
      PriceText(goods.payment_item_id, goods.payment_amount) + "を消費して\nアクセサリを制作します",
      equipment.name, owned, goods.payment_item_id, goods.payment_amount,
      {this, [buyProcess] { buyProcess(1); }});
  SetLimitText(goods.bought_count, goods.limit_num);
  EquipmentIcon::Create(_iconRoot, ICON_SCALE)->Set(goods.item_id, goods.amount, 0, 0, goods.camp_id);
  _btnCanEquip->OnlyOnClick(this,
                            [wearers = EquipCheckCondition(equipment)] { wearers.OpenUnitListWindow(); });
  ShowCamp(goods);
}

void MarketBuyEquipmentWindow::ShowCamp(const MarketGoodsData& goods) {
  const bool isRandom = goods.camp_id == MarketGoodsData::CAMP_RANDOM;
  auto* camp = MasterData::Inst().MASTER_CAMP_LIST.Find(goods.camp_id);
  _textCamp->text = isRandom ? "ランダム" : camp ? camp->name : "なし";
  _btnProvideRation->object()->SetActive(isRandom);
  _btnProvideRation->OnlyOnClick(this, [goodsId = goods.goods_id] {
    EquipmentCampProbabilityWindow::Create(goodsId, "Market", "getCampRate");
  });
}
