/*
 * Runs an ex-skill's show as one chain of tasks: an optional tutorial, the cut-in, the focus on
 * the unit's panel and its targets, the attack motion and the bullets. Play wraps Perform, which
 * locks the interface and hands over to PlayOnPanels. Scope guards undo the lock and call onEnd on
 * every way out, also when a wait is cancelled. _ui and _action are shared by all the steps, so
 * one component plays one skill at a time.
 */
#include "Screens/Battle/UI/ExSkillPresentation.h"

#include "Libraries/Orrel/Utils/SimpleFade.h"
#include "Libraries/Orrel/Utils/UiActivityController.h"
#include "Screens/Battle/Action/BaseUnitAction.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Stage/BattleSoundManager.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/BaseStateEffectTrigger.h"
#include "Screens/Battle/UI/BattleBulletUI.h"
#include "Screens/Battle/UI/BattleTutorialUI.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/UI/PvP/BattlePvPUI.h"
#include "Screens/Battle/UI/StateEffectObjectPool.h"
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
using PlayEffectMode = BattleStageShow::PlayEffectMode;

COMPONENT(ExSkillPresentation)

namespace {
constexpr float HUD_FADE_OUT = .5f, HUD_FADE_IN = .1f, SHORT_FOCUS_FADE = .1f, LATE_CHEERS_DELAY = .5f;
}

Task<> ExSkillPresentation::Play(Ptr<BattleUIManager> ui, ExSkillUnitAction* action,
                                 std::function<void()> onEnd) {
  _ui = ui;
  _action = action;
  const bool isExplained = ui->TutorialUI && action->Unit.Status.Team == UnitConst::TeamType::PLAYER;
  {
    // The inner block ends before the second explanation, so onEnd has already run when that one
    // opens; this is why it has to pause the battle itself. If the battle is gone, onEnd is not
    // called.
    Finally release([onEnd, battle = ui->Battle()] {
      if (battle) onEnd();
    });
    if (isExplained) co_await Explain("FirstExSkillStart", false);
    co_await Perform();
  }
  if (isExplained) co_await Explain("FirstExSkillFinish", true);
}

Task<> ExSkillPresentation::Perform() {
  _ui->SetUiLocked(true);
  _ui->ShowFooter(false);
  _ui->PvPUI->IsLockTransition = true;
  // Holds its own pointer to the manager, so the clean-up does not reach through this component.
  // It undoes the three settings above in reverse order, after clearing the target marks.
  Finally unlock([ui = _ui] {
    if (!ui) return;
    for (auto& panel : ui->UnitUiList())
      if (panel) panel->HideSkillTarget();
    ui->PvPUI->IsLockTransition = false;
    ui->ShowFooter(true);
    ui->SetUiLocked(false);
  });
  const auto mode = _ui->ModeOf(*_action);
  const bool isShort = mode == PlayEffectMode::SHORT;
  if (!isShort) _ui->UiFade->SetFade(0, HUD_FADE_OUT);
  co_await _ui->PlayExSkillEffect(&_action->Unit, mode).With(_ui->Battle()->token());
  if (!isShort) _ui->UiFade->SetFade(1, HUD_FADE_IN);
  // The short mode leaves the HUD in place and fades the focus in over .1; the others have just
  // faded the HUD and open the focus with no fade.
  co_await PlayOnPanels(isShort ? SHORT_FOCUS_FADE : 0);
  if (!isShort) co_return;
  _ui->Sound->PlaySE(BattleSoundManager::SoundLabel::SE_EX_SKILL_FIRE);
  _ui->Sound->PlayCheersSound(LATE_CHEERS_DELAY);
}

Task<> ExSkillPresentation::PlayOnPanels(float fadeTime) {
  auto panel = _ui->Find(_action->Unit);
  // Without a panel there is nothing to focus, but in the short mode Perform still plays its
  // sounds.
  if (!panel) co_return;
  auto& config = _ui->Battle()->Battle().Config;
  auto activity = _ui->UiActivity;
  panel->SetExSkillActive(true);
  co_await activity->OpenAsync(fadeTime).With(_ui->Battle()->token());
  panel->SetDisplayEffectAndCc(false);
  activity->SetFocusUi(panel->Get<Element>(), 1);
  FocusTargets();
  co_await Wait(config.ExSkillActionDelayBefore);

  panel->OneShotObjectPool->CleanAll();
  panel->PlayAttackMotion(StateEffectConst::TriggerEvent::EX_SKILL);
  // Bullets fly only when the preload gives a delay above 0. FireBullets relies on this check, as
  // it does not test PreloadInfo itself.
  if (auto* preload = _action->PreloadInfo; preload && preload->MaxDelay > 0) {
    co_await Wait(config.ExSkillBulletDelayBefore);
    FireBullets();
    co_await Wait(preload->MaxDelay + config.ExSkillBulletDelayAfter);
  }
  co_await activity->CloseAsync(config.ExSkillCloseFadeDuration).With(_ui->Battle()->token());
  activity->ClearFocusUiAll();
  panel->SetDisplayEffectAndCc(true);
  panel->SetExSkillActive(false);
}

void ExSkillPresentation::FocusTargets() {
  if (!_action->PreloadInfo) return;
  for (auto& [trigger, targets] : _action->PreloadInfo->TriggerTargetDic)
    for (auto* target : targets.PresetTargetList) {
      auto panel = _ui->Find(*target);
      if (!panel) continue;
      _ui->UiActivity->SetFocusUi(panel->Get<Element>());
      // A unit that targets itself is focused but gets no target mark.
      if (target != &_action->Unit) panel->ShowSkillTarget(_action->Unit);
    }
}
void ExSkillPresentation::FireBullets() {
  constexpr int ABOVE_PANELS = 2;
  for (auto& [trigger, targets] : _action->PreloadInfo->TriggerTargetDic)
    for (auto* target : targets.PresetTargetList) {
      auto& settings = *trigger->Settings;
      auto bullet =
          BattleBulletUI::Fire(*_ui, settings.BulletTemplatePath, _action->Unit, *target, settings.Delay);
      if (!bullet) continue;
      // The battle stands still meanwhile, so the bullets must move by unscaled time, as Wait
      // does.
      bullet->UpdateMode = BattleBulletUI::BulletUpdateMode::UNSCALED;
      _ui->UiActivity->SetFocusUi(bullet->Get<Element>(), ABOVE_PANELS);
    }
}

Task<> ExSkillPresentation::Explain(std::string tutorialProcess, bool pausesBattle) {
  auto tutorial = _ui->TutorialUI;
  auto* process = tutorial->GetActiveProcess(tutorialProcess);
  if (process) co_await (pausesBattle ? tutorial->OpenPaused(process) : tutorial->Open(process));
}
Task<> ExSkillPresentation::Wait(double seconds) {
  // Closing either this component or the battle ends the wait.
  CancelSource either(token(), _ui->Battle()->token());
  co_await Seconds(seconds, Clock::UNSCALED, either.token());
}
