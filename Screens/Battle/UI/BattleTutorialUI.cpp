/*
 * Runs scripted tutorial steps over a battle. Init copies the settings and makes one status for
 * each process; OnUpdate then looks for the first process whose time, parent and delay allow it,
 * and opens it with the battle paused. Open shows the overlay, walks through the messages with
 * their focused controls, and closes again, with a command at either end. The flags _isRunning and
 * _isNext carry the state between these coroutines: one keeps a second step from starting, the
 * other tells that the player wants the next text.
 */
#include "Screens/Battle/UI/BattleTutorialUI.h"

#include "Libraries/Orrel/Utils/UiActivityController.h"
#include "Screens/Battle/Action/BaseUnitAction.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/UI/BattleMenuUI.h"
#include "Screens/Battle/UI/BattleTimeUI.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
using CommandType = BattleTutorialSettings::CommandType;

COMPONENT(BattleTutorialUI)
FIELDS_IN(BattleTutorialUI, Component, _processInterval, _btnNext, _rtfBalloon, _imgMessageUnitIcon,
          _txtMessageUnitName, _txtMessage, _arrow, _arrowOffset)

void BattleTutorialUI::Init(Ptr<BattleUIManager> ui, const BattleTutorialSettings& settings) {
  _ui = ui;
  _battle = ui->Battle();
  _btnNext->OnlyOnClick(this, &BattleTutorialUI::OnNextButton);
  // The copy must come before the loop, because each status points into _settings.ProcessList.
  // Changing that list later would leave the pointers dangling.
  _settings = settings;
  for (auto& data : _settings.ProcessList)
    _processList.push_back({.Data = &data, .Delay = data.PlayTimeDelay});
}
void BattleTutorialUI::OnBattleReady() { DoCommand(_settings.CommandAtBattleReady); }

bool BattleTutorialUI::IsDoneProcess(const std::string& processName) const {
  // No name means no parent to wait for. A name that isn't in the list is never done, so a process
  // that waits for it doesn't start by itself.
  if (processName.empty()) return true;
  for (auto& process : _processList)
    if (process.Data->ProcessName == processName) return process.IsDone;
  return false;
}
BattleTutorialUI::ProcessStatus* BattleTutorialUI::GetActiveProcess(const std::string& processName) {
  for (auto& process : _processList)
    if (process.Data->ProcessName == processName)
      return !process.IsDone && IsDoneProcess(process.Data->ParentProcessName) ? &process : nullptr;
  return nullptr;
}

void BattleTutorialUI::OnUpdate() {
  if (!_battle || !_battle->IsPlaying()) return;
  const float dt = World::current->unscaledDelta;
  // Counted in unscaled time, so battle speed doesn't matter, and before the pause check, so it
  // also grows during a pause for as long as the battle says it is playing.
  _playTime += dt;
  if (_isRunning || _battle->IsPause()) return;
  for (auto& process : _processList) {
    if (process.IsDone || process.Data->PlayTime > _playTime ||
        process.Data->Trigger == BattleTutorialSettings::TriggetType::MANUAL ||
        !IsDoneProcess(process.Data->ParentProcessName))
      continue;
    // The delay starts to run only once the time and parent conditions hold. With no parent, a
    // PlayTime of 10 and a Delay of 0.5 open at about 10.5. Later processes still get their turn
    // meanwhile.
    if (process.Delay > 0) {
      process.Delay -= dt;
      continue;
    }
    // Leaves the loop, so that one update opens at most one step.
    return OpenPaused(&process).Forget();
  }
}
Task<> BattleTutorialUI::OpenPaused(ProcessStatus* process) {
  _battle->Pause(false);
  // Resumes the battle however the step ends, and holds the battle itself so as not to depend on
  // this component.
  Finally resume([battle = _battle] {
    if (battle) battle->PauseResume(false);
  });
  co_await Open(process);
}

Task<> BattleTutorialUI::Open(ProcessStatus* process) {
  constexpr int ABOVE_FOCUS = 1;
  // The step counts as done from its start, so it can't be picked twice. Its children may pass
  // their parent check at once, but _isRunning holds them back in OnUpdate until the end.
  process->IsDone = _isRunning = true;
  _isNext = false;  // a second tap on the step before doesn't take this one's text away
  Finally end([this] {
    if (destroyed()) return;
    _btnNext->object()->SetActive(false);
    _isRunning = false;
  });
  auto& data = *process->Data;
  auto activity = _ui->UiActivity;
  _btnNext->object()->SetActive(true);
  co_await activity->OpenAsync(data.FadeTime);
  // This component takes level 1, while the controls focused in ShowFocused take 0.
  activity->SetFocusUi(Get<Element>(), ABOVE_FOCUS);
  DoCommand(data.CommandAtStart);
  for (auto& message : data.DataList) {
    co_await ShowFocused(message);
    if (_processInterval > 0) co_await Seconds(_processInterval, Clock::UNSCALED, token());
  }
  co_await activity->CloseAsync(data.FadeTime, {activity, &UiActivityController::ClearFocusUiAll});
  DoCommand(data.CommandAtEnd);
}

