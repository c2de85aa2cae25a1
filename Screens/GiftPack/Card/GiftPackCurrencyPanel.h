// The price of a pack with the icon of what pays it.
#pragma once
#include "Engine/Engine.h"

class GiftPackCurrencyPanel : public Engine::Component {
 public:
  HAS_FIELDS
  void SetUI(int paymentType, int64_t price);

 private:
  Engine::Ptr<Engine::Image> _icon;
  Engine::Ptr<Engine::Label> _textPrice;
};
