/*
 * Adapts the shared premium dialog to the chronicle's pass. Init hides the purchase button from
 * those who cannot pay, and PremiumGifts supplies the list of gifts from the first premium track.
 */
#include "Screens/EventScenario/Pass/EventScenarioGiftPackRewardPremiumWindow.h"

#include "Screens/EventScenario/Pass/ChroniclePass.h"

using namespace Engine;

COMPONENT(EventScenarioGiftPackRewardPremiumWindow)

void EventScenarioGiftPackRewardPremiumWindow::Init(const MstGiftPack& pass, bool canPurchase,
                                                    Action<> onPurchase) {
  GiftPackRewardPremiumWindow::Init(pass, canPurchase, onPurchase);
  // Set after the base Init, so that this choice is the one that stands.
  buttonPurchase->object()->SetActive(canPurchase);
}
std::vector<GiftData> EventScenarioGiftPackRewardPremiumWindow::PremiumGifts(const MstGiftPack& pass,
                                                                             bool isReachedOnly) const {
  using namespace ChroniclePass;
  auto gifts = Merged(GiftsOf(pass, &Level::premiumGift, isReachedOnly));
  // Selection boxes are left out of the list shown; the other gifts keep their order.
  std::erase_if(gifts, [](auto& gift) { return gift.Type == GiftData::GiftType::TYPE_SELECT_BOX; });
  return gifts;
}
