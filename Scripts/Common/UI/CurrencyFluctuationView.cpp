#include "Scripts/Common/UI/CurrencyFluctuationView.h"

using namespace Engine;

COMPONENT(CurrencyFluctuationView)
FIELDS_IN(CurrencyFluctuationView, Component, _caption, _before, _after, _reducedCurrencyColor)

void CurrencyFluctuationView::Output(int64_t before, int64_t after) {
  _before->SetAmountText(before);
  _after->SetAmountText(after);
  _after->SetEnough(true);
  if (after < 0) _after->SetAmountTextColor(_reducedCurrencyColor);
}

void CurrencyFluctuationView::Output(std::string before, std::string after) {
  _before->SetAmountText(std::move(before));
  _after->SetAmountText(std::move(after));
}

void CurrencyFluctuationView::SetAfterImage(Picture sprite) {
  _after->ResourceIconObj()->SetActive(true);
  _after->SetResourceIcon(std::move(sprite));
  _after->AmountText()->align = Align::RIGHT;  // as in the view before it
  _after->Get<Flow>()->padding = _before->Get<Flow>()->padding;
}
