#include "Screens/Market/MarketFallRiseButton.h"

#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(MarketFallRiseButton)
FIELDS_IN(MarketFallRiseButton, Component, _buttonFall, _buttonRise, _buttonBulkFall, _buttonBulkRise,
          _textExchangeCount)

MarketFallRiseButton::Range MarketFallRiseButton::CountRange(int64_t limitNum, int64_t boughtCount,
                                                             int64_t ownedAmount, int64_t paymentAmount) {
  const int64_t affordable = paymentAmount > 0 ? ownedAmount / paymentAmount : 0;
  return {affordable > 0 ? 1 : 0, limitNum < 0 ? affordable : std::min(affordable, limitNum - boughtCount)};
}

void MarketFallRiseButton::Init(int64_t limitNum, int64_t boughtCount, int paymentItemId,
                                int64_t paymentAmount) {
  _paymentItemOwnAmount = UserItemManager::GetAmount(paymentItemId, true);
  _paymentItemAmount = paymentAmount;
  _range = CountRange(limitNum, boughtCount, _paymentItemOwnAmount, paymentAmount);
  SetupButtonFallRise();
  SetCount(_range.min);
}

void MarketFallRiseButton::SetupButtonFallRise() {
  _buttonFall->OnlyOnClick(this, [this] { SetCount(Count() - 1); });
  _buttonRise->OnlyOnClick(this, [this] { SetCount(Count() + 1); });
  _buttonBulkFall->OnlyOnClick(this, [this] { SetCount(_range.min); });
  _buttonBulkRise->OnlyOnClick(this, [this] { SetCount(_range.max); });
}

void MarketFallRiseButton::SetCount(int64_t count) {
  _currentExchangeCount.Set(std::max(_range.min, std::min(count, _range.max)));
  UpdateUI();
}

void MarketFallRiseButton::UpdateUI() {
  _textExchangeCount->text = Format("{0:#,0}", Count());
  _buttonRise->interactable = _buttonBulkRise->interactable = CanCountUp();
  _buttonFall->interactable = _buttonBulkFall->interactable = CanCountDown();
}
