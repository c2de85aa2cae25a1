#include "Screens/Tutorial/TitleTutorialDispatcher.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Home/AutoBattleWindow.h"
#include "Screens/Home/HomeLessonWindowView.h"
#include "Screens/Tutorial/FirstTutorialAdvObjectReference.h"
#include "Screens/Tutorial/FirstTutorialBattleController.h"
#include "Screens/Tutorial/FirstTutorialGachaSceneManager.h"
#include "Screens/Tutorial/FirstTutorialSelectUnitSceneManager.h"
#include "Screens/Tutorial/FirstTutorialSkipWindow.h"
#include "Screens/Tutorial/PlayerNameWindow.h"
#include "Screens/Tutorial/TutorialAPI.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/TipsController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUserLevel.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenHostBase.h"
#include "Scripts/Common/UI/ContentClickListener.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;
using Args = AdvObjectReferenceBase::Args;
namespace Tutorial = AppConstData::Tutorial;
using Tutorial::Progress;

Ptr<TitleTutorialDispatcher> TitleTutorialDispatcher::Create() {
  static Ptr<TitleTutorialDispatcher> last;
  if (last) last->object()->Destroy();
  auto object = SceneObject::Create("TitleTutorialDispatcher");
  World::current->scenes.Keep(object);
  return last = object->Add<TitleTutorialDispatcher>();
}
TitleTutorialDispatcher::TitleTutorialDispatcher()
    : _advObjectReference(std::make_unique<FirstTutorialAdvObjectReference>()) {
  SetSceneInfos();
  InjectScriptEvent();
  InjectObjectReference();
  InjectOnFinishedAdvEvent();
}
TitleTutorialDispatcher::~TitleTutorialDispatcher() = default;

// ---------------------------------------------------------------- the steps
void TitleTutorialDispatcher::SetSceneInfos() {
  using enum Progress;
  auto add = [this](std::initializer_list<Progress> steps, ScreenName screen,
                    SceneParameters parameters = {}) {
    for (auto step : steps) _sceneInfos[int(step)] = {.TopScene = screen, .MainSceneParameters = parameters};
  };
  add({GameStart, Adv1, Progress::CheckSkip}, ScreenName::Invalid);
  add({Adv2, DemoBattle, Adv3, SelectUnit, SelectUnitOnSkip, Adv4, Adv5, Adv6}, ScreenName::FirstTutorial);
  add({Home, Progress::ReinforceUnit, HomeLesson, Gacha, Download, Finish}, ScreenName::Home);
  add({Equip}, ScreenName::UnitDetail, {{"focusUserUnitRefId", 1}});
}
void TitleTutorialDispatcher::InjectObjectReference() {
  for (int progress : {30, 100, 110, 120, 130})
    _objectReferenceDict[progress] = _advObjectReference->GetReference(progress);
}
void TitleTutorialDispatcher::InjectOnFinishedAdvEvent() {
  auto add = [this](Progress progress, std::function<Task<>()> work) {
    _onFinishedAdvEventDict[int(progress)] = work;
  };
  add(Progress::GameStart, [this] { return FirstDownload(); });
  add(Progress::Adv1, [this] { return InputPlayerName(); });
  add(Progress::CheckSkip, [this]() -> Task<> {
    if (co_await CheckSkip())
      MasterData::Inst().MASTER_FIRST_TUTORIAL->next_tutorial_progress = int(Progress::SelectUnitOnSkip);
  });
  add(Progress::DemoBattle, [this]() -> Task<> {
    if (_battleController) co_await _battleController->AwaitFinishBattle();
  });
  for (auto progress : {Progress::SelectUnit, Progress::SelectUnitOnSkip})
    add(progress, [this] { return SelectFirstUnit(); });
  add(Progress::Adv4, [this] { return PlayTrustScenario(); });
  add(Progress::Adv6, [this]() -> Task<> {
    co_await PlayTrustScenario();
    co_await GoHome();
  });
  add(Progress::ReinforceUnit, [this] { return ReinforceUnit(); });
}

