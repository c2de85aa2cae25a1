// One prize on the board of the roulette, with a frame that lights up.
#pragma once
#include "Engine/Engine.h"

class ItemIcon;
struct MstGiftPackDailyPaymentBonusLot;

class GiftPackDailyPaymentBonusItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstGiftPackDailyPaymentBonusLot& mstBonusLot);
  void SetGrayScale(bool setGray);
  void SetHighlight(bool setActive);
  void PlayLightingOnce();

 private:
  Engine::Tween Light(float seconds);

  Engine::Ptr<Engine::CanvasGroup> imgSelectFrame;
  Engine::Ptr<ItemIcon> itemIcon;
  Engine::Ptr<Engine::Image> imgFeature;

  Engine::Tween _light;
};
