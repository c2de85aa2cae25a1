#include "Screens/Home/Notice/HomeEntryNotices.h"

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Home/Notice/ContentReleases.h"
#include "Screens/Home/Notice/PlayerLevelUpWindow.h"
#include "Screens/Home/Notice/TimeSaleNotice.h"
#include "Screens/Home/Topic/TopicWindow.h"
#include "Screens/News/NewsWindow.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/UserData/OpenDay.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

static constexpr float PAUSE_AFTER_NEWS = 1 / 30.f;

Task<> HomeEntryNotices::ShowNewsOnceADay() {
  if (!UserData::Inst().IsNewsBadgeActive || OpenDay::IsToday(NEWS_DAY_KEY)) co_return;
  if (!co_await ShowWindow<NewsWindow>().With(token())) co_return;
  OpenDay::SetToday(NEWS_DAY_KEY);
  co_await Seconds(PAUSE_AFTER_NEWS, token());
}

Task<bool> HomeEntryNotices::ShowAll(APIResult reply) {
  if (co_await NarrowAndOpenTopic(reply)) co_return true;
  co_await NotifyNews(reply);
  if (const int eventId = DueLoginBonusEventId(reply)) {
    co_await OpenLoginBonus(eventId);
    co_return true;
  }
  co_await NotifyContentRelease(reply);
  co_return false;
}

// ---------------------------------------------------------------- topics
std::vector<MstTopic> HomeEntryNotices::UnreadTopics(const APIResult& reply) {
  const auto readIds = reply.GetArrayValue<int>("UserReadTopic");
  std::vector<MstTopic> topics;
  for (auto& topic : Table<MstTopic>(reply["MstTopic"]))
    if (!std::ranges::count(readIds, topic.topic_id)) topics.push_back(topic);
  SortBy(topics, Descending{&MstTopic::priority});
  return topics;
}
Task<bool> HomeEntryNotices::NarrowAndOpenTopic(APIResult reply) {
  auto topics = UnreadTopics(reply);
  if (topics.empty()) co_return false;
  co_return co_await TopicWindow::Create(std::move(topics)).With(token());
}

// ---------------------------------------------------------------- level, offers, items
Task<> HomeEntryNotices::NotifyNews(APIResult reply) {
  co_await NotifyLevelUp();
  auto packs = TimeSaleNotice::PacksOf(reply);
  SortBy(packs, Descending{&MstGiftPack::priority});
  co_await UnlessDropped(TimeSaleNotice::Show(std::move(packs), token()), token());
  if (reply.ContainsKey("HasCloseExpirationItem")) co_await NotifyExpiringItems();
}
Task<> HomeEntryNotices::NotifyLevelUp() {
  if (!PlayerLevelUpWindow::IsInSceneParam()) co_return;
  BackKeyAcceptor::SetEnabled(false);
  Finally enable([] { BackKeyAcceptor::SetEnabled(true); });
  Common::Inst()->GlobalMenu()->UpdateView();
  co_await PlayerLevelUpWindow::ShowFromSceneParam(token());
}
Task<> HomeEntryNotices::NotifyExpiringItems() {
  const auto key = Format(ITEM_CHECK_KEY, UserData::Inst().USER_STATUS->user_id);
  const DateTime today = ServerTimeKeeper::Inst().Today();
  if (Prefs::Load<DateTime>(key).Date() == today) co_return;
  Prefs::Save(key, today);
  co_await Tell("アイテム確認", "24時間以内に破棄されるアイテムが存在しています").With(token());
}

// ---------------------------------------------------------------- login bonus and released contents
int HomeEntryNotices::DueLoginBonusEventId(const APIResult& reply) {
  for (auto* key : {"LoginBonusLimited", "BeginnerLoginBonus"})
    if (reply[key]["status"].Or(0) == EventTopConst::EVENT_STATUS_REWARD_FIRST_TIME_THAT_DAY)
      return reply[key]["event_id"].Or(0);
  return 0;
}
Task<> HomeEntryNotices::OpenLoginBonus(int eventId) {
  return ScreenFlows::Open(ScreenName::EventTop, {{EventTopConst::SceneParamKey, eventId}});
}
Task<> HomeEntryNotices::NotifyContentRelease(APIResult reply) {
  auto hub = Common::Inst();
  co_await hub->OpenUnlockStagingContent(hub->GlobalMenu()->DictionaryContentReleaseLockImageSet)
      .With(token());
  co_await ContentReleases::Report(reply, token());
  co_await UnlessDropped(ContentReleases::OpenContentReleaseAndTutorial(token()), token());
}
