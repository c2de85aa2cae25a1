// Asks how many dice to buy for gems.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;

class SugorokuBuyDiceWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // How many; 0 when the player buys none.
  static Engine::Task<int> Create(int64_t gem, int price, int currentDice, int buyDiceMax,
                                  Engine::Token flow);
  void Init(int64_t gem, int price, int currentDice, int buyDiceMax);

 private:
  void OnChangeBuyItemCount(int count);

  Engine::Ptr<Engine::Label> _textCurrentAmount, _textBuyCountText;
  Engine::Ptr<Engine::Button> _buttonBuy, _buttonBuyAmountMin, _buttonBuyAmountMinus, _buttonBuyAmountPlus,
      _buttonBuyAmountMax;
  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
  int _buyCount = 1, _buyMaxCount = 1, _price = 0;
  int64_t _gem = 0;
  bool _isBought = false;
};
