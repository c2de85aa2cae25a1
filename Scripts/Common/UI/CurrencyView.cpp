#include "Scripts/Common/UI/CurrencyView.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(CurrencyView)
FIELDS_IN(CurrencyView, Component, _resourceIcon, _amountText, _offSetObj, _viewButton, _plusButton,
          _grayOutPlusButton, _enoughOffset, _notEnoughOffset)

void CurrencyView::SetAmountText(int64_t amount) {
  SetAmountText(VantorTextFormat::ToRoundedItemAmountText(amount));
}

void CurrencyView::SetResourceIcon(Picture sprite, Color color) {
  ImageAttach::Clear(_resourceIcon, ImageAttach::Hide::COLOR);  // a load under way comes too late
  _resourceIcon->color = sprite ? color : Color{0, 0, 0, 0};
  _resourceIcon->sprite = std::move(sprite);
}

void CurrencyView::SetItemIcon(int itemId) {
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_resourceIcon, itemId);
}

void CurrencyView::SetAction(const Ptr<Button>& button, Action onClick) {
  button->clicked.Clear();
  if (onClick) button->clicked.Add(this, std::move(onClick));
}

void CurrencyView::SetPlusButton(Action onClick) {
  _plusButton->object()->parent()->SetActive(bool(onClick));
  if (_offSetObj) _offSetObj->SetActive(!onClick);
  SetAction(_plusButton, std::move(onClick));
}

void CurrencyView::SetGrayOutPlusButton(bool isGrayout, Action onClick) {
  if (!_grayOutPlusButton) return;
  _grayOutPlusButton->object()->SetActive(isGrayout);
  SetAction(_grayOutPlusButton, std::move(onClick));
}

void CurrencyView::SetViewEvent(Action onClick) { SetAction(_viewButton, std::move(onClick)); }
