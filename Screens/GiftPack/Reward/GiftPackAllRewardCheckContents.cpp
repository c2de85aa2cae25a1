/*
 * Fills one track's part of the claim-all window: it picks the list to show, leaves out scenarios
 * and marks the icons by whether the track is open.
 */
#include "Screens/GiftPack/Reward/GiftPackAllRewardCheckContents.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(GiftPackAllRewardCheckContents)
FIELDS_IN(GiftPackAllRewardCheckContents, Component, objRoot)

void GiftPackAllRewardCheckContents::Init(const std::vector<GiftData>& activeGifts,
                                          const std::vector<GiftData>& inReceiveGifts, bool isPremium,
                                          bool isPremiumGift) {
  const bool isOpen = !isPremiumGift || isPremium;
  // A copy, since scenarios are erased from it and both lists come in const.
  auto gifts = activeGifts.empty() ? inReceiveGifts : activeGifts;
  std::erase_if(gifts, [](auto& gift) { return gift.Type == GiftData::GiftType::SCENARIO; });
  for (auto& icon : GiftPackGifts::ShowIn(objRoot, gifts, IconSize::GOODS)) {
    icon->ShowGrayoutView(!isOpen);
    // On only for the fallback list, so received gifts look different from claimable ones.
    icon->SetSelectIndicatorActive(isOpen && activeGifts.empty());
  }
}
