// Asks before the premium track of the chronicle's pass is bought. Who cannot pay is offered no purchase.
#pragma once
#include "Screens/GiftPack/Reward/GiftPackRewardPremiumWindow.h"

class EventScenarioGiftPackRewardPremiumWindow : public GiftPackRewardPremiumWindow {
 public:
  void Init(const MstGiftPack& pass, bool canPurchase, Engine::Action<> onPurchase);

 protected:
  std::vector<GiftData> PremiumGifts(const MstGiftPack& pass, bool isReachedOnly) const override;
};
