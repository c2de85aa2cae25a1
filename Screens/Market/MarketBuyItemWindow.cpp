#include "Screens/Market/MarketBuyItemWindow.h"

#include "Screens/Market/MarketFallRiseButton.h"
#include "Screens/Market/MarketGoodsData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(MarketBuyItemWindow)
FIELDS_IN(MarketBuyItemWindow, BuyGoodsWindowBase, _fallRiseButton)

void MarketBuyItemWindow::Init(const MarketGoodsData& goods, Action<int64_t> buyProcess) {
  _fallRiseButton->Init(goods.limit_num, goods.bought_count, goods.payment_item_id, goods.payment_amount);
  BuyGoodsWindowBase::Init(
      "制作確認", PriceText(goods.payment_item_id, goods.payment_amount) + "を消費して\nアイテムを制作します",
      GiftData::GetGiftName(GiftData::GiftType::ITEM, goods.item_id),
      UserItemManager::GetAmount(goods.item_id, true), goods.payment_item_id, goods.payment_amount,
      {this, [this, buyProcess] { buyProcess(_fallRiseButton->CurrentExchangeCount().value()); }});
  SetLimitText(goods.bought_count, goods.limit_num);
  _fallRiseButton->CurrentExchangeCount().Watch(this,
                                                [this](int64_t count) { SetLimitAndExchangeText(count); });

  auto icon = ItemIcon::Create(_iconRoot, IconSize::GOODS);
  icon->Init(goods.item_id, goods.amount);
  icon->SetDescriptionEvent();
}

void MarketBuyItemWindow::SetLimitAndExchangeText(int64_t count) {
  const int64_t owned = _fallRiseButton->OwnPaymentAmount();
  _btnBuy->interactable = count >= 1;
  _costItemView->Output(owned, owned - _fallRiseButton->PaymentCostCount());
}
