// Asks before the premium track of a reward pass is bought: what comes at once, and what there is in all.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class GiftPackCurrencyPanel;
class MstGiftPack;
struct GiftData;

class GiftPackRewardPremiumWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const MstGiftPack& pass, bool canPurchase, Engine::Action<> onPurchase);

 protected:
  virtual std::vector<GiftData> PremiumGifts(const MstGiftPack& pass, bool isReachedOnly) const;

  Engine::Ptr<Engine::Button> buttonPurchase;

 private:
  Engine::Ptr<Engine::Label> textDescription, textLack;
  Engine::Ptr<Engine::SceneObject> rootPurchaseItem, rootPurchaseBonus, rootPurchaseTotalBonus;
  Engine::Ptr<GiftPackCurrencyPanel> currencyPanel;
};
