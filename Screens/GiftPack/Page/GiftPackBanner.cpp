/*
 * Joins tab records and packs into groups, and shows one such group as a clickable banner whose
 * picture is loaded asynchronously.
 */
#include "Screens/GiftPack/Page/GiftPackBanner.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

using namespace Engine;

COMPONENT(GiftPackBanner)
FIELDS_IN(GiftPackBanner, Component, _image, _textName, _selectMarker, _button)

bool GiftPackBanner::GiftPackBannerData::IsShowBanner() const {
  return ServerTimeKeeper::Inst().IsCheckOpen(MstGiftPackTab.open, MstGiftPackTab.close);
}

std::vector<GiftPackBanner::GiftPackBannerData> GiftPackBanner::GroupsOf(
    const Table<MstGiftPackTab>& tabs, const std::vector<MstGiftPack>& packs) {
  Map<int, GiftPackBannerData> groups;
  for (auto& tab : tabs)
    for (auto& pack : packs) {
      if (pack.category != tab.relation_category || pack.pack_id != tab.pack_id) continue;
      // The first record of a group stays its representative. If two records share group 7, the
      // packs matching either end up in one list under the first one's name, banner and dates.
      groups.TryAdd(tab.group_id, {tab});
      groups.At(tab.group_id).MstGiftPackList.push_back(pack);
    }
  return groups.Values();
}

// The tab is taken by value, so the coroutine has its own copy.
Task<> GiftPackBanner::Show(MstGiftPackTab tab, Action<> onSelect) {
  object()->name = Format("Banner{0}", tab.group_id);
  _textName->text = tab.tab_name;
  _button->OnlyOnClick(this, onSelect);
  _image->sprite = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Picture>(tab.banner_path, token());
}
