#include "Screens/InteriorShop/InteriorShopGoodsIcon.h"

#include "Screens/InteriorShop/InteriorShopBuyWindow.h"
#include "Screens/InteriorShop/InteriorShopGoods.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GoodsIcon.h"
#include "Scripts/Common/Icon/InteriorIcon.h"

using namespace Engine;

COMPONENT(InteriorShopGoodsIcon)
FIELDS_IN(InteriorShopGoodsIcon, Component, _goodsIcon)

void InteriorShopGoodsIcon::Init(const InteriorShopGoods& goods, Action<> onClickPay) {
  if (!_interiorIcon) _interiorIcon = InteriorIcon::Create(_goodsIcon->GoodsIconRoot(), IconSize::GOODS);
  _interiorIcon->SetMstInterior(goods.interior_id);
  _interiorIcon->ShowFrame(true);
  _interiorIcon->RemoveOnClickEvents();
  _goodsIcon->SetItemNameText(GiftData::GetGiftName(GiftData::GiftType::INTERIOR, goods.interior_id));
  // A price that is not tinted must not keep the tint of the offer that this view showed before.
  _goodsIcon->SetPaymentAmountText(goods.payment_item_id, 0, false);
  _goodsIcon->SetPaymentAmountText(goods.payment_item_id, goods.payment_amount, goods.bought_count < 1);
  _goodsIcon->SetPaymentIcon(goods.payment_item_id).Forget();
  _goodsIcon->SetSaleView(goods.sale_value);
  _goodsIcon->SetLimitText(goods.sales_count - goods.bought_count, goods.sales_count);
  _goodsIcon->ShowRootBoughtView(goods.can_buy != 1);
  _goodsIcon->SetPayButtonEvent([=] {
    if (goods.can_buy == 1) ShowWindow<InteriorShopBuyWindow>(goods, onClickPay);
  });
}