// ---------------------------------------------------------------- events of the stories
Ptr<SceneObject> TitleTutorialDispatcher::Lookup(int progress, const Args& args) const {
  auto lookup = _objectReferenceDict.find(progress);
  return lookup == _objectReferenceDict.end() || !lookup->second ? nullptr : lookup->second(args);
}
TitleTutorialDispatcher::Hook TitleTutorialDispatcher::Waiting(Work work) {
  return [this, work](Ptr<ScriptEngineCore> core, const Args& args) {
    auto engine = core.As<ScriptEngineADV>();
    engine->onWaitGameProcess = [this, work, engine, args] {
      Start(this, [work, engine, args]() -> Task<> {
        co_await work(args);
        if (engine) engine->ClearWaitProcess();
      }).Forget();
    };
  };
}
static bool IsButtonOn(const Args& args) {
  auto on = args.find("button_on");
  return on != args.end() && on->second == "true";
}
// The lesson room of the home screen comes to the front of the story, until "hide_lesson" puts it back.
Task<> TitleTutorialDispatcher::HighlightLesson(Args args) {
  co_await Until(
      [this] {
        auto changer = ScreenChanger::Current();
        auto* top = changer ? changer->CurrentTopScene() : nullptr;
        _lesson = top ? top->Scene->object()->GetInChildren<HomeLessonWindowView>() : nullptr;
        return _lesson && _lesson->IsShowLessonWindow();
      },
      token());
  Ptr<SceneObject> parent;
  co_await Until([&] { return bool(parent = Lookup(int(Progress::HomeLesson), args)); }, token());
  auto room = _lesson->object();
  _lessonPlace = room->parent();
  _lessonIndex = room->siblingIndex();
  room->SetParent(parent, true);
  if (auto sibling = args.find("sibling"); sibling != args.end())
    room->SetSiblingIndex(Value(sibling->second).To<int>());
  _lesson->SetActiveButton(IsButtonOn(args));
}
void TitleTutorialDispatcher::InjectScriptEvent() {
  auto& battle = _scriptEventCallBackDict[int(Progress::DemoBattle)];
  battle["wait_load_party_edit"] = Waiting([this](Args) { return StartDemoBattle(); });
  battle["click_unit_icon"] = Waiting([this](Args args) -> Task<> {
    Ptr<SceneObject> icon;
    co_await Until([&] { return bool(icon = Lookup(int(Progress::DemoBattle), args)); }, token());
    auto listener = icon ? icon->GetInChildren<ContentClickListener>() : nullptr;
    if (listener && listener->OnPointerUpAction) listener->OnPointerUpAction();
    co_return;
  });

  for (auto progress : {Progress::ReinforceUnit, Progress::Gacha})
    _scriptEventCallBackDict[int(progress)]["highlight_btn"] = [this, progress](Ptr<ScriptEngineCore>,
                                                                                const Args& args) {
      if (auto object = Lookup(int(progress), args)) object->SetActive(true);
    };
  _scriptEventCallBackDict[int(Progress::ReinforceUnit)]["wait_finish_reinforce"] = Waiting([this](Args) {
    return AwaitGrowth(
        [] {
          auto unit = UserData::Inst().GetUserUnitById(Tutorial::REINFORCE_TARGET_USER_UNIT_ID);
          return unit && unit->level > 1;
        },
        Tutorial::REINFORCE_TIME_OUT_SECONDS, Tutorial::REINFORCE_EFFECT_PLAY_SECONDS);
  });

  auto& equip = _scriptEventCallBackDict[int(Progress::Equip)];
  equip["wait_finish_equip"] = Waiting([this](Args) {
    return AwaitGrowth(
        [] {
          return std::ranges::any_of(UserData::Inst().USER_UNIT_EQUIPMENT_LIST,
                                     [](auto& equipment) { return equipment->equip_user_unit_id != 0; });
        },
        Tutorial::EQUIP_TIME_OUT_SECONDS, Tutorial::EQUIP_EFFECT_PLAY_SECONDS);
  });
  equip["wait_load_equip_view"] = Waiting([this](Args args) -> Task<> {
    auto view = Lookup(int(Progress::Equip), args);
    co_await Until([view] { return !view || view->activeInTree(); }, token());
  });

  auto& lesson = _scriptEventCallBackDict[int(Progress::HomeLesson)];
  auto window = [](WindowName name) {
    return Common::Inst()->WindowManager->GetWindow(LayerName::MAIN, name);
  };
  lesson["highlight_lesson"] = Waiting([this](Args args) { return HighlightLesson(args); });
  lesson["set_button_treasure"] = [this](Ptr<ScriptEngineCore>, const Args& args) {
    if (_lesson) _lesson->SetActiveButton(IsButtonOn(args));
  };
  lesson["hide_lesson"] = [this](Ptr<ScriptEngineCore>, const Args&) {
    if (!_lesson || !_lessonPlace) return;
    _lesson->object()->SetParent(_lessonPlace, true);
    _lesson->object()->SetSiblingIndex(_lessonIndex);
    _lesson->SetActiveButton(true);
  };
  lesson["wait_load_window"] = Waiting([this, window](Args) -> Task<> {
    co_await Until(
        [window] {
          auto rewards = window(WindowName::AUTO_BATTLE_WINDOW).As<AutoBattleWindow>();
          return rewards && rewards->IsLoadedAutoReward();
        },
        token());
  });
  lesson["wait_finish_level_up"] = Waiting([this, window](Args) -> Task<> {
    co_await Until(
        [window] {
          auto levelUp = window(WindowName::PLAYER_LEVEL_UP);
          return levelUp && levelUp->IsOpened();
        },
        token());
  });
  lesson["close_level_up"] =
      Waiting([](Args) -> Task<> { co_await Common::Inst()->WindowManager->CloseAllWindow(); });

  _scriptEventCallBackDict[int(Progress::Gacha)]["wait_finish_gacha"] = Waiting([this](Args) -> Task<> {
    auto* top = ScreenChanger::Current()->CurrentTopScene();
    auto screen =
        top ? top->Scene->object()->parent()->GetInChildren<FirstTutorialGachaSceneManager>() : nullptr;
    auto canvases = Common::Inst()->AdvManager->object()->GetAll<Canvas>();
    for (auto& canvas : canvases) canvas->object()->SetActive(false);
    co_await Until([screen] { return !screen || screen->FinishPlayGacha(); }, token());
    for (auto& canvas : canvases) canvas->object()->SetActive(true);
  });
}
Task<> TitleTutorialDispatcher::AwaitGrowth(std::function<bool()> isDone, float timeOut,
                                            float effectSeconds) {
  for (float waited = 0; !isDone() && waited <= timeOut; waited += Tutorial::WAIT_UPDATE_DURATION)
    co_await Seconds(Tutorial::WAIT_UPDATE_DURATION, Clock::GAME, token());
  co_await Seconds(effectSeconds, Clock::GAME, token());
}

