#include "Screens/Home/HomeSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Chat/ChatAPI.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalReceiveAnimationCanvas.h"
#include "Screens/Guild/GuildAPI.h"
#include "Screens/Home/Banner/GlobalEventBannerView.h"
#include "Screens/Home/HomeBadges.h"
#include "Screens/Home/HomeGlobalMenu.h"
#include "Screens/Home/HomeIdleRewardView.h"
#include "Screens/Home/HomeIdolsView.h"
#include "Screens/Home/HomeMainQuestButton.h"
#include "Screens/Home/HomeMessageController.h"
#include "Screens/Home/MainQuestBattleAPI.h"
#include "Screens/Home/Notice/ContentReleases.h"
#include "Screens/Home/Notice/HomeEntryNotices.h"
#include "Screens/UserRanking/UserRankingAPI.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserEvent.h"

using namespace Engine;

FIELDS_IN(HomeSceneManager, BaseLoadWaitScreen, _idolsView, _homeMessageController, _idleRewardView,
          _homeMainQuestbutton, _notices, _firstVisitBgObj, _switchShowUiList)
REGISTER ScreenTemplate<HomeSceneManager>(ScreenName::Home);

namespace {
constexpr float DOUBLED_REWARD_RATE = 2, FIRST_VISIT_COVER_SECONDS = 2;
constexpr int DEFAULT_STAGES_TO_REWARD = 4;

// The story of a content that the player has asked to see again.
struct TutorialReplay {
  std::string script;
  int contentId;
  explicit TutorialReplay(SceneParameters& parameters)
      : script(parameters.Take<std::string>("replay_tutorial_script")),
        contentId(parameters.Take<int>("replay_tutorial_content_id")) {}
  explicit operator bool() const { return !script.empty(); }
};
}  // namespace

bool HomeSceneManager::IsTopScreen() { return ScreenFlows::Front() == ScreenName::Home; }

// ---------------------------------------------------------------- the way in
Task<> HomeSceneManager::Init(SceneParametersPtr parameters) {
  auto hub = Common::Inst();
  co_await LoadData();

  const TutorialReplay replay(*parameters);
  const bool tellsNews =
      !replay && UserData::Inst().TutorialProgress() >= int(AppConstData::Tutorial::Progress::Finish);
  const std::string visitScript = tellsNews ? _apiResult["FirstVisitUnitADVScript"].Or("") : "";
  _firstVisitBgObj->SetActive(!visitScript.empty());
  if (visitScript.empty()) {
    SetActiveGlobalMenu();
  } else {
    hub->GlobalMenu()->SlideOutWithFooter();
    co_await hub->Fade->In(0, {}, token());
  }
  TouchGuardScope guard;  // a tap between the fade and the second request would be lost
  co_await ShowHome();
  co_await UnlessDropped(LoadDataSeparatedAsync(), token());
  guard.Release();

  if (replay) co_return ContentReleases::PlayStory(replay.script, replay.contentId).Forget();
  if (!visitScript.empty()) co_await PlayFirstVisit(visitScript);
  if (tellsNews && co_await _notices->ShowAll(_apiResult)) co_return;
  StartTalkAfterBattleResult().Forget();
}
Task<> HomeSceneManager::ShowHome() {
  auto hub = Common::Inst();
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  co_await _idolsView->UpdateHomeSetting(_userHomeSettingData);
  _idleRewardView->Init(_apiResult, _userHomeSettingData);
  Subscribe();
  PlayHomeBGM();
  SetupMainQuestButton();
  hub->SceneChanger->SetParam("waitHomeBattle", false);
  hub->RefreshCameraList();
  co_await hub->Fade->Reveal(token());
}
void HomeSceneManager::SetupMainQuestButton() {
  auto button = _homeMainQuestbutton;
  button->UpdateView();
  button->UpdateMissionRewardView(_apiResult["StageCountToNextMainQuestReward"].Or(DEFAULT_STAGES_TO_REWARD));
  button->ShowRewardUpView(_apiResult["MasterData"]["ResultMainQuestRewardRate"].Or(0.f) ==
                           DOUBLED_REWARD_RATE);
  button->OnShowProgressStage = [button] {
    auto& stage = *UserData::Inst().USER_AREA_STAGE;
    button->SetAreaAndStageText(stage.area_id, stage.stage_id);
  };
  button->OnPlayBattleEvent = [] { MainQuestBattleAPI::ToBattleAsync(0, false, true).Forget(); };
}

// The news once a day, then the story that belongs to this visit.
Task<> HomeSceneManager::PlayFirstVisit(std::string script) {
  co_await _notices->ShowNewsOnceADay();
  HideFirstVisitCoverLater().Forget();
  co_await Common::Inst()->AdvManager->PlayTutorialAdvOverlay(script, false).With(token());
  SetActiveGlobalMenu();
  _firstVisitBgObj->SetActive(false);
}
Task<> HomeSceneManager::HideFirstVisitCoverLater() {
  co_await Seconds(FIRST_VISIT_COVER_SECONDS, token());
  _firstVisitBgObj->SetActive(false);
}
Task<> HomeSceneManager::StartTalkAfterBattleResult() {
  auto changer = ScreenChanger::Current();
  co_await Until([changer] { return !changer || !changer->IsChangingScene(); }, token());
  co_await BattleSeries::OpenResultOnArrival(token());
  co_await Until(IsTopScreen, token());  // a line would cut the voice of the result
  _homeMessageController->StartLoopGroupTalk();
}

