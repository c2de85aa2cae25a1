// Base of the two halves of the guest idol's event. They draw from the state that the page keeps.
#pragma once

class EventUnitExchange;

class BaseEventUnitExchangePage : public Engine::Component {
 public:
  void SelfAwake(Engine::Ptr<EventUnitExchange> eventPage) { _eventPage = eventPage; }
  virtual void UpdateUI() = 0;

 protected:
  Engine::Ptr<EventUnitExchange> _eventPage;
};
