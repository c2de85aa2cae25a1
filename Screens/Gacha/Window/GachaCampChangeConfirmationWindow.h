// Asks before a label's gacha is opened for a price, and warns when it would open by itself tomorrow.
#pragma once
#include "Screens/Gacha/GachaPayment.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyFluctuationView;

class GachaCampChangeConfirmationWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int selectedCampIndex, GachaPayment payment, Engine::Action<> onChangeCamp);

 private:
  Engine::Ptr<Engine::Label> _textCostAndCamp, _textCaution;
  Engine::Ptr<CurrencyFluctuationView> _currencyFluctuationView;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonNo;
};
