/*
 * Builds a banner for each group and shows the packs of the selected one. Init and the banners'
 * clicks both go through OnChangeCategoryTab, which keeps marker, countdown, cards and _shownTab
 * in step.
 */
#include "Screens/GiftPack/Page/GiftPackGroupPage.h"

#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Screens/GiftPack/Page/GiftPackBannerTabList.h"
#include "Scripts/Common/UI/Countdown.h"

using namespace Engine;

FIELDS_IN(GiftPackGroupPage, GiftPackCardPage, bannerList, _countdown)

void GiftPackGroupPage::Init() {
  auto& catalog = _shop->Catalog();
  const Groups groups = GiftPackBanner::GroupsOf(catalog.MstGiftPackTabList, catalog.PacksOf(Menu()));
  bannerList->CleanBanner();
  for (auto& group : groups)
    bannerList->CreateBanner(group.MstGiftPackTab, {this, [this, group] { OnChangeCategoryTab(group); }});
  // Leaving here spares FirstOf an empty list, on which front() would be undefined.
  if (groups.empty()) {
    _countdown->Hide();
    ShowCards({});
    return;
  }
  // On a repeated Init the player's group is looked up among the new ones before FirstOf is asked.
  const auto kept = std::ranges::find_if(
      groups, [this](auto& group) { return _shownTab && group.MstGiftPackTab.IsSame(&*_shownTab); });
  OnChangeCategoryTab(kept != groups.end() ? *kept : FirstOf(groups));
}

void GiftPackGroupPage::OnChangeCategoryTab(const GiftPackBanner::GiftPackBannerData& group) {
  _shownTab = group.MstGiftPackTab;
  bannerList->SetSelectMarker(group.GroupId());
  _countdown->CountTo(group.IsShowBanner() ? group.MstGiftPackTab.close : DateTime(),
                      RenewalNotice({}, ScreenFlows::How::Single));
  ShowCards(group.MstGiftPackList);
}
