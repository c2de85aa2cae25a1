/*
 * Ties the battle's controls to the running battle and to the player's saved choices. Init reads
 * SaveData, applies speed and automatic ex-skills, and decides which controls this stage shows;
 * the button and toggle handlers do nothing until it has set _battle. After that, presses arrive
 * by control name and go to the battle or to the pause popup, and a new speed or automatic setting
 * is saved at once. Locks are a separate layer that changes how a control responds, not whether it
 * is shown.
 */
#include "Screens/Battle/UI/BattleMenuUI.h"

#include "Libraries/Orrel/Utils/ColorSwitchUI.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Popup/BattleMenuPopup.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/UI/ShowByName.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Common.h"

using namespace Engine;
using StageConst::PlaySpeedMode;

FIELDS_IN(ButtonSpeedModeUI, Component, _speedInfoList)
COMPONENT(BattleMenuUI)
FIELDS_IN(BattleMenuUI, BaseUIBehaviour, BattleMenuPopup, RtfSwitchPauseUI, RtfPauseMenu, ButtonOpenPause,
          ButtonClosePause, ButtonSpeed, ButtonSkip, ButtonRetry, ButtonAbort, ToggleAuto, _buttonSpeedModeUI,
          _objManual, PauseObjects, LiveObjects)

constexpr int LOW_QUALITY = 10, SPEED_MODE_COUNT = int(PlaySpeedMode::X4) + 1;

void ButtonSpeedModeUI::SetPlaySpeedMode(PlaySpeedMode mode) { ShowByName(_speedInfoList, mode); }

// ---------------------------------------------------------------- what the player has chosen
static const AppData* Settings() { return Common::Inst() ? Common::Inst()->AppData() : nullptr; }
// Both checks answer false while Common or its AppData is missing, so nothing is reduced then.
bool BattleMenuUI::IsOffHitEffect() { return Settings() && Settings()->BattleUIEffect == LOW_QUALITY; }
bool BattleMenuUI::IsReduceLiveFan() { return Settings() && Settings()->BattleMobCapacity == LOW_QUALITY; }

void BattleMenuUI::Init(Ptr<BattleUIManager> ui) {
  _battle = ui->Battle();
  SaveData.Load();
  auto& settings = _battle->Battle().Settings;
  ToggleAuto->SetSilently(SaveData.IsAutoExSkill);
  _objManual->SetActive(!SaveData.IsAutoExSkill);
  const bool canChoose = settings.CanSpeedControl() && !settings.IsFirstTutorial();
  // The saved speed counts only where the player may choose one. The button is then drawn from
  // what the battle reports, because the battle may settle on another speed than the one asked
  // for.
  _battle->ChangeSpeed(canChoose ? PlaySpeedMode(SaveData.PlaySpeedMode) : PlaySpeedMode::BASE);
  _buttonSpeedModeUI->SetPlaySpeedMode(_battle->PlaySpeedMode());
  ui->SetDisplayBuffUi(SaveData.IsDisplayBuffUiOnLive);

  ButtonSkip->object()->SetActive(settings.CanSkip());
  ButtonSpeed->object()->SetActive(settings.CanSpeedControl());
  ToggleAuto->object()->SetActive(!settings.IsFullAuto());
  // A retry sends the request again, and an offline battle has none.
  ButtonRetry->object()->SetActive(settings.CanRetry() && !_battle->StartParams->Request->IsOffline);
  ButtonAbort->object()->SetActive(settings.CanAbort());
  ShowPaused(false);
}

