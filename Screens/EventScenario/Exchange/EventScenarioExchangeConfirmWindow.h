// Lets the player choose, with a slider, how often he takes a line of the chronicle's shop.
#pragma once
#include "Scripts/Common/MasterData/MstEventScenario.h"
#include "Scripts/Common/Window/VantorWindow.h"

// Declares the window that turns a shop line and an upper limit into a chosen count. The caller
// works out the limit with MostExchanges first, passes it to Init and gets the count through
// onExchange.
class GiftIcon;

class EventScenarioExchangeConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int INIT_EXCHANGE_AMOUNT = 1;
  static int MostExchanges(int64_t owned, int64_t price, int remaining);
  static void ShowTrade(const MstEventScenarioExchange& line, Engine::Ptr<GiftIcon> price,
                        Engine::Ptr<GiftIcon> reward);
  // Expects maxExchangeNum to be at least 1, since the slider starts at INIT_EXCHANGE_AMOUNT.
  void Init(const MstEventScenarioExchange& line, int maxExchangeNum, Engine::Action<int> onExchange);

 private:
  int UseCount() const;
  void SetExchangeAmount();

  Engine::Ptr<GiftIcon> _iconPrice, _iconReward;
  Engine::Ptr<Engine::Label> _textCount, _textAmountBefore, _textAmountAfter;
  Engine::Ptr<Engine::Slider> _slider;
  Engine::Ptr<Engine::Button> _buttonUp, _buttonDown, _buttonExchange;

  // _exchangeNum is the price of a single exchange in items, not the number of exchanges.
  int64_t _exchangeNum = 0, _hasItemAmount = 0;
  int _maxExchangeNum = INIT_EXCHANGE_AMOUNT;
};
