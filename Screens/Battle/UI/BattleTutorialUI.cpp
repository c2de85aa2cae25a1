#include "Screens/Battle/UI/BattleTutorialUI.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/Utils/UiActivityController.h"
#include "Screens/Battle/Action/BaseUnitAction.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/UI/BattleMenuUI.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/UI/BattleUnitUI.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
using CommandType = BattleTutorialSettings::CommandType;
using FocusItemType = BattleTutorialSettings::FocusItemType;

Ptr<BattleTutorialUI> BattleTutorialUI::Make(Ptr<SceneObject> parent) {
  auto shade = Make::Box("UiActivity", parent, BoxStyle::Flat({20, 10, 40, 170}));
  shade->element()->Fill();
  shade->object()->Add<Canvas>();
  shade->object()->SetActive(false);
  auto root = Make::Node("Tutorial", parent);
  root->Fill();
  root->object()->Add<Canvas>();
  auto ui = root->object()->Add<BattleTutorialUI>();
  ui->_activity = shade->object()->Add<UiActivityController>();

  auto next = Make::Box("ButtonNext", root->object(), BoxStyle::Flat({0, 0, 0, 0}));
  next->element()->Fill();
  next->object()->Add<Button>()->clicked.Add(ui, [ui] { ui->_isNext = true; });
  ui->_btnNext = next->object();
  auto balloon = Make::Line("Message", root->object(), Direction::COLUMN, 10, Sides::Of(40, 26));
  balloon->object()->Add<Image>()->look = Make::PanelLook();
  balloon->object()->GetOrAdd<CanvasGroup>()->blocksTouches = false;
  ui->_balloon = balloon->Get<Element>();
  ui->_balloon->fitHeight = true;
  ui->_message = balloon->object();
  ui->_txtMessageUnitName = Make::Text("UnitName", balloon->object(), "",
                                       {.size = 28, .weight = Weight::EXTRA, .color = Palette::PINK});
  ui->_txtMessage =
      Make::Text("Text", balloon->object(), "", {.size = 34, .color = Palette::DEEP, .wrap = true});
  ui->_btnNext->SetActive(false);
  ui->_message->SetActive(false);
  ui->_arrow = Make::Icon("Arrow", root->object(), "arrow_downward", 90, {255, 220, 90})->object();
  ui->_arrow->SetActive(false);
  return ui;
}

void BattleTutorialUI::Init(Ptr<BattleUIManager> ui, Ptr<BattleManager> battle,
                            const BattleTutorialSettings& settings) {
  _ui = ui;
  _battle = battle;
  _settings = settings;
  for (auto& data : _settings.ProcessList)
    _processList.push_back({.Data = &data, .Delay = data.PlayTimeDelay});
}
void BattleTutorialUI::OnBattleReady() { DoCommand(_settings.CommandAtBattleReady); }

bool BattleTutorialUI::IsDoneProcess(const std::string& processName) const {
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
  _playTime += dt;
  if (_isRunning || _battle->IsPause()) return;
  for (auto& process : _processList) {
    if (process.IsDone || process.Data->PlayTime > _playTime ||
        process.Data->Trigger == BattleTutorialSettings::TriggetType::MANUAL ||
        !IsDoneProcess(process.Data->ParentProcessName))
      continue;
    if (process.Delay > 0) {
      process.Delay -= dt;
      continue;
    }
    return OpenPaused(&process).Forget();
  }
}
Task<> BattleTutorialUI::OpenPaused(ProcessStatus* process) {
  _battle->Pause(false);
  Finally resume([battle = _battle] {
    if (battle) battle->PauseResume(false);
  });
  co_await Open(process);
}

