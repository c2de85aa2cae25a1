// What the player has before and after something.
#pragma once
#include "Scripts/Common/UI/CurrencyView.h"

class CurrencyFluctuationView : public Engine::Component, public Engine::BuiltHandler {
 public:
  HAS_FIELDS
  Engine::Ptr<CurrencyView> Before() const { return _before; }
  Engine::Ptr<CurrencyView> After() const { return _after; }
  void Output(int64_t before, int64_t after);  // a shortage is coloured
  void Output(std::string before, std::string after);
  void SetCaption(std::string text) { _caption->text = std::move(text); }
  void SetActive(bool isActive) { object()->SetActive(isActive); }
  void SetImage(Engine::Picture sprite) { _before->SetResourceIcon(std::move(sprite)); }
  void SetAfterImage(Engine::Picture sprite);
  void SetItemIcon(int itemId) { _before->SetItemIcon(itemId); }

 protected:
  void OnBuilt() override {
    _after->ResourceIconObj()->SetActive(false);  // one picture serves both
    _after->AmountText()->align = Engine::Align::CENTRE;
  }

 private:
  Engine::Ptr<Engine::Label> _caption;
  Engine::Ptr<CurrencyView> _before, _after;
  Engine::Color _reducedCurrencyColor{240, 110, 110};
};
