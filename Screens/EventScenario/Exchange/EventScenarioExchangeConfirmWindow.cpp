/*
 * Shows one line of the shop and lets the slider set how often it is traded. The slider's value is
 * the sole record of the choice: the texts, the step buttons and the final callback read it
 * through UseCount. Init wires everything and then draws once; the window sends no request itself
 * but hands the count to onExchange.
 */
#include "Screens/EventScenario/Exchange/EventScenarioExchangeConfirmWindow.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Reward/GiftRows.h"
#include "Scripts/Common/UI/SliderSteps.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(EventScenarioExchangeConfirmWindow)
FIELDS_IN(EventScenarioExchangeConfirmWindow, VantorWindow, _iconPrice, _iconReward, _textCount,
          _textAmountBefore, _textAmountAfter, _slider, _buttonUp, _buttonDown, _buttonExchange)

int EventScenarioExchangeConfirmWindow::MostExchanges(int64_t owned, int64_t price, int remaining) {
  // A free line is bounded by what remains, which also avoids dividing by zero. Otherwise the
  // smaller bound wins: 25 owned at a price of 10 with 5 remaining gives 2. Taking the minimum in
  // 64 bits keeps the cast to int in range.
  return price > 0 ? int(std::min<int64_t>(owned / price, remaining)) : remaining;
}
void EventScenarioExchangeConfirmWindow::ShowTrade(const MstEventScenarioExchange& line, Ptr<GiftIcon> price,
                                                   Ptr<GiftIcon> reward) {
  price->Init({GiftData::GiftType::ITEM, line.use_item_id, line.use_item_amount}, IconSize::GOODS);
  reward->Init(GiftOfRow(line), IconSize::GOODS);
}

void EventScenarioExchangeConfirmWindow::Init(const MstEventScenarioExchange& line, int maxExchangeNum,
                                              Action<int> onExchange) {
  _exchangeNum = line.use_item_amount;
  _hasItemAmount = UserItemManager::GetAmount(line.use_item_id, true);
  _maxExchangeNum = maxExchangeNum;
  ShowTrade(line, _iconPrice, _iconReward);
  _textAmountBefore->text = std::to_string(_hasItemAmount);

  // Without a choice the slider stands at its end.
  const bool hasChoice = maxExchangeNum > INIT_EXCHANGE_AMOUNT;
  // With a maximum of 1 a range from 1 to 1 would have no length, so it runs from 0 to 1 and the
  // locked slider stands at 1.
  _slider->SetRange(hasChoice ? INIT_EXCHANGE_AMOUNT : 0, float(maxExchangeNum));
  _slider->SetSilently(INIT_EXCHANGE_AMOUNT);
  _slider->interactable = hasChoice;
  _slider->changed.Add(this, [this](float) { SetExchangeAmount(); });
  StepOnClick(this, _buttonUp, _slider, 1);
  StepOnClick(this, _buttonDown, _slider, -1);
  _buttonExchange->OnlyOnClick(this, [this, onExchange] {
    // A second tap while the window is closing would otherwise trade again.
    if (IsCloseCalled()) return;
    onExchange(UseCount());
    Close();
  });
  // The slider was set silently before its handler was added, so the first texts and button states
  // need this call.
  SetExchangeAmount();
}
int EventScenarioExchangeConfirmWindow::UseCount() const { return int(_slider->value()); }
void EventScenarioExchangeConfirmWindow::SetExchangeAmount() {
  _textCount->text = Format("{0}/{1}", UseCount(), _maxExchangeNum);
  // What is left after the trade: 25 owned, 2 times at 10 each, leaves 5. The product is 64-bit
  // because _exchangeNum is.
  _textAmountAfter->text = std::to_string(_hasItemAmount - UseCount() * _exchangeNum);
  _buttonUp->interactable = UseCount() < _maxExchangeNum;
  _buttonDown->interactable = UseCount() > INIT_EXCHANGE_AMOUNT;
}
