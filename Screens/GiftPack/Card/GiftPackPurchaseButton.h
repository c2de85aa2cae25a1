// A button that shows the price of a pack.
#pragma once
#include "Engine/Engine.h"

class GiftPackCurrencyPanel;
class MstGiftPack;

class GiftPackPurchaseButton : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> Btn() const { return _button; }
  void SetPrice(const MstGiftPack& pack);

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<GiftPackCurrencyPanel> _price;
};
