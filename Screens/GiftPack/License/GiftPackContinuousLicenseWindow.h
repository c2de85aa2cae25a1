// Asks before a continuous pass is bought.
#pragma once
#include "Screens/GiftPack/License/GiftPackLicenseContinuous.h"
#include "Scripts/Common/Window/VantorWindow.h"

class GiftPackCurrencyPanel;
class MstGiftPack;

class GiftPackContinuousLicenseWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Effects = std::vector<GiftPackLicenseContinuous::Effect>;
  void Init(const MstGiftPack& pass, const Effects& effects, int days, Engine::Action<> onPurchase);

 private:
  Engine::Ptr<Engine::Label> _textHeading, _textDetail;
  Engine::Ptr<GiftPackCurrencyPanel> _currencyPanel;
  Engine::Ptr<Engine::Button> _buttonPurchase;
};
