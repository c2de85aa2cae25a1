#include "Screens/Battle/UI/BattleMenuUI.h"

#include "Engine/Data/Json.h"
#include "Engine/Ui/Make.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/UI/BattleLogUI.h"
#include "Screens/Battle/UI/BattleMenuUnitDetailUI.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/YesNoWindow.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;
using StageConst::PlaySpeedMode;

void BattleMenuUI::BattleMenuSaveData::Load() {
  auto hub = Common::Inst();
  if (!hub) return;
  const std::string json = hub->SharedPrefs->Get(SHARED_PREFS_KEY, "");
  if (json.empty()) return Save();  // the defaults are kept from the first battle on
  try {
    BattleMenuSaveData stored;
    Fill(stored, Json::Read(json));
    *this = stored;
  } catch (const std::exception&) {  // unreadable options are the defaults
  }
}
void BattleMenuUI::BattleMenuSaveData::Save() const {
  if (auto hub = Common::Inst()) hub->SharedPrefs->Set(SHARED_PREFS_KEY, ToJson(*this));
}

static void SetCaption(Ptr<Button> button, const std::string& caption) {
  button->object()->Find("Text")->Get<Label>()->text = caption;
}

Ptr<BattleMenuUI> BattleMenuUI::Make(Ptr<SceneObject> parent) {
  auto line = Make::Line("Menu", parent, Direction::ROW, 14);
  auto element = line->Get<Element>();
  element->SetAnchors(1, 1, 1, 1);
  element->pivot = {1, 1};
  element->position = {-28, -24};
  element->fitWidth = element->fitHeight = true;
  auto ui = line->object()->Add<BattleMenuUI>();
  auto button = [&](const char* name, const char* caption, Make::Face face) {
    auto b = Make::Button(name, line->object(), caption, face);
    b->Get<Element>()->wish = {168, 72};
    b->Get<Element>()->least = {168, 72};
    return b;
  };
  ui->_background = Make::Round("ButtonBackground", line->object(), "home", 72);
  ui->_auto = button("ToggleAuto", "AUTO", Make::Face::WHITE);
  ui->_speed = button("ButtonSpeedModeUI", "x1", Make::Face::WHITE);
  ui->_skip = button("ButtonSkip", "SKIP", Make::Face::WHITE);
  ui->_pause = button("ButtonOpenPauseUI", "PAUSE", Make::Face::PINK);
  return ui;
}

void BattleMenuUI::Init(Ptr<BattleUIManager> ui, Ptr<BattleManager> battle) {
  _ui = ui;
  _battle = battle;
  SaveData.Load();
  auto& settings = battle->StartParams->Response.UserBattle.Settings;
  const bool isFullAuto = settings.IsFullAuto();
  auto showAuto = [this] {
    const bool isOn = _battle->Battle().IsAutoExSkill;
    SetCaption(_auto, isOn ? "AUTO" : "MANUAL");
    const auto face = isOn ? Make::Face::MINT : Make::Face::WHITE;
    _auto->object()->Get<Image>()->look = Make::FaceOf(face, 36);
    _auto->object()->Find("Text")->Get<Label>()->color = Make::InkOn(face);
  };
  battle->SetAutoExSkill(isFullAuto || SaveData.IsAutoExSkill);
  showAuto();
  const bool canSpeed = settings.CanSpeedControl() && !settings.IsFirstTutorial();
  battle->ChangeSpeed(canSpeed ? PlaySpeedMode(SaveData.PlaySpeedMode) : PlaySpeedMode::BASE);
  ShowSpeed();
  _auto->object()->SetActive(!isFullAuto);
  _speed->object()->SetActive(settings.CanSpeedControl());
  _skip->object()->SetActive(settings.CanSkip());
  _background->object()->SetActive(settings.CanBackground() && Common::Inst());
  _background->clicked.Add(this, &BattleMenuUI::ToBackground);
  _auto->clicked.Add(this, [this, showAuto] {
    SaveData.IsAutoExSkill = !_battle->Battle().IsAutoExSkill;
    _battle->SetAutoExSkill(SaveData.IsAutoExSkill);
    SaveData.Save();
    showAuto();
  });
  _speed->clicked.Add(this, [this] { OnSpeed(); });
  _skip->clicked.Add(this, [this] { _battle->Skip(); });
  _pause->clicked.Add(this, &BattleMenuUI::OnPause);
}

