// The row of one offer in an event's exchange.
#pragma once
#include "Screens/EventTop/Exchange/EventOffer.h"

class GiftIcon;

class EventExchangeContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const EventOffer& offer, Engine::Action<> onExchange);

 private:
  Engine::Ptr<GiftIcon> _giftIconFrom, _giftIconTo;
  Engine::Ptr<Engine::SceneObject> _rootLeft;
  Engine::Ptr<Engine::Label> _textName, _textAmount, _textAmountMax, _textLocked;
  Engine::Ptr<Engine::Button> _buttonExchange;
};