// ---------------------------------------------------------------- the controls
void BattleMenuUI::OnButton(std::string name) {
  if (!_battle) return;
  if (name == "ButtonOpenPauseUI") OpenPause();
  if (name == "ButtonClosePauseUI") ClosePause();
  if (name == "ButtonSpeedModeUI") NextSpeed();
  if (name == "ButtonSkip") _battle->Skip();
  if (name == "ButtonAbort") BattleMenuPopup->ExitLive();
  if (name == "ButtonRetry") BattleMenuPopup->RetryLive();
}
// The menu may be created after `Init`, when the display comes in.
bool BattleMenuUI::OnToggleInit(std::string name) { return name == "ToggleAuto" && SaveData.IsAutoExSkill; }
void BattleMenuUI::OnToggle(std::string name, bool isOn, bool) {
  if (name != "ToggleAuto" || !_battle) return;
  _battle->SetAutoExSkill(isOn);
  _objManual->SetActive(!isOn);
  SaveData.IsAutoExSkill = isOn;
  SaveData.Save();
}

void BattleMenuUI::PressPause() {
  // The press goes through the button itself, so a locked pause button stops this route too.
  auto button = BattleMenuPopup->IsOpen() ? ButtonClosePause : ButtonOpenPause;
  if (button->running() && button->IsInteractable()) button->Press();
}
void BattleMenuUI::OpenPause() {
  if (BattleMenuPopup->IsOpen() || BattleMenuPopup->IsBusy()) return;
  // A battle that something else has paused, such as a tutorial step, doesn't open the menu. The
  // callback holds its own battle pointer and so doesn't need this menu to resume.
  if (!_battle->IsPlaying() || _battle->IsPause()) return;
  ShowPaused(true);
  _battle->Pause(true);
  BattleMenuPopup->OpenAsync({_battle, [battle = _battle] { battle->PauseResume(true); }}).Forget();
}
void BattleMenuUI::ClosePause() {
  // The battle isn't resumed here: that is left to the callback that OpenPause gave the popup.
  if (!BattleMenuPopup->CanUiControl()) return;
  ShowPaused(false);
  BattleMenuPopup->CloseAsync(false).Forget();
}
void BattleMenuUI::ShowPaused(bool isPaused) {
  for (auto& shown : PauseObjects) shown->SetActive(isPaused);
  for (auto& shown : LiveObjects) shown->SetActive(!isPaused);
}

// The battle passes over the speeds that it doesn't allow.
void BattleMenuUI::NextSpeed() {
  // The remainder wraps the last mode, X4, round to 0.
  _battle->ChangeSpeed(PlaySpeedMode((int(_battle->PlaySpeedMode()) + 1) % SPEED_MODE_COUNT));
  _buttonSpeedModeUI->SetPlaySpeedMode(_battle->PlaySpeedMode());
  // Saves the speed the battle took, not the one requested.
  SaveData.PlaySpeedMode = int(_battle->PlaySpeedMode());
  SaveData.Save();
}

// ---------------------------------------------------------------- locks
Ptr<Selectable> BattleMenuUI::Control(MenuType type) const {
  // The order must follow MenuType, since the type is the index: BUTTON_SPEED is 2 and gives
  // ButtonSpeed. A type out of range gives null, which SetLockMenu passes over.
  const Ptr<Selectable> controls[] = {ButtonOpenPause, ToggleAuto,  ButtonSpeed,
                                      ButtonSkip,      ButtonRetry, ButtonAbort};
  return int(type) >= 0 && int(type) < MENU_COUNT ? controls[int(type)] : nullptr;
}
void BattleMenuUI::SetLockMenu(MenuType type, bool isLocked) {
  auto lock = [isLocked](Ptr<Selectable> control) {
    if (!control) return;
    control->interactable = !isLocked;
    control->dims = false;
    control->object()->GetOrAdd<ColorSwitchUI>()->SetIsOn(isLocked);
  };
  lock(Control(type));
  // Opening and closing the pause are two buttons under one menu type, so they must be locked
  // together.
  if (type == MenuType::BUTTON_PAUSE) lock(ButtonClosePause);
}
void BattleMenuUI::SetLocked(bool isLocked) {
  // This overwrites locks set one by one. _isLocked keeps only the last call made here; a later
  // SetLockMenu doesn't change it.
  for (int i = 0; i < MENU_COUNT; ++i) SetLockMenu(MenuType(i), isLocked);
  _isLocked = isLocked;
}
