/*
 * Chooses which event group the page opens on; the base does the rest.
 */
#include "Screens/GiftPack/Page/GiftPackEventManager.h"

#include "Scripts/Common/MasterData/MstGiftPack.h"

using namespace Engine;

COMPONENT(GiftPackEventManager)

void GiftPackEventManager::Preselect(int category) {
  _defaultCategory = category;
  // Init prefers the group shown last, so that must be forgotten for the asked category to count.
  _shownTab.reset();
}

const GiftPackBanner::GiftPackBannerData& GiftPackEventManager::FirstOf(const Groups& groups) const {
  // Needs at least one group, since the fallback dereferences max_element.
  const auto asked = std::ranges::find(groups, _defaultCategory,
                                       [](auto& group) { return group.MstGiftPackTab.relation_category; });
  return asked != groups.end() ? *asked : *std::ranges::max_element(groups, {}, [](auto& group) {
    return group.MstGiftPackTab.priority;
  });
}
