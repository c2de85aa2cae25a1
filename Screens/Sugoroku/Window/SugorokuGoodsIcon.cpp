#include "Screens/Sugoroku/Window/SugorokuGoodsIcon.h"

#include "Screens/Sugoroku/Window/SugorokuBuyEquipmentWindow.h"
#include "Screens/Sugoroku/Window/SugorokuBuyItemWindow.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/GoodsIcon.h"

using namespace Engine;

FIELDS_IN(SugorokuGoodsIcon, Component, _goodsIcon, _textTimeLimit)

void SugorokuGoodsIcon::Init(const UserSugorokuMarketGoods& goods, Action<> onBuy) {
  _textTimeLimit->text = Format("{0:yyyy/MM/dd HH:mm}<size=16>まで</size>", goods.EndTime());
  GiftIcon::Create(_goodsIcon->GoodsIconRoot())
      ->Init(goods.item_type, goods.item_id, goods.amount, goods.camp_id, 0, IconSize::GOODS);
  _goodsIcon->SetItemNameText(GiftData::GetGiftName(goods.item_type, goods.item_id));
  _goodsIcon->SetSaleView(goods.sale_value);
  _goodsIcon->SetPaymentAmountText(goods.payment_item_id, goods.payment_amount, false);
  _goodsIcon->SetPaymentIcon(goods.payment_item_id).Forget();
  _goodsIcon->SetPayButtonEvent([goods, onBuy] {
    if (goods.item_type == GiftData::GiftType::ITEM) ShowWindow<SugorokuBuyItemWindow>(goods, onBuy);
    if (goods.item_type == GiftData::GiftType::EQUIP) SugorokuBuyEquipmentWindow::Create(goods, onBuy);
  });
}