void BattleMenuUI::SetLockMenu(MenuType type, bool isLocked) {
  _isLocked[int(type)] = isLocked;
  if (auto button = Item(type)) button->interactable = !isLocked;
}
void BattleMenuUI::SetLocked(bool isLocked) {
  for (int i = 0; i < int(MenuType::COUNT); ++i) SetLockMenu(MenuType(i), isLocked);
}

void BattleMenuUI::OnSpeed() {
  constexpr PlaySpeedMode kNext[] = {PlaySpeedMode::X1, PlaySpeedMode::X2, PlaySpeedMode::X4,
                                     PlaySpeedMode::BASE};
  _battle->ChangeSpeed(kNext[int(_battle->PlaySpeedMode()) & 3]);
  SaveData.PlaySpeedMode = int(_battle->PlaySpeedMode());
  SaveData.Save();
  ShowSpeed();
}
// The live goes on without the player, who finds it again at home.
Task<> BattleMenuUI::ToBackground() {
  auto launcher = BattleLauncher::Inst();
  if (!launcher || !launcher->CanBackground()) co_return;
  co_await launcher->DoBackgroundAsync();
  Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(ScreenName::Home);
}
void BattleMenuUI::ShowSpeed() {
  constexpr const char* kFaces[] = {"x1", "x1", "x2", "x4"};
  SetCaption(_speed, kFaces[int(_battle->PlaySpeedMode()) & 3]);
}

Task<> BattleMenuUI::OnPause() {
  if (_popup || !_battle->IsPlaying() || _battle->Battle().IsLockedFixedUpdateByOrderExSkillAction) co_return;
  _battle->Pause(true);
  auto& settings = _battle->StartParams->Response.UserBattle.Settings;
  auto& stage = _battle->StageStatus();
  // The stage goes dark behind the units, so that they can be looked at.
  _shade = Make::Box("Shade", _ui->Hud(), BoxStyle::Flat({35, 25, 55, 190}))->object();
  _shade->Get<Element>()->Fill();
  _shade->SetAsFirstSibling();
  auto panel = Make::Line("PausePopup", _ui->object(), Direction::ROW, 30, Sides::Of(30, 20));
  _popup = panel->object();
  _popup->Add<Image>()->look = Make::PanelLook();
  panel->Get<Element>()->SetSize({1840, 356});
  panel->Get<Element>()->position = {0, -6};

  auto info = Make::Line("Info", _popup, Direction::ROW, 20, Sides::Of(20, 10));
  info->Get<Element>()->grow = 1;
  _info = info->object();
  auto facts = Make::Line("Facts", _info, Direction::COLUMN, 12);
  facts->Get<Element>()->grow = 1;
  auto text = [&](const std::string& value, float size, Color color) {
    if (!value.empty())
      Make::Text("Text", facts->object(), value, {.size = size, .weight = Weight::BOLD, .color = color});
  };
  text(stage.StageTitleTop + (stage.StageTitleBottom.empty() ? "" : "  " + stage.StageTitleBottom), 36,
       Palette::DEEP);
  auto& song = stage.Data.Song;
  text(song.Title.empty() ? "" : "♪ " + song.Title + (song.Artist.empty() ? "" : " / " + song.Artist), 28,
       Palette::PINK);
  std::string credits = song.Lyricist.empty() ? "" : "作詞：" + song.Lyricist + "  ";
  text(song.Composer.empty() ? credits : credits + "作曲：" + song.Composer, 23, Palette::INK);
  auto buffs = Make::CheckBox("IsDisplayBuffUiOnLive", facts->object(), "ライブ中も効果アイコンを表示する");
  buffs->Get<Element>()->across = Place::START;
  buffs->SetSilently(SaveData.IsDisplayBuffUiOnLive);
  buffs->changed.Add(this, [this](bool isOn) {
    SaveData.IsDisplayBuffUiOnLive = isOn;
    SaveData.Save();
  });
  Make::Text("Message", facts->object(), "ユニットをタップすると、くわしい情報が見られます",
             {.size = 24, .color = Palette::INK});
  auto log = _ui->Log();
  log->object()->SetParent(_info);
  log->Get<Element>()->wish = {720, 300};
  log->IsDisplay(true);
  _unitDetailUi = BattleMenuUnitDetailUI::Make(_popup);
  _ui->IsDisplayBuffUi(true);

  auto buttons = Make::Line("Buttons", _popup, Direction::COLUMN, 14);
  buttons->along = Place::CENTRE;
  buttons->Get<Element>()->wish.x = 270;
  auto button = [&](const char* name, const char* caption, Make::Face face, auto f) {
    auto b = Make::Button(name, buttons->object(), caption, face);
    b->Get<Element>()->across = Place::FILL;
    b->clicked.Add(this, f);
    return b;
  };
  auto lockable = [&](MenuType type, Ptr<Button> b) {
    _items[int(type)] = b;
    SetLockMenu(type, _isLocked[int(type)]);
  };
  button("ButtonClosePauseUI", "再開する", Make::Face::PINK, [this] { ClosePause(); });
  if (settings.CanRetry())
    lockable(MenuType::BUTTON_RETRY,
             button("ButtonRetry", "やり直す", Make::Face::WHITE, &BattleMenuUI::RetryLive));
  if (settings.CanAbort())
    lockable(MenuType::BUTTON_ABORT,
             button("ButtonAbort", "中断", Make::Face::WHITE, &BattleMenuUI::ExitLive));
}
void BattleMenuUI::OnButtonUnitUI(const BattleUnit& unit) {
  const bool isShown = _unitDetailUi->TryShow(unit);
  if (!isShown) _unitDetailUi->Hide();
  _info->SetActive(!isShown);
  _ui->PlaySE(isShown ? "se_sys_button_go_light" : "se_sys_button_back");
}
void BattleMenuUI::ClosePause() {
  if (!_popup) return;
  auto log = _ui->Log();
  log->object()->SetParent(_ui->object());
  log->IsDisplay(false);
  _popup->Destroy();
  _shade->Destroy();
  _popup = {};
  _ui->IsDisplayBuffUi(SaveData.IsDisplayBuffUiOnLive);
  _battle->PauseResume(true);
}

