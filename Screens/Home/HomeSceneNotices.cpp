// What the home screen tells on the way in, one thing after the other.
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Home/ContentReleaseOpenWindow.h"
#include "Screens/Home/ContentReleases.h"
#include "Screens/Home/HomeSceneManager.h"
#include "Screens/Home/PlayerLevelUpWindow.h"
#include "Screens/Home/Topic/TopicWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserEvent.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/EventConst.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;

Task<> HomeSceneManager::FadeInOnce() {
  if (std::exchange(isBGInited, true)) return {};
  return Common::Inst()->Fade->In(.1f, {}, token());
}

// The news once a day, then the story that belongs to this visit.
Task<> HomeSceneManager::PlayFirstVisit() {
  auto hub = Common::Inst();
  const auto today = Format("{0:yyyyMMdd}", ServerTimeKeeper::Inst().Today());
  if (UserData::Inst().IsNewsBadgeActive && hub->SharedPrefs->Get(NEWS_DAY_KEY, "") != today) {
    auto news = co_await hub->WindowManager->OpenAsync<VantorWindow>(LayerName::MAIN, WindowName::NEWS, {},
                                                                     {}, true, token());
    if (news) co_await news->WaitForCloseAsync(token());
    hub->SharedPrefs->Set(NEWS_DAY_KEY, today);
    co_await Seconds(1 / 30., token());
  }
  firstVisitBgObj->SetActive(false);
  SetActiveGlobalMenu();
}

Task<bool> HomeSceneManager::NarrowAndOpenTopic() {
  std::erase_if(mstTopicList, [&](auto& topic) {
    return std::ranges::find(alreadyReadTopicIdList, topic.topic_id) != alreadyReadTopicIdList.end();
  });
  if (mstTopicList.empty()) co_return false;
  co_await FadeInOnce();
  std::ranges::stable_sort(mstTopicList, std::greater(), &MstTopic::priority);
  Completion<bool> closed(this);
  TopicWindow::Create(mstTopicList, [closed](bool isChangedScreen) { closed.Set(isChangedScreen); });
  co_return co_await closed;
}

Task<> HomeSceneManager::NotifyNews() {
  auto hub = Common::Inst();
  if (hub->SceneChanger->GetParam<bool>("isPlayerLevelUp")) {
    BackKeyAcceptor::SetEnabled(false);
    Finally enable([] { BackKeyAcceptor::SetEnabled(true); });
    FadeInOnce().Forget();
    hub->GlobalMenu()->UpdateView();
    Completion<> closed(this);
    if (PlayerLevelUpWindow::CreateFromSceneParam([closed] { closed.Set(); })) co_await closed;
  }

  std::vector<MstGiftPack> packs;
  for (auto& map : apiResult.GetNestResultList("NotifyTimeSaleData")) Fill(packs.emplace_back(), map);
  if (!packs.empty()) {
    std::ranges::stable_sort(packs, std::greater(), &MstGiftPack::priority);
    FadeInOnce().Forget();
    Completion<> finished(this);
    NotifyTimeSale(std::move(packs), [finished] { finished.Set(); });
    co_await finished;
  }

  if (!apiResult.ContainsKey("HasCloseExpirationItem")) co_return;
  const auto key = Format(ITEM_CHECK_KEY, UserData::Inst().USER_STATUS->user_id);
  const DateTime today = ServerTimeKeeper::Inst().Today();
  if (Prefs::Load<DateTime>(key).Date() == today) co_return;
  Prefs::Save(key, today);
  FadeInOnce().Forget();
  Completion<> closed(this);
  MessageWindow::Create("アイテム確認", "24時間以内に破棄されるアイテムが存在しています",
                        [closed] { closed.Set(); });
  co_await closed;
}
void HomeSceneManager::NotifyTimeSale(std::vector<MstGiftPack> packs, Next onFinish) {
  std::vector<std::string> ids;
  for (auto& pack : packs) ids.push_back(std::to_string(pack.gift_pack_id));
  Common::Inst()->NetManager->Load("Home", "updateGiftPackTimeSaleNotify", {{"idList", Join(",", ids)}});
  OpenTimeSaleGiftPack(std::move(packs), 0, std::move(onFinish));
}
// The shop's window stands in the place of its name as long as there is no shop.
void HomeSceneManager::OpenTimeSaleGiftPack(std::vector<MstGiftPack> packs, size_t index, Next onFinish) {
  if (index >= packs.size()) {
    if (onFinish) onFinish();
    return;
  }
  Common::Inst()->WindowManager->Open<VantorWindow>(LayerName::MAIN, WindowName::GIFT_PACK_TIME_SALE_WINDOW,
                                                    {}, [=](Ptr<VantorWindow>) -> Task<> {
                                                      OpenTimeSaleGiftPack(packs, index + 1, onFinish);
                                                      co_return;
                                                    });
}

