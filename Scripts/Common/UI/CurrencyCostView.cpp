#include "Scripts/Common/UI/CurrencyCostView.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(CurrencyCostView)
FIELDS_IN(CurrencyCostView, Component, _useCostText, _userAmountText, _iconImage, _btnCostDescription)

void CurrencyCostView::SetCurrencyText(int64_t useCost, int64_t userAmount) {
  _useCostText->text = VantorTextFormat::ToRoundedItemAmountText(useCost);
  _userAmountText->text = VantorTextFormat::ToRoundedItemAmountText(userAmount);
  _userAmountText->color = userAmount < useCost ? NOT_ENOUGH_COLOR : DEFAULT_COLOR;
}

void CurrencyCostView::SetIconImage(Picture sprite) {
  ImageAttach::Clear(_iconImage, ImageAttach::Hide::COLOR);
  _iconImage->color = sprite ? Color{} : Color{0, 0, 0, 0};
  _iconImage->sprite = std::move(sprite);
}

void CurrencyCostView::SetIconImage(int itemId) {
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_iconImage, itemId);
}

void CurrencyCostView::SetDescription(int itemId) {
  _btnCostDescription->OnlyOnClick(this, [itemId] { GiftDetail::ShowItem(itemId); });
}
