#include "Screens/Sugoroku/Window/SugorokuBuyItemWindow.h"

#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(SugorokuBuyItemWindow)

void SugorokuBuyItemWindow::Init(const UserSugorokuMarketGoods& goods, Action<> buyProcess) {
  BuyGoodsWindowBase::Init(
      "交換確認", PriceText(goods.payment_item_id, goods.payment_amount) + "を消費して\nアイテムと交換します",
      GiftData::GetGiftName(GiftData::GiftType::ITEM, goods.item_id),
      UserItemManager::GetAmount(goods.item_id, true), goods.payment_item_id, goods.payment_amount,
      buyProcess);
  SetLimitText(0, 1);
  auto icon = ItemIcon::Create(_iconRoot, IconSize::GOODS);
  icon->Init(goods.item_id, goods.amount);
  icon->SetDescriptionEvent();
}
