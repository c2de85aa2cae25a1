#include "Screens/Home/HomeSceneManager.h"

#include "Engine/Draw/Camera.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Home/HomeGlobalMenu.h"
#include "Screens/Home/HomeLessonWindowView.h"
#include "Screens/Home/HomeMainQuestButton.h"
#include "Screens/Home/HomeMessageController.h"
#include "Screens/Home/MainQuestBattleAPI.h"
#include "Screens/Unit/UnitListVisualView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Utils/IntervalEvent.h"

using namespace Engine;

FIELDS_IN(HomeSceneManager, BaseLoadWaitScreen, homeBg, unitIllustBg, firstVisitBgObj, buttonQuick,
          objQuickAttention, animQuickRewardUpBalloon, unitListVisualView, switchShowUiList,
          homeMessageController, lessonRoomView, homeMainQuestbutton, canvasGroupHomeScreen)
static const ScreenTemplate<HomeSceneManager> home(ScreenName::Home);

constexpr int TUTORIAL_DONE = 150;  // from here on the screen tells what is new

void HomeSceneManager::Construct(Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) {
  HostScene = hostScene;
  objQuickAttention->SetActive(false);
  BaseLoadWaitScreen::Construct(hostScene, parameters);
}

Task<> HomeSceneManager::Init(SceneParametersPtr parameters) {
  auto hub = Common::Inst();
  lessonRoomView->SetActiveButton(false);
  co_await LoadData();

  const auto replayScript = parameters->GetValue<std::string>("replay_tutorial_script");
  const bool isReplay = !replayScript.empty(),
             isTutorialDone = UserData::Inst().TutorialProgress() >= TUTORIAL_DONE;
  if (isReplay)
    for (auto* key : {"replay_tutorial_script", "replay_tutorial_content_id"}) parameters->Remove(key);
  const bool isFirstVisit = !firstVisitADVScript.empty() && !isReplay && isTutorialDone;
  firstVisitBgObj->SetActive(isFirstVisit);
  if (isFirstVisit) {
    hub->GlobalMenu()->SlideOutUI();
    hub->GlobalFooter()->SlideOutUI();
    co_await hub->Fade->In(0, {}, token());
  } else
    SetActiveGlobalMenu();

  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  unitListVisualView->Construct(true, false);
  co_await ShowHomeBg(userHomeSettingData.bg_path);
  co_await UpdateHomeSetting(userHomeSettingData, false);
  StartAutoBattleTimer();
  ShowLessonWindow(userHomeSettingData, false).Forget();
  Subscribe();
  PlayHomeBGM();

  homeMainQuestbutton->UpdateView();
  homeMainQuestbutton->UpdateMissionRewardView(apiResult.GetValue("StageCountToNextMainQuestReward", 4));
  homeMainQuestbutton->OnShowProgressStage = [this] {
    homeMainQuestbutton->SetAreaAndStageText(userAreaStage->area_id, userAreaStage->stage_id);
  };
  homeMainQuestbutton->OnPlayBattleEvent = [] { MainQuestBattleAPI::ToBattleAsync(0, false, true).Forget(); };
  isBGInited = false;
  ShowQuickMarks();
  homeMainQuestbutton->ShowRewardUpView(resultMainQuestRewardRate == 2);
  lessonRoomView->SetButtonEvent([this] { OpenAutoBattleRewardWindow(); });
  buttonQuick->OnlyOnClick(this, [this] { OnClickQuickReceive(); });

  hub->SceneChanger->SetParam("waitHomeBattle", false);
  hub->RefreshCameraList();
  co_await hub->Fade->In(.1f, {}, token());
  try {
    co_await LoadDataSeparatedAsync();
  } catch (const Cancelled&) {  // dropped by the player: only the badges are missing
    if (destroyed()) throw;
  }
  if (isReplay) co_return;

  if (isTutorialDone) {
    if (isFirstVisit) co_await PlayFirstVisit();
    if (co_await NarrowAndOpenTopic()) co_return;
    co_await NotifyNews();
    if (co_await OpenLoginBonus()) co_return;
    co_await hub->OpenUnlockStagingContent(hub->GlobalMenu()->DictionaryContentReleaseLockImageSet);
    co_await NotifyContentRelease();
  }
  co_await Until([changer = HostScene->SceneChanger] { return !changer || !changer->IsChangingScene(); },
                 token());
  co_await hub->BattleLauncher->TryOpenResultAsBackground();
  // Not below the result that has just opened.
  co_await Until([this] { return IsTopScreen(); }, token());
  homeMessageController->StartLoopGroupTalk();
}
bool HomeSceneManager::IsTopScreen() const {
  auto changer = ScreenChanger::Current();
  auto* top =
      changer && !changer->AliveSceneInstances().empty() ? &changer->AliveSceneInstances().back() : nullptr;
  return top && top->SceneID == int(ScreenName::Home);
}

void HomeSceneManager::OnDestroy() {
  _imagePuppetEventHandler.DisposeUnitTouchEvent();
  if (lessonRoomView) lessonRoomView->Dispose();
  intervalTimerEvent.reset();
  if (SoundManager::HasInstance()) SoundManager::Inst()->StopVoice(.1f);
  if (!Common::HasInstance()) return;
  auto hub = Common::Inst();
  if (auto canvas = hub->GlobalReceiveAnimationCanvas) canvas->OnEffectDestroy();
  if (auto menu = hub->GlobalMenu()) menu->HomeGlobalMenu->ShowHomeGlobalMenu(false);
}
// The menu outlives the screen.
void HomeSceneManager::Subscribe() {
  auto menu = Common::Inst()->GlobalMenu()->HomeGlobalMenu;
  menu->OnOpenHomeSetting.Add(this, [this] {
    if (cameraPuppet) cameraPuppet->SetEnabled(false);
  });
  menu->OnCloseHomeSettingWindow.Add(this, [this] {
    if (cameraPuppet) cameraPuppet->SetEnabled(true);
  });
  menu->OnChangeHomeSettingData.Add(this, [this](UserHomeSetting setting, APIResult reply) -> Task<> {
    co_await UpdateHomeSetting(setting, true);
    homeMessageController->UpdateData(reply, setting);
    homeMessageController->StartLoopGroupTalk();
  });
  menu->OnChangeUIMode.Watch(this, [this](bool isShown) { ShowUIList(isShown); });
  menu->OnClearMainQuestMission.Add(
      this, [this](int count) { homeMainQuestbutton->UpdateMissionRewardView(count); });
}
void HomeSceneManager::ShowUIList(bool isShow) {
  for (auto& part : switchShowUiList)
    if (part) part->SetActive(isShow);
}
void HomeSceneManager::PlayHomeBGM() {
  auto sound = SoundManager::Inst();
  sound->PlayBGM(userHomeSettingData.music_id, 1, .25f, true);
  sound->SetLoopBGM(userHomeSettingData.music_id, true);
}
