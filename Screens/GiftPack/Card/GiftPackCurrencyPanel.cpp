#include "Screens/GiftPack/Card/GiftPackCurrencyPanel.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using AppConstData::Item::ItemId;

COMPONENT(GiftPackCurrencyPanel)
FIELDS_IN(GiftPackCurrencyPanel, Component, _icon, _textPrice)

void GiftPackCurrencyPanel::SetUI(int paymentType, int64_t price) {
  const bool isCoin = paymentType == GiftPackConst::PAYMENT_TYPE_COIN,
             isItem = isCoin || paymentType == GiftPackConst::PAYMENT_TYPE_GEM;
  _icon->object()->SetActive(isItem);
  if (isItem)
    Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_icon, int(isCoin ? ItemId::GOLD : ItemId::FREE_GEM));
  _textPrice->text = Format("{0:#,0}", price);
}
