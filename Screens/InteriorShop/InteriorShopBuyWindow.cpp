#include "Screens/InteriorShop/InteriorShopBuyWindow.h"

#include "Screens/Hotel/HotelConst.h"
#include "Screens/InteriorShop/InteriorShopGoods.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/InteriorIcon.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(InteriorShopBuyWindow)

static int OwnedAmount(int interiorId) {
  auto owned = UserData::Inst().USER_HOTEL_INTERIOR.Find(interiorId);
  return owned ? owned->amount : 0;
}

void InteriorShopBuyWindow::Init(const InteriorShopGoods& goods, Action<> buyProcess) {
  const int id = goods.interior_id;
  const Action<> buyUnlessFull(this, [id, buyProcess] {
    if (OwnedAmount(id) >= HotelConst::MAX_SAME_INTERIOR_AMOUNT)
      return void(Tell("このインテリアはこれ以上所持できません"));
    buyProcess();
  });
  BuyGoodsWindowBase::Init(
      "購入確認",
      PriceText(goods.payment_item_id, goods.payment_amount) + "を消費して\nインテリアを購入します",
      GiftData::GetGiftName(GiftData::GiftType::INTERIOR, id), OwnedAmount(id), goods.payment_item_id,
      goods.payment_amount, buyUnlessFull);
  SetLimitText(goods.bought_count, goods.sales_count);
  auto icon = InteriorIcon::Create(_iconRoot, IconSize::GOODS);
  icon->SetMstInterior(id);
  icon->ShowFrame(true);
}
