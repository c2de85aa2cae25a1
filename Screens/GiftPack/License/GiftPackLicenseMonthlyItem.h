// The card of a monthly pass: what it gives at once and each day, to buy it or to claim today's gift.
#pragma once
#include "Engine/Engine.h"

class GiftPackPurchaseButton;
class MstGiftPack;

class GiftPackLicenseMonthlyItem : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int LICENSE_MONTHLY_ADD_DAY = 30;
  void Init(const MstGiftPack& licenseData, Engine::Action<> onReceive, Engine::Action<> onPurchase);

 private:
  void ShowGifts(const MstGiftPack& pass);

  Engine::Ptr<Engine::Label> _textName, _textStock, _textReceive;
  Engine::Ptr<Engine::SceneObject> _stock, _bonusGifts, _dailyGifts, _totalGifts;
  Engine::Ptr<Engine::Button> _buttonReceive;
  Engine::Ptr<GiftPackPurchaseButton> _buttonPurchase;
};
