#include "Scripts/Common/Icon/GoodsIcon.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(GoodsIcon)
FIELDS_IN(GoodsIcon, Component, _txtItemName, _txtPaymentAmount, _txtBuyAmount, _txtSaleValue, _goodsIconRoot,
          _saleRoot, _boughtRoot, _imgPaymentIcon, _badge, _btnPay)

Task<> GoodsIcon::SetPaymentIcon(int paymentItemId) {
  return ImageAttach::Show(_imgPaymentIcon, ImageAttach::Hide::COLOR, [paymentItemId](Token latest) {
    return Common::Inst()->AssetLoader->Item.LoadNoframeIconAsync(paymentItemId, {}, latest);
  });
}
void GoodsIcon::SetPaymentAmountText(int paymentItemId, int64_t paymentAmount, bool isExistStock) {
  _txtPaymentAmount->text = VantorTextFormat::ToRoundedItemAmountText(paymentAmount);
  const bool isEnough = isExistStock || UserItemManager::GetAmount(paymentItemId, true) >= paymentAmount;
  _txtPaymentAmount->color = isEnough ? ConstUIColor::STRING_WHITE : ConstUIColor::SHOP_NOT_ENOUGH;
  _txtPaymentAmount->outlineWidth = isEnough ? 0 : 5;  // red alone is lost on the button
}
void GoodsIcon::SetLimitText(int remainCount, int paymentMaxCount) {
  _txtBuyAmount->text = Format("{0}<color=#6e647dbf>/{1}</color>", remainCount, paymentMaxCount);
}
void GoodsIcon::SetSaleView(int saleValue) {
  _txtSaleValue->text = saleValue < 1 ? "" : std::to_string(saleValue);
  _saleRoot->SetActive(saleValue >= 1);
}
void GoodsIcon::SetSaleView(bool isExistStock, int saleValue) {
  if (isExistStock) _txtSaleValue->text = std::to_string(saleValue);
  _saleRoot->SetActive(isExistStock && saleValue > 0);
}
void GoodsIcon::SetPayButtonEvent(std::function<void()> onSelectPayButton) {
  _btnPay->OnlyOnClick(this, [action = std::move(onSelectPayButton)] {
    if (action) action();
  });
}