Task<> BattleTutorialUI::Open(ProcessStatus* process) {
  process->IsDone = _isRunning = true;
  Finally end([ui = Ptr<BattleTutorialUI>(this)] {
    if (!ui) return;
    ui->_btnNext->SetActive(false);
    ui->_isRunning = false;
  });
  auto& data = *process->Data;
  _btnNext->SetActive(true);
  co_await _activity->OpenAsync(data.FadeTime);
  _activity->SetFocusUi(Get<Element>());
  DoCommand(data.CommandAtStart);
  for (auto& message : data.DataList) {
    auto items = Focus(message.FocusItem);
    for (auto& item : items) {
      item->object()->GetOrAdd<Canvas>();
      _activity->SetFocusUi(item, 0, message.IsArrow ? _arrow : nullptr, message.ArrowOffset,
                            message.ArrowAngle);
    }
    co_await ShowMessage(message);
    for (auto& item : items) _activity->ClearFocusUi(item);
  }
  co_await _activity->CloseAsync(data.FadeTime, {this, [this] { _activity->ClearFocusUiAll(); }});
  DoCommand(data.CommandAtEnd);
}

BattleTutorialUI::FocusItems BattleTutorialUI::Focus(FocusItemType items) const {
  FocusItems list;
  auto units = [&](const std::vector<BattleUnit*>& all, bool onlyReady) {
    for (auto* unit : all) {
      auto* ui = _ui->Find(*unit);
      if (ui && (!onlyReady || unit->GetExSkillUnitAction().CanInvoke(false)))
        list.push_back(ui->Get<Element>());
    }
  };
  auto& battle = _battle->Battle();
  if (HasFlag(items, FocusItemType::PLAYER_UNIT_UI))
    units(battle.PlayerBattleUnitList, false);
  else if (HasFlag(items, FocusItemType::PLAYER_UNIT_UI_ON_READY_EX_SKILL))
    units(battle.PlayerBattleUnitList, true);
  if (HasFlag(items, FocusItemType::ENEMY_UNIT_UI)) units(battle.EnemyBattleUnitList, false);
  constexpr std::pair<FocusItemType, BattleMenuUI::MenuType> kMenu[] = {
      {FocusItemType::MENU_PAUSE, BattleMenuUI::MenuType::BUTTON_PAUSE},
      {FocusItemType::MENU_AUTO, BattleMenuUI::MenuType::BUTTON_AUTO},
      {FocusItemType::MENU_SPEED, BattleMenuUI::MenuType::BUTTON_SPEED},
      {FocusItemType::MENU_SKIP, BattleMenuUI::MenuType::BUTTON_SKIP}};
  for (auto& [item, type] : kMenu)
    if (HasFlag(items, item)) list.push_back(_ui->Menu()->Item(type)->Get<Element>());
  if (HasFlag(items, FocusItemType::TIME_UI)) list.push_back(_ui->TimeUI());
  return list;
}

Task<> BattleTutorialUI::ShowMessage(BattleTutorialSettings::MessageData message) {
  _message->SetActive(true);
  _balloon->position = message.Position;
  _balloon->SetWidth(message.Width);
  _txtMessageUnitName->text = message.Name;
  for (auto& text : message.MessageList) {
    _txtMessage->text = text;
    co_await Until([this] { return _isNext; }, token());
    _isNext = false;
  }
  _isNext = false;
  _message->SetActive(false);
}

void BattleTutorialUI::DoCommand(CommandType command) {
  auto menu = _ui->Menu();
  if (HasFlag(command, CommandType::LOCK_MENU)) menu->SetLocked(true);
  if (HasFlag(command, CommandType::UNLOCK_MENU)) menu->SetLocked(false);
  const int locks =
      int(HasFlag(command, CommandType::LOCK_EX_SKILL)) - int(HasFlag(command, CommandType::UNLOCK_EX_SKILL));
  if (locks) _battle->LockExSkill(locks, _settings.IgnoreLockExSkillUnitId);
  for (int i = 0; i < int(BattleMenuUI::MenuType::COUNT); ++i)  // a lock and an unlock bit for each button
    for (bool isLock : {true, false})
      if (int(command) & (isLock ? 32 : 64) << 2 * i) menu->SetLockMenu(BattleMenuUI::MenuType(i), isLock);
}