// ---------------------------------------------------------------- the run
bool TitleTutorialDispatcher::DispatchIfInTutorial(int progress) {
  if (progress >= int(Progress::Finish)) return false;
  Run().Forget();
  return true;
}
Task<> TitleTutorialDispatcher::Run() {
  std::exception_ptr error;
  try {
    co_await PlayFirstTutorialADV();
  } catch (const Cancelled&) {
  } catch (...) {
    error = std::current_exception();
  }
  if (!error) co_return;
  Errors::Report(error);
  Common::Inst()->ShowAssetError();  // the title leads back into the step
}
Task<> TitleTutorialDispatcher::PlayFirstTutorialADV() {
  auto find = [](auto& map, int key) {
    auto it = map.find(key);
    return it == map.end() ? typename std::decay_t<decltype(map)>::mapped_type{} : it->second;
  };
  for (;;) {
    const int progress = UserData::Inst().TutorialProgress();
    if (progress >= TutorialAPI::NextProgress()) co_return;
    co_await TransitionToMainScene(find(_sceneInfos, progress));
    if (std::string script = MasterData::Inst().MASTER_FIRST_TUTORIAL->script; !script.empty())
      co_await Common::Inst()
          ->AdvManager
          ->PlayTutorialAdvOverlay(script, false, {}, find(_scriptEventCallBackDict, progress),
                                   find(_objectReferenceDict, progress))
          .With(token());
    if (auto work = find(_onFinishedAdvEventDict, progress)) co_await work();
    // Some steps tell the server themselves.
    if (UserData::Inst().TutorialProgress() != progress || TutorialAPI::NextProgress() < 1) continue;
    auto reply =
        co_await TutorialAPI::Load("updateProgress", {{"next", TutorialAPI::NextProgress()}}, token());
    MasterData::Inst().UpdateData(reply);
    UserData::Inst().UpdateData(reply);
  }
}

static bool IsOnTop(ScreenName screen) {
  auto changer = ScreenChanger::Current();
  auto* top = changer ? changer->CurrentTopScene() : nullptr;
  return top && top->SceneID == int(screen);
}
Task<> TitleTutorialDispatcher::TransitionToMainScene(SceneInfo sceneInfo) {
  const ScreenName screen = sceneInfo.TopScene;
  if (screen == ScreenName::Invalid || IsOnTop(screen)) co_return;
  auto hub = Common::Inst();
  TouchGuardScope guard;
  if (auto changer = ScreenChanger::Current()) {
    co_await FadeHandler::SetupFadeOutAndSetFadeImage(screen, FadeHandler::TRANTION_TYPE_EXECUTE, token());
    changer->Execute(int(screen), sceneInfo.MainSceneParameters, LoadSceneMode::Stack);
  } else {
    if (!sceneInfo.MainSceneParameters.Parameters().empty())
      hub->SceneChanger->SetParam(MainSceneHost::FirstSceneParamsKey, sceneInfo.MainSceneParameters);
    hub->SceneChanger->SetParam(MainSceneHost::FirstSceneKey, screen);
    OnBeginSceneChange();
    hub->SceneChanger->ChangeSceneFromLocal("Main", 0.25f, true, false);
  }
  co_await Until([screen] { return IsOnTop(screen); }, token());
  hub->Fade->In(0.1f).Forget();
  guard.Release();
  if (sceneInfo.AdditiveScene != ScreenName::Invalid)
    ScreenChanger::Current()->Add(int(sceneInfo.AdditiveScene), sceneInfo.AdditiveSceneParameters);
}

