/*
 * Turns a server reply into a rolling carousel of the banners that the player may open. SetResult
 * filters and sorts the reply and notes in _isUpdate whether anything changed; SetupBannerUI then
 * waits until the object is shown, loads the pictures and replaces the old carousel. A press on an
 * item goes through TransitionScene, which checks the period and the content lock again before it
 * follows the link.
 */
#include "Screens/Home/Banner/HomeBannerManager.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Home/Banner/HomeBannerItem.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/SceneTemplates/TransitionSceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/PagerSpaceListView.h"
#include "Scripts/Common/UI/ScrollBannerUI.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserEvent.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;
using Kind = MstHomeBanner::Banner::ContentID;

FIELDS_IN(HomeBannerManager, Component, _bannerSpace, _scrollBannerUITemplate, _itemTemplate, _pagerView)

namespace {
constexpr int ITEM_SLOTS = 7;

// An event without a user status, or with a closed one, is not open. A DungeonScenario event also
// needs its content unlocked; an event absent from the master list is judged by its status alone.
bool IsEventOpen(int eventId) {
  auto status = UserData::Inst().USER_EVENT_STATUS_LIST.Find(eventId);
  if (!status || status->IsStatsClose()) return false;
  auto* event = MasterData::Inst().MASTER_EVENT_TOP_LIST.Find(eventId);
  const bool isChronicle = event && event->event_type == int(EventTopConst::EventType::DungeonScenario);
  return !isChronicle || ContentLock::IsOpen(CONTENT_ID_EVENT_SCENARIO);
}
int ContentOf(ScreenName screen) {
  if (screen == ScreenName::Gacha) return CONTENT_ID_GACHA;
  if (screen == ScreenName::Dungeon_EventTop) return CONTENT_ID_DUNGEON_EVENT_TOP;
  return screen == ScreenName::Legion ? CONTENT_ID_LEGION : ContentLock::NONE;
}
void ReloadHome() {
  Common::Inst()->SceneChanger->ChangeSceneFromLocal("Main", FadeController::SceneFadeTime, true, true);
}

// The list may have been kept since before a banner closed, so the period is tested at the press.
// A kind without a screen does nothing, and the sound plays only when the link is followed.
void TransitionScene(const MstHomeBanner& banner) {
  if (!ServerTimeKeeper::Inst().IsCheckOpen(banner.open, banner.close))
    return Tell("イベントは終了しました").Then(ReloadHome);
  const auto target = banner.SceneNameId();
  if (!target || !ContentLock::Admit(ContentOf(*target))) return;
  TransitionSceneChanger::FollowLink(ScreenNameToPathConverter::ConvertEnumToSceneName(*target),
                                     TransitionSceneChanger::CreateSceneParameters(banner.scene_param));
  SoundManager::Inst()->PlayButtonSE();
}
}  // namespace

// Gacha, Shop, Legion and unknown kinds pass unchecked here; for Gacha and Legion the lock is
// tested at the press.
bool HomeBannerManager::IsOffered(const MstHomeBanner& banner) {
  const Kind kind = banner.ContentID();
  if (kind == Kind::EventTop || kind == Kind::Campaign) return IsEventOpen(banner.event_id);
  return kind != Kind::Dungeon || ContentLock::IsOpen(CONTENT_ID_DUNGEON_EVENT_TOP);
}
bool HomeBannerManager::AreSame(const Banners& before, const Banners& now) {
  return std::ranges::is_permutation(before, now, [](const MstHomeBanner& a, const MstHomeBanner& b) {
    return a.banner_id == b.banner_id && a.version == b.version;
  });
}
void HomeBannerManager::SetResult(const APIResult& reply) {
  Banners banners;
  for (auto& banner : reply[MST_DATA_KEY].Rows<MstHomeBanner>())
    if (IsOffered(banner)) banners.push_back(banner);
  SortBy(banners, Descending{&MstHomeBanner::priority});
  // The flag is only ever added to here, so a second, identical reply does not wipe out a change
  // that has not been built yet.
  _isUpdate |= !AreSame(_mstHomeBanner, banners);
  _mstHomeBanner = std::move(banners);
}

Task<> HomeBannerManager::SetupBannerUI() {
  const Token latest = _setup.Renew(token());
  co_await Until([this] { return object()->activeInTree(); }, latest);
  // Tested after the wait, so a reply that arrived while the object was hidden still counts.
  if (!_isUpdate) co_return;
  if (_scrollBannerUI) _scrollBannerUI->SetEnabled(false);
  auto pictures = co_await LoadBannerImages(_mstHomeBanner, latest);
  // The old carousel stays, disabled, until all the new pictures are there. An empty list leaves
  // neither carousel nor pages.
  if (_scrollBannerUI) _scrollBannerUI->object()->Destroy();
  _pagerView->Clear();
  if (!IsEmpty()) InitBannerUI(_mstHomeBanner, std::move(pictures));
  // Cleared only at the end: a call that is cut off while loading leaves the flag set, and the
  // next one builds.
  _isUpdate = false;
}
Task<std::vector<Picture>> HomeBannerManager::LoadBannerImages(Banners banners, Token latest) {
  std::vector<Picture> pictures;
  // One after another and in the list's order, because InitBannerUI finds the picture of a banner
  // by its index.
  for (auto& banner : banners)
    pictures.push_back(co_await TryLoadSprite(banner.image_name, token()).With(latest));
  co_return pictures;
}
void HomeBannerManager::InitBannerUI(Banners banners, std::vector<Picture> pictures) {
  _pagerView->Init(int(banners.size()));
  _scrollBannerUI = _scrollBannerUITemplate->Clone(_bannerSpace->object())->Get<ScrollBannerUI>();
  _scrollBannerUI->object()->SetActive(true);
  _scrollBannerUI->Init(_itemTemplate->object(), _bannerSpace->RectSize(), ITEM_SLOTS);
  _scrollBannerUI->OnShowItemPager.Add(this, [this](int index) { _pagerView->SetPagerItem(index); });
  _scrollBannerUI->Show<HomeBannerItem>(
      std::move(banners), [this, pictures](HomeBannerItem& item, const MstHomeBanner& banner, int index) {
        item.UpdateUI(banner, pictures[size_t(index)]);
        item.Button()->OnlyOnClick(this, [banner] { TransitionScene(banner); });
      });
}
