#include "Screens/Sugoroku/Window/SugorokuBuyDiceWindow.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SugorokuBuyDiceWindow)
FIELDS_IN(SugorokuBuyDiceWindow, VantorWindow, _textCurrentAmount, _textBuyCountText, _buttonBuy,
          _buttonBuyAmountMin, _buttonBuyAmountMinus, _buttonBuyAmountPlus, _buttonBuyAmountMax,
          _currencyFluctuationView)

Task<int> SugorokuBuyDiceWindow::Create(int64_t gem, int price, int currentDice, int buyDiceMax, Token flow) {
  auto window = co_await ShowWindow<SugorokuBuyDiceWindow>(gem, price, currentDice, buyDiceMax).With(flow);
  co_return window && window->_isBought ? window->_buyCount : 0;
}
void SugorokuBuyDiceWindow::Init(int64_t gem, int price, int currentDice, int buyDiceMax) {
  _gem = gem;
  _price = price;
  _buyMaxCount = std::max(buyDiceMax, 1);
  _textCurrentAmount->text = std::to_string(currentDice);
  _currencyFluctuationView->SetItemIcon(AppConstData::Item::ItemId::FREE_GEM);
  OnChangeBuyItemCount(1);

  _buttonBuyAmountMin->OnlyOnClick(this, [this] { OnChangeBuyItemCount(1); });
  _buttonBuyAmountMinus->OnlyOnClick(this, [this] { OnChangeBuyItemCount(_buyCount - 1); });
  _buttonBuyAmountPlus->OnlyOnClick(this, [this] { OnChangeBuyItemCount(_buyCount + 1); });
  _buttonBuyAmountMax->OnlyOnClick(this, [this] { OnChangeBuyItemCount(_buyMaxCount); });
  _buttonBuy->OnlyOnClick(this, [this] {
    _isBought = true;
    Close();
  });
}
void SugorokuBuyDiceWindow::OnChangeBuyItemCount(int count) {
  _buyCount = std::clamp(count, 1, _buyMaxCount);
  _buttonBuyAmountMin->interactable = _buttonBuyAmountMinus->interactable = _buyCount > 1;
  _buttonBuyAmountMax->interactable = _buttonBuyAmountPlus->interactable = _buyCount < _buyMaxCount;
  _textBuyCountText->text = std::to_string(_buyCount);
  _currencyFluctuationView->Output(_gem, _gem - int64_t(_buyCount) * _price);
}
