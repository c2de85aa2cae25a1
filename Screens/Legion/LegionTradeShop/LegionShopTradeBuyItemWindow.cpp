/*
 * Fills the base purchase window for an exchange: texts, the amount already owned and the price
 * come from one row of goods, and the buying is left to the callback.
 */
#include "Screens/Legion/LegionTradeShop/LegionShopTradeBuyItemWindow.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MstMarket.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(LegionShopTradeBuyItemWindow)

void LegionShopTradeBuyItemWindow::Init(const MstShopTrade& goods, Action<> buyProcess) {
  // One gift supplies the name, the owned amount and the icon.
  const GiftData gift(GiftData::GiftType::ITEM, goods.gift_item_id, goods.quantity);
  BuyGoodsWindowBase::Init("交換確認", PriceText(goods.item_id, goods.price) + "を消費して\n商品を交換します",
                           GiftData::GetGiftName(gift.Type, gift.ID),
                           UserItemManager::GetAmount(gift.ID, true), goods.item_id, goods.price, buyProcess);
  GiftIcon::Create(_iconRoot)->Init(gift, IconSize::GOODS);
}
