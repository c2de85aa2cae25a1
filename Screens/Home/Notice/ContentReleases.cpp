/*
 * Collects newly unlocked contents from server replies and later presents them one by one on the
 * home screen. Report puts them into the pools on Common and tells the server;
 * OpenContentReleaseAndTutorial empties those pools, so the two may run at quite different times.
 * Present decides for each content between window, story and tutorial, and its answer tells the
 * loop whether to go on.
 */
#include "Screens/Home/Notice/ContentReleases.h"

#include "Engine/Core/PerPlayer.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Home/HomeSceneManager.h"
#include "Screens/Home/Notice/ContentReleaseOpenWindow.h"
#include "Screens/Tutorial/ContentTutorialAdvObjectReferenceProvider.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

namespace {
// The pools only point at their records.
PerPlayer<std::map<int, MstContentRelease>> releases;
PerPlayer<std::map<int, MstContentTutorial>> tutorials;

// Holds copies, so it stays valid after its entries have left the pools.
struct Release {
  MstContentRelease content;
  std::optional<MstContentTutorial> tutorial;
};

template <class Record>
void AddToPool(Map<int, const Record*>& pool, std::map<int, Record>& records, const Value& map) {
  // An announcement may lack one of its two parts, such as the tutorial; an empty part is not
  // pooled.
  if (map.AsMap().empty()) return;
  Record record;
  Fill(record, map);
  // While a content is pooled, a second announcement of it is ignored and the record under the
  // pool's pointer stays unchanged. Adding other records to a std::map does not move this one.
  if (!pool.Contains(record.content_id)) pool.Set(record.content_id, &(records[record.content_id] = record));
}
std::optional<Release> TakeFirstFromPool() {
  auto hub = Common::Inst();
  const auto pooled = hub->PooledMstContentRelease.Values();
  if (pooled.empty()) return {};
  // The lowest sort_order goes first: of 30, 10 and 20 it takes 10.
  Release first{*std::ranges::min(pooled, {}, &MstContentRelease::sort_order), {}};
  const int contentId = first.content.content_id;
  if (auto* tutorial = hub->PooledMstContentTutorial.Get(contentId)) first.tutorial = *tutorial;
  // Both entries go before anything is shown, so a presentation that is broken off does not come
  // again from the pool.
  hub->PooledMstContentRelease.Remove(contentId);
  hub->PooledMstContentTutorial.Remove(contentId);
  return first;
}

Task<> PlayContentReleaseAdv(int contentId, Token token) {
  const auto reply =
      co_await Server::Ask("Tutorial", "getContentReleaseAdv", {{"content_id", contentId}}, token);
  // A reply without a script plays nothing.
  if (auto script = reply.GetValue("script", ""); !script.empty())
    co_await ContentReleases::PlayStory(script, contentId).With(token);
}
// Whether the next one may follow.
Task<bool> Present(Release release, Token token) {
  const int contentId = release.content.content_id;
  const bool hasWindow = ContentReleases::IsOpenContentReleaseWindow(contentId);
  // The window is left out just for the end of the first tutorial, and even that content gets it
  // when it has no tutorial.
  if (hasWindow || !release.tutorial)
    co_await ShowWindow<ContentReleaseOpenWindow>(release.content).With(token);
  if (!release.tutorial) co_return true;
  if (!hasWindow || release.tutorial->adv_id > 0) {
    co_await UnlessDropped(PlayContentReleaseAdv(contentId, token), token);
    // The story may have led to another screen, and then the remaining contents have to wait.
    co_return HomeSceneManager::IsTopScreen();
  }
  const Completion<> closed(nullptr);
  Common::Inst()->OpenContentTutorialWindow(*release.tutorial, [closed] { closed.Set(); });
  if (!release.tutorial->scene_name.empty()) co_return false;  // it leads there instead of coming back
  // Waits for the tutorial window to report its closing, so the next content does not open over
  // it.
  co_await closed.With(token);
  co_return true;
}
}  // namespace

Task<> ContentReleases::Report(APIResult reply, Token token) {
  auto hub = Common::Inst();
  const auto announced = reply.GetNestResultList("NotifyContentRelease");
  if (announced.empty()) co_return;
  for (auto& entry : announced) {
    AddToPool(hub->PooledMstContentRelease, *releases, entry["content_release"]);
    AddToPool(hub->PooledMstContentTutorial, *tutorials, entry["content_tutorial"]);
  }
  // Lists all pooled contents, including those of earlier replies that are still waiting. Each id
  // ends with a comma: 3 and 7 give "3,7,".
  const std::string idList = Join(",", hub->PooledMstContentRelease.Keys()) + ",";
  // When the report is dropped, the player is told all the same.
  co_await UnlessDropped(Server::Change("Home", "updateContentProgress", {{"idList", idList}}), token);
}

Task<> ContentReleases::OpenContentReleaseAndTutorial(Token token) {
  auto hub = Common::Inst();
  if (hub->PooledMstContentRelease.empty()) co_return;
  hub->ClearMissionInfo.CanDisplay = false;
  // Clear mission toasts wait on this flag. It is set again however the task ends, be it by the
  // break below or by cancellation.
  Finally allowToasts([hub] {
    if (hub) hub->ClearMissionInfo.CanDisplay = true;
  });
  auto isQuiet = [hub] {
    return hub->WindowManager->GetOpenWindowCount() == 0 && HomeSceneManager::IsTopScreen();
  };
  while (!hub->PooledMstContentRelease.empty()) {
    // Checked before each content, as the one before may have left windows open or another screen
    // in front.
    co_await Until(isQuiet, token);
    hub->Fade->SetTouchGuardArea(false, FadeController::FLAG_TOUCH_GUARD_SELF);
    auto release = TakeFirstFromPool();
    // After a break the rest stays pooled for the next call.
    if (!release || !co_await Present(*release, token)) break;
  }
}

bool ContentReleases::IsOpenContentReleaseWindow(int contentId) {
  return contentId != int(AppConstData::ContentRelease::ContentID::CONTENT_ID_END_OF_FIRST_TUTORIAL);
}
// The script is taken by value so that it lives as long as the task. Without a provider for the
// content, the story plays with no object references.
Task<> ContentReleases::PlayStory(std::string script, int contentId) {
  auto references = ContentTutorialAdvObjectReferenceProvider::Provide(contentId);
  co_await Common::Inst()->AdvManager->PlayTutorialAdvOverlay(
      script, false, {}, {}, references ? references->GetReference(contentId) : nullptr);
}
