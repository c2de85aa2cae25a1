#include "Screens/Tutorial/TutorialScriptHooks.h"

#include "Screens/Home/AutoBattleWindow.h"
#include "Screens/Home/HomeLessonWindowView.h"
#include "Screens/Tutorial/FirstTutorialBattleController.h"
#include "Screens/Tutorial/FirstTutorialGachaSceneManager.h"
#include "Screens/Tutorial/TutorialScreens.h"
#include "Screens/Unit/LevelUp/UnitLevelUpControlView.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UI/ContentClickListener.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;
namespace Tutorial = AppConstData::Tutorial;

static Ptr<AbstractWindow> OpenWindow(WindowName name) {
  return Common::Inst()->WindowManager->GetWindow(LayerName::MAIN, name);
}

AdvManager::EventCallBacks TutorialScriptHooks::ForStep(int progress) {
  using Self = TutorialScriptHooks;
  const Hook highlightButton = Immediate([this](const Call& call) { HighlightButton(call.Target()); });
  switch (Tutorial::Progress(progress)) {
    case Tutorial::Progress::DemoBattle:
      return {{"wait_load_party_edit", Waiting(&Self::WaitLoadPartyEdit)},
              {"click_unit_icon", Waiting(&Self::ClickUnitIcon)},
              {"change_units", Waiting(&Self::ChangeUnits)}};
    case Tutorial::Progress::ReinforceUnit:
      return {{"wait_finish_reinforce", Waiting(&Self::WaitFinishReinforce)},
              {"highlight_btn", highlightButton}};
    case Tutorial::Progress::Equip:
      return {{"wait_finish_equip", Waiting(&Self::WaitFinishEquip)},
              {"wait_load_equip_view", Waiting(&Self::WaitLoadEquipView)}};
    case Tutorial::Progress::HomeLesson:
      return {{"highlight_lesson", Waiting(&Self::HighlightLesson)},
              {"set_button_treasure", Immediate([this](const Call& call) {
                 if (_lesson) _lesson->SetActiveButton(call.IsButtonOn());
               })},
              {"hide_lesson", Immediate([this](const Call&) { HideLesson(); })},
              {"wait_load_window", Waiting(&Self::WaitLoadWindow)},
              {"wait_finish_level_up", Waiting(&Self::WaitFinishLevelUp)},
              {"close_level_up", Waiting(&Self::CloseLevelUp)}};
    case Tutorial::Progress::Gacha:
      return {{"wait_finish_gacha", Waiting(&Self::WaitFinishGacha)}, {"highlight_btn", highlightButton}};
    default:
      return {};
  }
}

// ---------------------------------------------------------------- the two kinds of hook
Ptr<SceneObject> TutorialScriptHooks::Call::Target() const {
  return Story && Story->GetReferenceObject ? Story->GetReferenceObject(Args) : nullptr;
}
bool TutorialScriptHooks::Call::IsButtonOn() const {
  return Args.contains("button_on") && Args.at("button_on") == "true";
}

TutorialScriptHooks::Hook TutorialScriptHooks::Immediate(std::function<void(const Call&)> work) {
  return
      [work](Ptr<ScriptEngineCore> engine, const auto& args) { work({engine.As<ScriptEngineADV>(), args}); };
}
TutorialScriptHooks::Hook TutorialScriptHooks::Waiting(Work work) {
  return Immediate([me = Ptr(this), work](const Call& call) {
    call.Story->onWaitGameProcess = [me, work, call] { me->HoldStory(work, call).Forget(); };
  });
}
Task<> TutorialScriptHooks::HoldStory(Work work, Call call) {
  co_await (this->*work)(call);
  if (call.Story) call.Story->ClearWaitProcess();
}

// The mark belongs to the real button, so it has to go when that is used.
void TutorialScriptHooks::HighlightButton(Ptr<SceneObject> mark) {
  if (!mark) return;
  mark->SetActive(true);
  if (auto button = mark->GetInParents<Button>())
    button->clicked.Add(this, [mark] { mark->SetActive(false); });
}

