#include "Screens/Tutorial/TitleTutorialDispatcher.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Tutorial/FirstTutorialAdvObjectReference.h"
#include "Screens/Tutorial/FirstTutorialBattleController.h"
#include "Screens/Tutorial/FirstTutorialMovieController.h"
#include "Screens/Tutorial/FirstTutorialSelectUnitSceneManager.h"
#include "Screens/Tutorial/FirstTutorialSkipWindow.h"
#include "Screens/Tutorial/PlayerNameWindow.h"
#include "Screens/Tutorial/TutorialAPI.h"
#include "Screens/Tutorial/TutorialScreens.h"
#include "Screens/Tutorial/TutorialScriptHooks.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/TipsController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstFirstTutorial.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenHostBase.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using AppConstData::Tutorial::Progress;

Ptr<TitleTutorialDispatcher> TitleTutorialDispatcher::Create() {
  static Ptr<TitleTutorialDispatcher> last;
  if (last) last->object()->Destroy();
  auto object = SceneObject::Create("TitleTutorialDispatcher");
  World::current->scenes.Keep(object);
  return last = object->Add<TitleTutorialDispatcher>();
}

// ---------------------------------------------------------------- the table of steps
TitleTutorialDispatcher::SceneInfo TitleTutorialDispatcher::SceneOf(int progress) {
  if (progress < int(Progress::Adv2)) return {};
  if (progress < int(Progress::Home)) return {ScreenName::FirstTutorial};
  if (progress != int(Progress::Equip)) return {ScreenName::Home};
  return {ScreenName::UnitDetail,
          {{"focusUserUnitRefId", AppConstData::Tutorial::REINFORCE_TARGET_USER_UNIT_ID}}};
}

Task<> TitleTutorialDispatcher::OnFinishedAdv(int progress) {
  switch (Progress(progress)) {
    case Progress::GameStart:
      co_return co_await FirstDownload();
    case Progress::Adv1:
      co_return co_await InputPlayerName();
    case Progress::CheckSkip:
      if (co_await CheckSkip())
        MasterData::Inst().MASTER_FIRST_TUTORIAL->next_tutorial_progress = int(Progress::SelectUnitOnSkip);
      co_return;
    case Progress::DemoBattle:
      if (auto battle = Get<FirstTutorialBattleController>()) co_await battle->AwaitFinishBattle();
      co_return;
    case Progress::SelectUnit:
    case Progress::SelectUnitOnSkip:
      co_return co_await SelectFirstUnit();
    case Progress::Adv4:
      co_return co_await PlayTrustScenario();
    case Progress::Adv6:
      co_await PlayTrustScenario();
      co_return co_await ChangeScreen({ScreenName::Home});
    case Progress::ReinforceUnit:
      co_return co_await ReinforceUnit();
    default:
      co_return;
  }
}

// ---------------------------------------------------------------- the run
bool TitleTutorialDispatcher::DispatchIfInTutorial(int progress) {
  if (progress >= int(Progress::Finish)) return false;
  Run().Forget();
  return true;
}
Task<> TitleTutorialDispatcher::Run() {
  try {
    while (UserData::Inst().TutorialProgress() < TutorialAPI::NextProgress())
      co_await PlayStep(UserData::Inst().TutorialProgress());
  } catch (const std::exception&) {
    Errors::Report(std::current_exception());
    Common::Inst()->ShowAssetError();  // the title leads back into the step
  }
}
Task<> TitleTutorialDispatcher::PlayStep(int progress) {
  co_await TransitionToMainScene(SceneOf(progress));
  if (const std::string script = MasterData::Inst().MASTER_FIRST_TUTORIAL->script; !script.empty()) {
    auto hooks = object()->GetOrAdd<TutorialScriptHooks>()->ForStep(progress);
    auto lookup = FirstTutorialAdvObjectReference().GetReference(progress);
    co_await Common::Inst()
        ->AdvManager->PlayTutorialAdvOverlay(script, false, {}, hooks, lookup)
        .With(token());
  }
  co_await OnFinishedAdv(progress);

  const bool hasToldServer = UserData::Inst().TutorialProgress() != progress;
  if (hasToldServer || TutorialAPI::NextProgress() < 1) co_return;
  auto reply = co_await TutorialAPI::Load("updateProgress", {{"next", TutorialAPI::NextProgress()}}, token());
  MasterData::Inst().UpdateData(reply);
}