// ---------------------------------------------------------------- data
Task<> HomeSceneManager::LoadData() {
  auto hub = Common::Inst();
  const bool isFromTitle = hub->SceneChanger->GetParam<bool>("from_title");
  hub->SceneChanger->RemoveParamIfNeeded("from_title");
  _apiResult = co_await Server::Change("Home", "index", {{"from_title", isFromTitle}}).With(token());
  MasterData::Inst().UpdateData(_apiResult);
  HomeBadges::ApplyIndex(_apiResult);
  ReadReply(_apiResult, {"UserHomeSetting", _userHomeSettingData});
  SoundManager::Inst()->HomeBgmMusicId = _userHomeSettingData.music_id;
  _homeMessageController->Construct(_apiResult, _userHomeSettingData, token());
  hub->GlobalMenu()->HomeGlobalMenu->EventBannerView->SetBannerUI(_apiResult).Forget();
  hub->BattleVersion = _apiResult["MstVersion"]["Battle"].Or(hub->BattleVersion);
}
Task<> HomeSceneManager::LoadDataSeparatedAsync() {
  const auto reply = co_await Server::Change("Home", "getIndexDataSeparatedAsync",
                                             {{"get_user_ranking", UserRankingAPI::IsCommunicatable()}})
                         .With(token());
  MasterData::Inst().UpdateData(reply);
  ChatAPI::Inst().SetNewPostIdFromHomeResult(reply);
  GuildAPI::Inst().SetAPIResult(reply);
  if (UserRankingAPI::IsCommunicatable()) UserRankingAPI::Inst().GetUserRankingAPIResult(reply);
  HomeBadges::ApplySeparated(reply);
  _idleRewardView->SetQuickRewardUp(reply["MstEventRewardUp"].As<Table<MstEventRewardUp>>());
}

// ---------------------------------------------------------------- while it is shown
void HomeSceneManager::Subscribe() {
  _idolsView->OnTouchUnit.Add(this, [talk = _homeMessageController](HomeIdolsView::Touch touch, int unitId) {
    talk->SetHomeMessageWithJump(touch, unitId, [talk] { talk->StartLoopGroupTalk(); });
  });
  auto menu = Common::Inst()->GlobalMenu()->HomeGlobalMenu;
  menu->OnOpenHomeSetting.Add(this, [this] { _idolsView->SetFilming(false); });
  menu->OnCloseHomeSettingWindow.Add(this, [this] { _idolsView->SetFilming(true); });
  menu->OnChangeHomeSettingData.Add(this, &HomeSceneManager::ApplyHomeSetting);
  menu->OnChangeUIMode.Watch(this, [this](bool isShown) { ShowUIList(isShown); });
  menu->OnClearMainQuestMission.Add(
      this, [this](int count) { _homeMainQuestbutton->UpdateMissionRewardView(count); });
}
Task<> HomeSceneManager::ApplyHomeSetting(UserHomeSetting setting, APIResult reply) {
  _userHomeSettingData = setting;
  _idleRewardView->SetHomeSetting(setting);
  _homeMessageController->UpdateData(reply, setting);
  co_await _idolsView->UpdateHomeSetting(setting);
  _homeMessageController->StartLoopGroupTalk();
}

void HomeSceneManager::SetActiveGlobalMenu() {
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideInUI();
  menu->globalFooter->SlideInUI(ScreenName::Home);
  menu->HomeGlobalMenu->ShowHomeGlobalMenu(true);
  menu->HomeGlobalMenu->UpdateEventBeginnerInfo(_apiResult);  // which came while it was hidden
  menu->HomeGlobalMenu->EventBannerView->ShowEventBanner(true);
}
void HomeSceneManager::ShowUIList(bool isShow) {
  for (auto& part : _switchShowUiList) part->SetActive(isShow);
}
void HomeSceneManager::PlayHomeBGM() {
  auto sound = SoundManager::Inst();
  sound->PlayBGM(_userHomeSettingData.music_id);
  sound->SetLoopBGM(_userHomeSettingData.music_id, true);
}
void HomeSceneManager::DisposeUnitTouchEvent() { _idolsView->DisposeUnitTouchEvent(); }

// ---------------------------------------------------------------- leaving
void HomeSceneManager::OnDestroy() {
  if (SoundManager::HasInstance()) SoundManager::Inst()->StopVoice();
  if (!Common::HasInstance()) return;
  auto hub = Common::Inst();
  if (auto flights = hub->GlobalReceiveAnimationCanvas) flights->OnEffectDestroy();
  if (auto menu = hub->GlobalMenu()) menu->HomeGlobalMenu->ShowHomeGlobalMenu(false);
}
