#include "Screens/EventTop/EventChronicle/EventChronicleManager.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/EventScenario/ChronicleLinks.h"
#include "Screens/EventScenario/Mission/DungeonScenarioMissionWindow.h"
#include "Screens/EventScenario/Pass/EventScenarioGiftPackRewardWindow.h"
#include "Screens/EventTop/EventChronicle/EventChronicleBossWindow.h"
#include "Screens/EventTop/EventChronicle/EventChronicleResultWinContent.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/EventTopSceneManager.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalPanelTitleView.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/Window/ImageTutorialWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(EventChronicleManager)
FIELDS_IN(EventChronicleManager, EventContentsBase, _content, _objEventFinished, _rootRecommendedReward,
          _imageKeyArt, _buttonMap, _buttonBoss, _buttonStory, _maskStory, _buttonReward, _buttonMission,
          _buttonShop, _badgeMap, _badgeBoss, _badgeStory, _badgeReward, _badgeMission,
          _iconRecommendedReward, _textReleasedEpisode, _textEpisodeMax, _remainingTime)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventTopConst::EventType::DungeonScenario),
                         "EventChronicleManager");

Ptr<EventChronicleManager> EventChronicleManager::Shown() {
  const auto hub = World::current->First<EventTopSceneManager>();
  return hub ? hub->CurrentPage().As<EventChronicleManager>() : nullptr;
}
std::string EventChronicleManager::RemainingTimeText(TimeSpan left) {
  if (left.Days() > 0) return Format("{0}日{1}時間", left.Days(), left.Hours());
  return left > TimeSpan() ? Format("{0}時間{1}分", left.Hours(), left.Minutes()) : "00:00";
}
bool EventChronicleManager::IsDungeonOpen() const {
  return !ServerTimeKeeper::Inst().IsCheckOver(DungeonClose);
}

// ---------------------------------------------------------------- set-up
void EventChronicleManager::OnCreate() {
  _remainingTime->TextFunction = RemainingTimeText;
  _buttonMap->OnlyOnClick(this, [this] { return ChronicleLinks::OpenMap(MstEventChronicle.dungeon_id); });
  _buttonBoss->OnlyOnClick(this, &EventChronicleManager::OpenEventChronicleBossWindow);
  _buttonStory->OnlyOnClick(this, [this] { return ChronicleLinks::OpenStories(EventId()); });
  _buttonReward->OnlyOnClick(this, [this] { ShowWindow<EventScenarioGiftPackRewardWindow>(EventId()); });
  _buttonMission->OnlyOnClick(this, [this] {
    ShowWindow<DungeonScenarioMissionWindow>(_canChallengeMission, ParentData->EventTopScene);
  });
  _buttonShop->OnlyOnClick(
      this, [this] { return ChronicleLinks::OpenShop(MstEventChronicle.jump_gift_pack_category); });
}
void EventChronicleManager::Init() {
  auto& chronicle = DungeonScenarioAPI::Create();
  chronicle.EventID = EventId();
  chronicle.MissionAttentionEventTop = _badgeMission;
  chronicle.RewardAttentionEventTop = _badgeReward;
  chronicle.MapAttention = _badgeMap;
  InitAsync().Forget();
}
Task<> EventChronicleManager::InitAsync() {
  const auto parameters = ParentData->EventTopScene->Params();
  const bool wantsBoss =
      parameters->Take<std::string>(ChronicleLinks::KEY_OPEN_WINDOW) == ChronicleLinks::WINDOW_BOSS;

  const APIResult reply = co_await SetUp();
  std::optional<MstContentTutorial> tutorial;
  ReadReply(reply, {"ShowContentTutorial", tutorial});
  const std::string prologue = reply["AdvScript"].Or("");
  if (tutorial) co_await ShowTutorial(*tutorial);
  if (!prologue.empty()) co_await PlayPrologueADV(prologue);
  if (wantsBoss && !tutorial && prologue.empty()) co_await OpenEventChronicleBossWindow();
}
// The screen goes on even when the request is dropped; the page then stays empty.
Task<APIResult> EventChronicleManager::SetUp() {
  bool isEmpty = true;
  Finally end([&] {
    if (destroyed()) return;
    if (isEmpty) ParentData->EventTopScene->LeaveEmpty();
    EndInitialize();
  });
  const APIResult reply = co_await Request("index");
  isEmpty = false;
  DungeonScenarioAPI::Inst().GetResult(reply);
  ShowPicture(_imageKeyArt, "EventScreen/Chronicle/event_top_img_{0:D5}.png");
  InitHelpButton();
  ShowCounters({AppConstData::Item::ItemId::FREE_GEM, AppConstData::Item::ItemId::GOLD});
  UpdateUI();
  co_return reply;
}
void EventChronicleManager::InitHelpButton() { ShowHelp("EventChronicle"); }

