// Introduces the guest idol, and offers her trial and the goods of her event.
#pragma once
#include "Screens/EventTop/UnitExchange/BaseEventUnitExchangePage.h"

class EventIdolIntroduction;

class EventUnitExchangeTopPage : public BaseEventUnitExchangePage {
 public:
  HAS_FIELDS
  void UpdateUI() override;

 private:
  void OnSampleUnit();
  void OnShop();

  Engine::Ptr<EventIdolIntroduction> _introduction;
  Engine::Ptr<Engine::Button> _btnSampleUnit, _btnShop;
  Engine::Ptr<Engine::SceneObject> _btnShopMask;
  Engine::Ptr<Engine::Label> _trialState;
};