// ---------------------------------------------------------------- the demo battle
Task<> TutorialScriptHooks::WaitLoadPartyEdit(Call) {
  return object()->GetOrAdd<FirstTutorialBattleController>()->LoadPartyEditScene();
}
Task<> TutorialScriptHooks::ClickUnitIcon(Call call) {
  co_await Until([&] { return bool(call.Target()); }, token());
  auto listener = call.Target()->GetInChildren<ContentClickListener>();
  if (listener && listener->OnPointerUpAction) listener->OnPointerUpAction();
}
Task<> TutorialScriptHooks::ChangeUnits(Call call) {
  if (auto battle = Get<FirstTutorialBattleController>())
    co_await battle->AwaitChangeUnitParts(call.Story->object());
}

// ---------------------------------------------------------------- the first idol grows
Task<> TutorialScriptHooks::Poll(bool (*isDone)(), float timeOut, float effectSeconds) {
  for (float waited = 0; !isDone() && waited <= timeOut; waited += Tutorial::WAIT_UPDATE_DURATION)
    co_await Seconds(Tutorial::WAIT_UPDATE_DURATION, token());
  co_await Seconds(effectSeconds, token());
}
Task<> TutorialScriptHooks::WaitFinishReinforce(Call) {
  auto isRaised = [] {  // the server hears of it after the story
    auto unit = UserData::Inst().GetUserUnitById(Tutorial::REINFORCE_TARGET_USER_UNIT_ID);
    auto shown = TutorialScreens::Find<UnitLevelUpControlView>(ScreenName::UnitDetail);
    return (unit && unit->level > 1) || (shown && shown->Level() > 1);
  };
  return Poll(isRaised, Tutorial::REINFORCE_TIME_OUT_SECONDS, Tutorial::REINFORCE_EFFECT_PLAY_SECONDS);
}
Task<> TutorialScriptHooks::WaitFinishEquip(Call) {
  auto isAnyWorn = [] {
    return std::ranges::any_of(UserData::Inst().USER_UNIT_EQUIPMENT_LIST,
                               [](auto& equipment) { return equipment->equip_user_unit_id != 0; });
  };
  return Poll(isAnyWorn, Tutorial::EQUIP_TIME_OUT_SECONDS, Tutorial::EQUIP_EFFECT_PLAY_SECONDS);
}
Task<> TutorialScriptHooks::WaitLoadEquipView(Call call) {
  co_await Until([view = call.Target()] { return !view || view->activeInTree(); }, token());
}

// ---------------------------------------------------------------- the lesson room
Task<> TutorialScriptHooks::HighlightLesson(Call call) {
  auto isShown = [&] {
    _lesson = TutorialScreens::Find<HomeLessonWindowView>(ScreenName::Home);
    return _lesson && _lesson->IsShowLessonWindow() && call.Target();
  };
  co_await Until(isShown, token());
  _lesson->object()->SetParent(call.Target(), true);
  if (call.Args.contains("sibling"))
    _lesson->object()->SetSiblingIndex(Value(call.Args.at("sibling")).To<int>());
  _lesson->SetActiveButton(call.IsButtonOn());
}
void TutorialScriptHooks::HideLesson() {
  auto lesson = std::exchange(_lesson, nullptr);
  if (!lesson) return;
  lesson->SetParentOriginal();
  lesson->SetActiveButton(true);
}
Task<> TutorialScriptHooks::WaitLoadWindow(Call) {
  auto isLoaded = [] {
    auto rewards = OpenWindow(WindowName::AUTO_BATTLE_WINDOW).As<AutoBattleWindow>();
    return rewards && rewards->IsLoadedAutoReward();
  };
  co_await Until(isLoaded, token());
}
Task<> TutorialScriptHooks::WaitFinishLevelUp(Call) {
  auto isOpened = [] {
    auto levelUp = OpenWindow(WindowName::PLAYER_LEVEL_UP);
    return levelUp && levelUp->IsOpened();
  };
  co_await Until(isOpened, token());
}
Task<> TutorialScriptHooks::CloseLevelUp(Call) {
  return Common::Inst()->WindowManager->CloseAllWindow(nullptr, token());
}

// ---------------------------------------------------------------- the draw
// The player taps through it, so the story steps aside meanwhile.
Task<> TutorialScriptHooks::WaitFinishGacha(Call call) {
  auto screen = TutorialScreens::Find<FirstTutorialGachaSceneManager>(ScreenName::FirstTutorialGacha);
  const auto story = call.Story->object();
  TutorialScreens::SetActiveAdvCanvas(story, false);
  co_await Until([screen] { return !screen || screen->FinishPlayGacha(); }, token());
  TutorialScreens::SetActiveAdvCanvas(story, true);
}