// ---------------------------------------------------------------- what the player does
Task<> TitleTutorialDispatcher::FirstDownload() {
  TouchGuardScope guard;
  auto reply = co_await TutorialAPI::Load("getFirstDownloadFile", {}, token());
  guard.Release();
  const auto addresses = reply.GetArrayValue<std::string>("download_addressable_asset");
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
  PlayerNameWindow::Create(
      reply.GetValue<std::string>("VuvirUserName"), [isSaved] { *isSaved = true; }, false);
  co_await Until([isSaved] { return *isSaved; }, token());
}
Task<bool> TitleTutorialDispatcher::CheckSkip() {
  if (MasterData::Inst().MASTER_FIRST_TUTORIAL->can_use_skip != 1) co_return false;
  auto isSkipped = std::make_shared<bool>(false);
  auto windows = Common::Inst()->WindowManager;
  co_await windows
      ->OpenAsync<FirstTutorialSkipWindow>(LayerName::MAIN, WindowName::FIRST_TUTORIAL_SKIP,
                                           [isSkipped](Ptr<FirstTutorialSkipWindow> w) {
                                             w->Init([isSkipped](bool skip) { *isSkipped = skip; });
                                           })
      .With(token());
  co_await Until([windows] { return windows->GetOpenWindowCount() == 0; }, token());
  co_return *isSkipped;
}
Task<> TitleTutorialDispatcher::StartDemoBattle() {
  _battleController = object()->GetOrAdd<FirstTutorialBattleController>();
  co_await _battleController->LoadPartyEditScene();
}
Task<> TitleTutorialDispatcher::SelectFirstUnit() {
  TouchGuardScope guard;
  auto reply = co_await TutorialAPI::Load("getSelectableUnits", {}, token());
  auto changer = ScreenChanger::Current();
  SceneParameters parameters;
  parameters.SetValue("selectable_units", reply.Map());
  auto operation = changer->Add(int(ScreenName::SelectFirstUnit), std::move(parameters));
  co_await operation->AwaitInstantiateFinished(token());
  auto screen = operation->SceneInstance()->object()->GetInChildren<FirstTutorialSelectUnitSceneManager>();
  co_await Until([screen] { return !screen || screen->IsFinishedFadeIn(); }, token());
  guard.Release();
  if (auto script = reply.GetNestResult("FirstTutorial").GetValue<std::string>("Script"); !script.empty())
    co_await Common::Inst()->AdvManager->PlayTutorialAdvOverlay(script, false).With(token());
  co_await Until([screen] { return !screen || screen->IsFinishedSelectSequence(); }, token());
  if (changer) changer->Remove(int(ScreenName::SelectFirstUnit));
}
Task<> TitleTutorialDispatcher::PlayTrustScenario() {
  TouchGuardScope guard;
  auto reply = co_await TutorialAPI::TryLoad("getTrustScenario", {}, token());
  guard.Release();
  if (auto script = reply.GetNestResult("FirstTutorial").GetValue<std::string>("Script"); !script.empty())
    co_await Common::Inst()->AdvManager->PlayTutorialAdvOverlay(script, true).With(token());
}
Task<> TitleTutorialDispatcher::GoHome() {
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::Home, FadeHandler::TRANTION_TYPE_EXECUTE,
                                                    token());
  ScreenChanger::Current()->Execute(int(ScreenName::Home), {}, LoadSceneMode::Stack);
  co_await Until([] { return IsOnTop(ScreenName::Home); }, token());
}
Task<> TitleTutorialDispatcher::ReinforceUnit() {
  TouchGuardScope guard;
  auto& units = UserData::Inst().USER_UNIT_LIST;
  const int64_t unit = units.empty() ? 0 : (*units.begin())->user_unit_id;
  TutorialAPI::Merge(co_await TutorialAPI::TryLoad(
      "reinforceUnit", {{"next", TutorialAPI::NextProgress()}, {"user_unit_id", unit}}, token()));
}
