// What something costs beside what the player has.
#pragma once
#include "Engine/Engine.h"

class CurrencyCostView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr Engine::Color DEFAULT_COLOR{250, 250, 250, 191}, NOT_ENOUGH_COLOR{255, 180, 190};
  Engine::Ptr<Engine::Element> IconImageRect() const { return _iconImage->element(); }
  void SetCurrencyText(int64_t useCost,
                       int64_t userAmount);  // the owned amount is coloured when it is too small
  void SetIconImage(Engine::Picture sprite);
  void SetIconImage(int itemId);
  void SetDescription(int itemId);  // a tap tells of the item

 private:
  Engine::Ptr<Engine::Label> _useCostText, _userAmountText;
  Engine::Ptr<Engine::Image> _iconImage;
  Engine::Ptr<Engine::Button> _btnCostDescription;
};
