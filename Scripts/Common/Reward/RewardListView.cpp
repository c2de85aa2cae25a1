/*
 * Builds one icon for each gift under the content object and remembers them, so that the next Init
 * can clear them away first.
 */
#include "Scripts/Common/Reward/RewardListView.h"

#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(RewardListView)
FIELDS_IN(RewardListView, Component, _viewContent)

void RewardListView::Init(const std::vector<GiftData>& giftDataList, float iconScale) {
  DestroyGiftIcon();
  for (auto& gift : giftDataList) {
    auto icon = GiftIcon::Create(_viewContent);
    icon->Init(gift, iconScale);
    _giftIconList.push_back(icon);
  }
}

void RewardListView::DestroyGiftIcon() {
  // The member is emptied before the loop, and icons that are already gone are skipped.
  for (auto& icon : std::exchange(_giftIconList, {}))
    if (icon) icon->object()->Destroy();
}