Task<> TitleTutorialDispatcher::TransitionToMainScene(SceneInfo sceneInfo) {
  if (sceneInfo.TopScene == ScreenName::Invalid || TutorialScreens::IsOnTop(sceneInfo.TopScene)) co_return;
  auto hub = Common::Inst();
  TouchGuardScope guard;
  if (ScreenChanger::Current()) {
    co_await ChangeScreen(sceneInfo);
  } else {
    constexpr float FADE_SECONDS = .25f;
    if (!sceneInfo.MainSceneParameters.Parameters().empty())
      hub->SceneChanger->SetParam(MainSceneHost::FirstSceneParamsKey,
                                  std::make_shared<SceneParameters>(sceneInfo.MainSceneParameters));
    hub->SceneChanger->SetParam(MainSceneHost::FirstSceneKey, sceneInfo.TopScene);
    OnBeginSceneChange();
    hub->SceneChanger->ChangeSceneFromLocal("Main", FADE_SECONDS, true, false);
    co_await TutorialScreens::UntilOnTop(sceneInfo.TopScene, token());
  }
}
Task<> TitleTutorialDispatcher::ChangeScreen(SceneInfo sceneInfo) {
  co_await ScreenFlows::Open(sceneInfo.TopScene, sceneInfo.MainSceneParameters);
  co_await TutorialScreens::UntilOnTop(sceneInfo.TopScene, token());
}

// ---------------------------------------------------------------- what the player does
Task<> TitleTutorialDispatcher::FirstDownload() {
  auto reply = co_await TutorialAPI::Load("getFirstDownloadFile", {}, token());
  const auto addresses = reply["download_addressable_asset"].Rows<std::string>();
  auto catalog = AssetCatalogManager::Inst();
  auto panel = Common::Inst()->LoadingPanel;
  const int count = int(addresses.size());
  const int64_t size = co_await catalog->GetDownloadSize(addresses, token());
  panel->ShowDownloadGauge(true);
  Finally hide([panel] {
    if (!panel) return;
    panel->IsSettingProgressMax = false;
    panel->Tips()->ShowTips(false);
    panel->ShowDownloadGauge(false);
  });
  panel->StartProgressUpdate(count, uint64_t(size));
  panel->IsSettingProgressMax = true;
  int loaded = 0;
  for (auto& address : addresses) {  // what fails twice is loaded when it is needed
    bool isLoaded = co_await catalog->Preload(address, token());
    if (!isLoaded) isLoaded = co_await catalog->Preload(address, token());
    if (isLoaded) panel->UpdateCommonUI(count, ++loaded);
  }
}

Task<> TitleTutorialDispatcher::InputPlayerName() {
  auto reply = co_await TutorialAPI::TryLoad("getVuvirUserName", {}, token());
  auto isSaved = std::make_shared<bool>(false);
  PlayerNameWindow::Create(reply["VuvirUserName"].Or(""), [isSaved] { *isSaved = true; }, false);
  co_await Until([isSaved] { return *isSaved; }, token());
}

Task<bool> TitleTutorialDispatcher::CheckSkip() {
  if (MasterData::Inst().MASTER_FIRST_TUTORIAL->can_use_skip != 1) co_return false;
  auto window = co_await ShowWindow<FirstTutorialSkipWindow>().With(token());
  co_return window && window->IsSkipped();
}

Task<> TitleTutorialDispatcher::SelectFirstUnit() {
  TouchGuardScope guard;
  auto reply = co_await TutorialAPI::Load("getSelectableUnits", {}, token());
  SceneParameters parameters;
  parameters.SetValue("selectable_units", reply.Map());
  auto operation = ScreenChanger::Current()->Add(ScreenName::SelectFirstUnit, std::move(parameters));
  co_await operation->AwaitInstantiateFinished(token());
  auto screen = TutorialScreens::Find<FirstTutorialSelectUnitSceneManager>(ScreenName::SelectFirstUnit);
  co_await Until([screen] { return !screen || screen->IsFinishedFadeIn(); }, token());
  guard.Release();
  co_await PlayScriptOf(reply, false);
  co_await Until([screen] { return !screen || screen->IsFinishedSelectSequence(); }, token());
  if (!screen) throw Cancelled{};  // on the way to the title, which leads back into the step
  ScreenChanger::Current()->Remove(ScreenName::SelectFirstUnit);
}

Task<> TitleTutorialDispatcher::PlayTrustScenario() {
  auto reply = co_await TutorialAPI::TryLoad("getTrustScenario", {}, token());
  co_await PlayScriptOf(reply, true);
}
Task<> TitleTutorialDispatcher::PlayScriptOf(APIResult reply, bool isShowSkip) {
  const auto script = reply["FirstTutorial"]["Script"].Or("");
  if (!script.empty())
    co_await Common::Inst()->AdvManager->PlayTutorialAdvOverlay(script, isShowSkip).With(token());
}

Task<> TitleTutorialDispatcher::ReinforceUnit() {
  auto& units = UserData::Inst().USER_UNIT_LIST;
  const int64_t unit = units.empty() ? 0 : (*units.begin())->user_unit_id;
  MasterData::Inst().UpdateData(co_await TutorialAPI::TryLoad(
      "reinforceUnit", {{"next", TutorialAPI::NextProgress()}, {"user_unit_id", unit}}, token()));
}

Task<> TitleTutorialDispatcher::PlayMovie() { return FirstTutorialMovieController::Play({}, token()); }