Task<APIResult> EventChronicleManager::Request(std::string operation) {
  const APIResult reply =
      co_await Server::Change(CONTROLLER, operation, {{"event_id", EventId()}}).With(token());
  ReadAPIResult(reply);
  co_return reply;
}
void EventChronicleManager::ReadAPIResult(const APIResult& reply) {
  const APIResult master = reply["MasterData"], user = reply["UserData"];
  ReadReply(master, {{"MstEventChronicle", MstEventChronicle},
                     {"MstEventChronicleBoss", MstEventChronicleBossList},
                     {"MstEventChronicleBossRanking", MstEventChronicleBossRankingList},
                     {"MstEventChronicleBossRankingReward", MstEventChronicleBossRankingRewardList},
                     {"MstEventChronicleBossPassiveSkill", MstEventChronicleBossPassiveSkill}});
  ReadReply(user, {{"UserEventChronicleStatus", UserEventChronicleStatus},
                   {"UserEventChronicleBossRanking", UserEventChronicleBossRanking}});
  if (const auto parties = user["UserEventChronicleBossParty"].As<RecordList<UserPartyVantor>>();
      !parties.empty())
    UserEventChronicleBossParty = *parties.begin();
  ReadReply(reply, {{"EventChronicleBossRanking", EventChronicleBossRankingList},
                    {"EpisodeMax", _episodeMax},
                    {"ReleasedEpisodeCount", _releasedEpisodeCount},
                    {"DungeonClose", DungeonClose},
                    {"CanChallengeMission", _canChallengeMission}});
  _hasUnreadEpisode = reply["HasUnreadEpisode"].Or(false);
}

void EventChronicleManager::UpdateUI() {
  Common::Inst()->GlobalMenu()->UpdateView();
  _content->SetActive(true);
  _buttonReward->interactable = ChronicleLinks::GuardStories(_buttonStory, _maskStory);
  _textReleasedEpisode->text = std::to_string(_releasedEpisodeCount);
  _textEpisodeMax->text = std::to_string(_episodeMax);
  _badgeStory->SetActive(_hasUnreadEpisode);
  _badgeBoss->SetActive(DungeonScenarioAPI::Inst().IsBossChallengeAttention);

  const int itemId = MstEventChronicle.recommended_reward_item_id,
            amount = MstEventChronicle.recommended_reward_amount;
  _rootRecommendedReward->SetActive(itemId != 0 && amount > 0);
  if (_rootRecommendedReward->active()) {
    _iconRecommendedReward->Init(itemId, amount);
    _iconRecommendedReward->SetDescriptionEvent();
  }
  UpdatePeriod();
}
// Counts down to the end of map and boss, and from then on to the end of the event.
void EventChronicleManager::UpdatePeriod() {
  const bool isOpen = IsDungeonOpen();
  _buttonMap->interactable = isOpen;
  _objEventFinished->SetActive(!isOpen);
  _imageKeyArt->grey = !isOpen;
  if (isOpen) return _remainingTime->CountTo(DungeonClose, {this, &EventChronicleManager::UpdatePeriod});
  _badgeMap->SetActive(false);
  _badgeBoss->SetActive(false);
  _remainingTime->CountTo(MstEvent().close);
}

// ---------------------------------------------------------------- the first visit
Task<> EventChronicleManager::ShowTutorial(MstContentTutorial tutorial) {
  co_await ShowWindow<ImageTutorialWindow>(tutorial).With(token());
}
Task<> EventChronicleManager::PlayPrologueADV(std::string script) {
  co_await Tell("プロローグを再生します").With(token());

  const int eventId = MstEventChronicle.event_id, music = SoundManager::Inst()->CurrentBGMMusicID();
  SoundManager::Inst()->StopBGM();
  co_await Common::Inst()->AdvManager->PlayAdvAsync(std::move(script));
  SoundManager::Inst()->PlayBGM(music);
  co_await Server::Change(CONTROLLER, "readPrologue", {{"event_id", eventId}});
}

// ---------------------------------------------------------------- the boss
Task<> EventChronicleManager::OpenEventChronicleBossWindow() {
  MasterData::Inst().UpdateData(co_await Request("getBossData"));
  ShowWindow<EventChronicleBossWindow>(this, {this, &EventChronicleManager::ChangeSceneToBossBattle});
}

void EventChronicleManager::ChangeSceneToBossBattle() {
  constexpr int64_t UNKNOWN_POWER = -1;
  const BattleStartParams::ResultProc showResult =
      std::bind_front(EventChronicleResultWinContent::Show, EventId());
  PartyEditOrder order{.battle = {.mode = BattleConst::StageMode::EVENT_CHRONICLE_BOSS,
                                  .content = {{"event_id", EventId()}, {"boss_id", BOSS_ID}},
                                  .onWin = showResult,
                                  .onLose = showResult},
                       .parties = {*UserEventChronicleBossParty},
                       .enemyPower = UNKNOWN_POWER};
  const auto* boss = MstEventChronicleBossList.Find(&MstEventChronicleBoss::boss_id, BOSS_ID);
  auto team = MasterData::Inst().GetMstEnemyGroupList(boss ? boss->enemy_group_id : 0);
  team.resize(std::min(team.size(), size_t(1)));  // she herself
  order.AddEnemies(team);
  OpenPartyEdit(std::move(order)).Forget();
}
