/*
 * Keeps one banner per group id, so that a single id is enough to move the marker. Clear the strip
 * with CleanBanner before filling it again, or the old banners would stay among the new.
 */
#include "Screens/GiftPack/Page/GiftPackBannerTabList.h"

#include "Screens/GiftPack/Page/GiftPackBanner.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(GiftPackBannerTabList)
FIELDS_IN(GiftPackBannerTabList, Component, _bannerTemplate)

void GiftPackBannerTabList::CleanBanner() {
  for (auto& [groupId, banner] : _banners) banner->object()->Destroy();
  _banners.clear();
}

void GiftPackBannerTabList::CreateBanner(const MstGiftPackTab& tab, Action<> onSelect) {
  _banners.Add(tab.group_id, CopyView(_bannerTemplate))->Show(tab, onSelect).Forget();
}

void GiftPackBannerTabList::SetSelectMarker(int groupId) {
  for (auto& [id, banner] : _banners) banner->SetSelectMarker(id == groupId);
}