// The message is taken by value so that the coroutine has its own copy while it waits.
Task<> BattleTutorialUI::ShowFocused(BattleTutorialSettings::MessageData message) {
  const auto panels = PanelsOf(message.FocusItem);
  auto elements = ControlsOf(message.FocusItem);
  for (auto& panel : panels) {
    // Effects are hidden while a panel is in focus and must be shown again after the message.
    panel->SetDisplayEffectAndCc(false);
    elements.push_back(panel->Get<Element>());
  }
  for (auto& element : elements)
    _ui->UiActivity->SetFocusUi(element, 0, message.IsArrow ? _arrow : nullptr,
                                _arrowOffset + message.ArrowOffset, message.ArrowAngle);
  co_await ShowMessage(message);
  for (auto& element : elements) _ui->UiActivity->ClearFocusUi(element);
  for (auto& panel : panels) panel->SetDisplayEffectAndCc(true);
}

std::vector<Ptr<BattleUnitUI>> BattleTutorialUI::PanelsOf(FocusItemType items) const {
  auto panels = _ui->UnitUiList();
  // The predicate tells what to remove. Enemy panels need their own flag; player panels all stay
  // with PLAYER_UNIT_UI, or with the ready flag only those whose ex-skill can be invoked now.
  std::erase_if(panels, [items](auto& panel) {
    if (!panel->IsPlayer()) return !HasFlag(items, FocusItemType::ENEMY_UNIT_UI);
    if (HasFlag(items, FocusItemType::PLAYER_UNIT_UI)) return false;
    return !HasFlag(items, FocusItemType::PLAYER_UNIT_UI_ON_READY_EX_SKILL) ||
           !panel->Unit().GetExSkillUnitAction().CanInvoke(false);
  });
  return panels;
}
std::vector<Ptr<Element>> BattleTutorialUI::ControlsOf(FocusItemType items) const {
  auto menu = _ui->BattleMenuUI;
  const std::pair<FocusItemType, Ptr<Component>> controls[] = {
      {FocusItemType::MENU_PAUSE, menu->ButtonOpenPause},
      {FocusItemType::MENU_AUTO, menu->ToggleAuto},
      {FocusItemType::MENU_SPEED, menu->ButtonSpeed},
      {FocusItemType::MENU_SKIP, menu->ButtonSkip},
      {FocusItemType::TIME_UI, _ui->BattleTimeUI}};
  std::vector<Ptr<Element>> elements;
  for (auto& [item, control] : controls)
    if (HasFlag(items, item)) elements.push_back(control->Get<Element>());
  return elements;
}

Task<> BattleTutorialUI::ShowMessage(BattleTutorialSettings::MessageData message) {
  _rtfBalloon->object()->SetActive(true);
  _rtfBalloon->position = message.Position;
  _rtfBalloon->SetWidth(message.Width);
  _txtMessageUnitName->text = message.Name;
  for (auto& text : message.MessageList) {
    _txtMessage->text = text;
    co_await Until([this] { return _isNext; }, token());
    // Cleared after each text, so one tap moves on by one text and three texts take three taps.
    _isNext = false;
  }
  _isNext = false;
  _rtfBalloon->object()->SetActive(false);
}

void BattleTutorialUI::DoCommand(CommandType command) {
  auto menu = _ui->BattleMenuUI;
  if (HasFlag(command, CommandType::LOCK_MENU)) menu->SetLocked(true);
  if (HasFlag(command, CommandType::UNLOCK_MENU)) menu->SetLocked(false);
  if (HasFlag(command, CommandType::LOCK_EX_SKILL))
    _battle->LockExSkill(1, _settings.IgnoreLockExSkillUnitId);
  if (HasFlag(command, CommandType::UNLOCK_EX_SKILL))
    _battle->LockExSkill(-1, _settings.IgnoreLockExSkillUnitId);
  // The single bits are handled after the whole-menu ones, so one command can lock everything and
  // free one control. For i = 2, the speed button, the pause masks move up by 4 bits. If both bits
  // of a control are set, the unlock comes last and wins.
  for (int i = 0; i < BattleMenuUI::MENU_COUNT; ++i) {  // each control has the next two bits
    const auto type = BattleMenuUI::MenuType(i);
    if (int(command) & int(CommandType::LOCK_BUTTON_PAUSE) << 2 * i) menu->SetLockMenu(type, true);
    if (int(command) & int(CommandType::UNLOCK_BUTTON_PAUSE) << 2 * i) menu->SetLockMenu(type, false);
  }
}