Task<bool> BattleMenuUI::Ask(std::string title, std::string message, std::string yes) {
  auto windows = World::current->First<WindowManager>();
  if (!windows) co_return true;
  auto window = co_await windows->OpenAsync<YesNoWindow>(
      LayerName::MAIN, WindowName::YES_NO, [=](Ptr<YesNoWindow> w) { w->Init(title, message, yes, "戻る"); });
  co_return window&& co_await window->answer;
}
static std::string WithMore(std::string message, const std::string& more) {
  return more.empty() ? message : message + "\n" + more;
}
// The battle stays paused until it is closed, so that it cannot end while the player leaves.
Task<> BattleMenuUI::ExitLive() {
  auto& pause = _battle->StartParams->PauseEvent;
  if (!co_await Ask(
          "ライブ中断",
          WithMore("プレイ中のライブを途中終了します。\nよろしいですか？", pause.AbortAdditionalMessage),
          "中断する"))
    co_return;
  if (pause.AbortProc) co_return co_await pause.AbortProc();
  const bool isArena = _battle->StageStatus().Data.StageMode == BattleConst::StageMode::PVP_ATTACK;
  const auto screen = isArena ? ScreenName::PvpTop : ScreenName::Home;
  if (Common::Inst()) co_await FadeHandler::SetupFadeOutAndSetFadeImage(screen);
  if (auto changer = ScreenChanger::Current()) changer->Execute(int(screen), {}, LoadSceneMode::Single);
  if (auto launcher = BattleLauncher::Inst()) co_await launcher->CloseAsync();
}
Task<> BattleMenuUI::RetryLive() {
  auto running = _battle->StartParams;
  if (!co_await Ask("ライブやり直し",
                    WithMore("プレイ中のライブを最初からやり直します。\nよろしいですか？",
                             running->PauseEvent.RetryAdditionalMessage),
                    "やり直す"))
    co_return;
  auto again = std::make_shared<BattleStartParams>();
  again->Request = running->Request;
  again->ResultEvent = running->ResultEvent;
  again->PauseEvent = running->PauseEvent;
  if (auto launcher = BattleLauncher::Inst()) co_await launcher->OpenAsync(again, {.IsExistAlart = false});
}
