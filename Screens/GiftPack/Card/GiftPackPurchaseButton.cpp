#include "Screens/GiftPack/Card/GiftPackPurchaseButton.h"

#include "Screens/GiftPack/Card/GiftPackCurrencyPanel.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"

using namespace Engine;

COMPONENT(GiftPackPurchaseButton)
FIELDS_IN(GiftPackPurchaseButton, Component, _button, _price)

void GiftPackPurchaseButton::SetPrice(const MstGiftPack& pack) {
  _price->SetUI(pack.payment_type, pack.price);
}