Task<bool> HomeSceneManager::OpenLoginBonus() {
  auto eventOf = [&](const char* key) {
    UserEventStatus status;
    if (auto& map = apiResult[key]; !map.AsMap().empty()) Fill(status, map);
    return status.status == EventTopConst::EVENT_STATUS_REWARD_FIRST_TIME_THAT_DAY ? status.event_id : 0;
  };
  int eventId = eventOf("LoginBonusLimited");
  if (!eventId) eventId = eventOf("BeginnerLoginBonus");
  if (!eventId) co_return false;
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::EventTop, FadeHandler::TRANTION_TYPE_EXECUTE,
                                                    token());
  if (auto changer = ScreenChanger::Current())
    changer->Execute(ScreenName::EventTop, {{EventTopConst::SceneParamKey, eventId}});
  co_return true;
}
void HomeSceneManager::LoadLoginBonus(const UserEventStatus& status) {
  auto hub = Common::Inst();
  hub->GlobalFooter()->SlideOutUI();
  hub->GlobalMenu()->SlideOutUI();
  canvasGroupHomeScreen->alpha = 0;
  canvasGroupHomeScreen->object()->SetActive(false);
  hub->SceneChanger->SetParam(EventTopConst::SceneParamKey, status.event_id);
  hub->SceneChanger->SetParam(EventTopConst::SceneParamPlaySceneCutinKey, true);
  hub->SceneChanger->ChangeSceneFromLocal("EventTop", .1f, true, true);
}

// ---------------------------------------------------------------- released contents
bool HomeSceneManager::IsOpenContentReleaseWindow(int contentId) {
  return contentId != int(AppConstData::ContentRelease::ContentID::CONTENT_ID_END_OF_FIRST_TUTORIAL);
}
Task<> HomeSceneManager::NotifyContentRelease() {
  if (!apiResult.GetNestResultList("NotifyContentRelease").empty()) FadeInOnce().Forget();
  co_await ContentReleases::Report(apiResult, token());
  if (Common::Inst()->PooledMstContentRelease.empty()) co_return;
  ContentReleases::HoldToasts(true);
  Finally allow([] { ContentReleases::HoldToasts(false); });
  Completion<> finished(this);
  OpenContentReleaseAndTutorial([finished] { finished.Set(); }).Forget();
  co_await finished;
}
Task<> HomeSceneManager::OpenContentReleaseAndTutorial(Next onFinish) {
  auto hub = Common::Inst();
  auto& releases = hub->PooledMstContentRelease;
  if (releases.empty()) {
    onFinish();
    co_return;
  }
  co_await Until([this, hub] { return !hub->WindowManager->GetOpenWindowCount() && IsTopScreen(); }, token());
  hub->Fade->SetTouchGuardArea(false, FadeController::FLAG_TOUCH_GUARD_SELF);
  const MstContentRelease* first = nullptr;
  for (auto& [id, content] : releases)
    if (!first || content->sort_order < first->sort_order) first = content;
  const MstContentRelease content = *first;
  std::optional<MstContentTutorial> tutorial;
  if (auto* found = hub->PooledMstContentTutorial.Find(content.content_id)) tutorial = **found;
  releases.Remove(content.content_id);
  hub->PooledMstContentTutorial.Remove(content.content_id);

  auto me = Ptr(this);
  Next goOn = [me, onFinish] { me ? me->OpenContentReleaseAndTutorial(onFinish).Forget() : onFinish(); };
  Next story = [me, id = content.content_id, onFinish] {
    me ? me->PlayContentReleaseAdv(id, onFinish).Forget() : onFinish();
  };
  if (!tutorial) {
    ContentReleaseOpenWindow::Create(content, goOn);
  } else if (!IsOpenContentReleaseWindow(content.content_id)) {
    story();
  } else if (tutorial->adv_id > 0) {
    ContentReleaseOpenWindow::Create(content, story);
  } else {
    ContentReleaseOpenWindow::Create(
        content, [hub, page = *tutorial, goOn] { hub->OpenContentTutorialWindow(page, goOn); });
  }
}
Task<> HomeSceneManager::PlayContentReleaseAdv(int contentId, Next onFinish) {
  // A dropped request ends the chain; what is left waits for the next visit.
  bool isOver = false;
  Finally end([&] {
    if (!isOver) onFinish();
  });
  TouchGuardScope guard;
  auto reply = co_await Common::Inst()->NetManager->LoadAsync("Tutorial", "getContentReleaseAdv",
                                                              {{"content_id", contentId}}, token());
  guard.Release();
  if (!IsTopScreen()) co_return;
  isOver = true;
  OpenContentReleaseAndTutorial(onFinish).Forget();
}
