// The row of one kind of coin: its price for a jewel, and how many jewels it is to buy.
#pragma once
#include "Screens/EventTop/UnitExchange/EventUnitExchangeSelection.h"

class CurrencyFluctuationView;
class ItemIcon;

class EventUnitExchange_SelectItemCoin : public Engine::Component {
 public:
  HAS_FIELDS
  // `onStep` gets whether it goes up, and whether as far as it can.
  void Init(int coinId, int jewelItemId, Engine::Action<bool, bool> onStep, Engine::Action<> onGetCoin);
  void UpdateUI(const EventUnitExchangeSelection::Coin& coin, bool canCountUp);

 private:
  Engine::Ptr<Engine::Button> _btnItemNumUp, _btnItemNumDown, _btnItemNumUpMax, _btnItemNumDownMin, _coinBtn,
      _btnGetCoin;
  Engine::Ptr<Engine::Image> _coinIcon;
  Engine::Ptr<ItemIcon> _itemIcon;
  Engine::Ptr<Engine::Label> _textSelectItemAmount, _textSelectItemAmountMax, _textRateNum;
  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
};
