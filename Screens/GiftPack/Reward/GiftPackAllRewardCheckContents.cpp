#include "Screens/GiftPack/Reward/GiftPackAllRewardCheckContents.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(GiftPackAllRewardCheckContents)
FIELDS_IN(GiftPackAllRewardCheckContents, Component, objRoot)

static constexpr float ICON_SCALE = .7273f;

void GiftPackAllRewardCheckContents::Init(const std::vector<GiftData>& activeGifts,
                                          const std::vector<GiftData>& inReceiveGifts, bool isPremium,
                                          bool isPremiumGift) {
  const bool isOpen = !isPremiumGift || isPremium;
  auto gifts = activeGifts.empty() ? inReceiveGifts : activeGifts;
  std::erase_if(gifts, [](auto& gift) { return gift.Type == GiftData::GiftType::SCENARIO; });
  for (auto& icon : GiftPackGifts::ShowIn(objRoot, gifts, ICON_SCALE)) {
    icon->ShowGrayoutView(!isOpen);
    icon->SetSelectIndicatorActive(isOpen && activeGifts.empty());
  }
}
