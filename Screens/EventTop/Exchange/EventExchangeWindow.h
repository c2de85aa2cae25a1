// Lets the player choose how often he takes an offer of an event's exchange.
#pragma once
#include "Screens/EventTop/Exchange/EventOffer.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;
class GiftIcon;

class EventExchangeWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // Each kind of event opens it under a name of its own. It closes before `onExchange` gets the count.
  void Init(const EventOffer& offer, Engine::Action<int> onExchange);

 private:
  void Choose(int count);

  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::Label> _textGoodsName, _textGoodsAmount, _textExchangeNum, _textExchangeLimit,
      _textExchangeCount;
  Engine::Ptr<Engine::Button> _buttonItemUp, _buttonItemUpMax, _buttonItemDown, _buttonItemDownMin,
      _btnExchange, _btnClose;
  Engine::Ptr<Engine::SceneObject> _maskBtnExchange;
  Engine::Ptr<CurrencyFluctuationView> _costItemView;
  EventExchangeCount _choice;
};
