/*
 * Runs the pause menu over a battle. Init must come first, because the other methods reach the
 * battle, the panels and the sound through `_ui`. OpenAsync darkens the screen and lifts the
 * units' panels and the controls above it; CloseAsync undoes this and runs the callback that
 * OpenAsync stored. `_isBusy` is set while either runs, which turns CanUiControl off. Taps on
 * panels lead to the unit's details or the buff balloon, and ExitLive and RetryLive ask before
 * Leave or Retry acts.
 */
#include "Screens/Battle/Popup/BattleMenuPopup.h"

#include "Libraries/Orrel/Utils/UiActivityController.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/Popup/BattleMenuBuffDescPanel.h"
#include "Screens/Battle/Popup/BattleMenuUnitDetailUI.h"
#include "Screens/Battle/Stage/BattleSoundManager.h"
#include "Screens/Battle/UI/BattleLogUI.h"
#include "Screens/Battle/UI/BattleMenuUI.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"
#include "Screens/Global/GlobalFooter.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/Window/AskYesNo.h"

using namespace Engine;
using SoundLabel = BattleSoundManager::SoundLabel;

COMPONENT(BattleMenuPopup)
FIELDS_IN(BattleMenuPopup, Component, Log, _textStageTitle, _textSongTitle, _textSongArtist,
          _textSongLyricist, _textSongComposer, _unitDetailUi, _buffDescPanel, _cbbIsDisplayBuffUiOnLive,
          _objBg, _fadeColor)

// How far above the dark they are lifted.
constexpr int PANEL_ORDER = 2, CONTROL_ORDER = 3;

void BattleMenuPopup::Init(Ptr<BattleUIManager> ui) {
  _ui = ui;
  _unitDetailUi->Init(ui->UnitUiList());
  auto menu = ui->BattleMenuUI;
  // The box takes the saved choice before the handler is added, so this first setting is not
  // written back through it.
  _cbbIsDisplayBuffUiOnLive->Initialize(menu->SaveData.IsDisplayBuffUiOnLive);
  _cbbIsDisplayBuffUiOnLive->OnChangeMode().changed.Add(menu, [menu](bool isOn) {
    menu->SaveData.IsDisplayBuffUiOnLive = isOn;
    menu->SaveData.Save();
  });
}

// ---------------------------------------------------------------- opening and closing
Task<> BattleMenuPopup::OpenAsync(Action<> onClose) {
  _isBusy = true;
  // Clears the flag however the coroutine ends, so that an open that breaks off does not lock the
  // menu.
  Finally done([this] { _isBusy = false; });
  _ui->Sound->PlaySE(SoundLabel::SE_POPUP_OPEN);
  _onClose = std::move(onClose);
  object()->SetActive(true);
  _objBg->SetActive(true);
  _ui->PlayAnimation("PAUSE");
  auto activity = _ui->UiActivity;
  co_await activity->OpenAsync(0, {}, _fadeColor);
  activity->SetFocusUi(Get<Element>());
  // Panels get order 2 and the controls 3, so the buff balloon, which is among the controls, lies
  // above the panels it explains.
  for (auto& panel : _ui->UnitUiList()) activity->SetFocusUi(panel->Get<Element>(), PANEL_ORDER);
  auto menu = _ui->BattleMenuUI;
  for (auto& controls : {menu->RtfSwitchPauseUI, menu->RtfPauseMenu, _buffDescPanel->Get<Element>()})
    activity->SetFocusUi(controls, CONTROL_ORDER);
  ShowCredits();
  _ui->ShowFooter(false);
  // Buffs are shown throughout the pause whatever the player saved, since their icons can be
  // tapped here; CloseAsync goes back to the saved choice.
  _ui->SetDisplayBuffUi(true);
}

void BattleMenuPopup::ShowCredits() {
  auto& stage = _ui->Battle()->StageStatus();
  auto& song = stage.Data.Song;
  _textStageTitle->text = stage.StageTitleTop;
  _textSongTitle->text = song.Title;
  _textSongArtist->text = song.Artist;
  _textSongLyricist->text = Format("作詞：{0}", song.Lyricist);
  _textSongComposer->text = Format("作曲：{0}", song.Composer);
}

Task<> BattleMenuPopup::CloseAsync(bool isBattleOut) {
  _isBusy = true;
  Finally done([this] { _isBusy = false; });
  _ui->Sound->PlaySE(SoundLabel::SE_POPUP_CLOSE);
  _ui->PlayAnimation("UNPAUSE");
  // Closes the balloon and the details before the fade, so that neither is still open when the
  // menu is next shown.
  _buffDescPanel->Close();
  _unitDetailUi->Hide();
  _objBg->SetActive(false);
  auto activity = _ui->UiActivity;
  const float fade = _ui->Battle()->Battle().Config.ExSkillCloseFadeDuration;
  // The lifted elements are released by this callback, handed to the fade, and the method goes on
  // when CloseAsync of the activity is done.
  co_await activity->CloseAsync(fade, {activity, &UiActivityController::ClearFocusUiAll});
  object()->SetActive(false);
  // When the battle is left, the footer, the buff display and the callback are skipped: they
  // belong to a battle that goes on.
  if (isBattleOut) co_return;
  _ui->ShowFooter(true);
  _ui->SetDisplayBuffUi(_ui->BattleMenuUI->SaveData.IsDisplayBuffUiOnLive);
  _onClose();  // only now: an ex-skill needs the dark for itself
}

// ---------------------------------------------------------------- taps on the panels
void BattleMenuPopup::OnButtonUnitUI(Ptr<BattleUnitUI> unitUi) {
  // The balloon belongs to an icon tapped earlier, so a tap on a panel closes it first. If TryShow
  // refuses the unit, the details are hidden and the return sound plays.
  _buffDescPanel->Close();
  if (_unitDetailUi->TryShow(unitUi)) return SoundManager::Inst()->PlayButtonSE();
  _unitDetailUi->Hide();
  SoundManager::Inst()->PlayReturnButtonSE();
}
void BattleMenuPopup::OnButtonBuff(Ptr<BattleBuffUIBuffIconItem> item, const BattleUnitUI& unitUi) {
  // A second tap on the same icon closes the balloon; a tap on another one moves it there.
  if (_buffDescPanel->IsSelected(item)) return _buffDescPanel->Close();
  // Opens towards the middle: a panel at or left of the deck's centre gets its balloon on the
  // right, and a player's unit gets it above.
  const bool isOnLeftHalf = unitUi.Get<Element>()->worldPosition().x <= _ui->DeckUICenter().x;
  _buffDescPanel->Open(item, isOnLeftHalf, unitUi.IsPlayer());
}

// ---------------------------------------------------------------- ways out
void BattleMenuPopup::Ask(std::string title, std::string message, const std::string& more, std::string yes,
                          Action<> onYes) {
  // The extra message, if there is one, goes on a line of its own. The dialog runs on unscaled
  // time, as it is shown while the battle's time is held.
  AskYesNo({.Title = std::move(title),
            .Message = more.empty() ? message : message + "\n" + more,
            .YesButtonText = std::move(yes),
            .NoButtonText = "戻る",
            .IsUnscaledTime = true})
      .IfYes(onYes);
}
void BattleMenuPopup::ExitLive() {
  Ask("ライブ中断", "プレイ中のライブを途中終了します。\nよろしいですか？",
      _ui->Battle()->StartParams->PauseEvent.AbortAdditionalMessage, "中断する",
      {this, &BattleMenuPopup::Leave});
}
void BattleMenuPopup::RetryLive() {
  Ask("ライブやり直し", "プレイ中のライブを最初からやり直します。\nよろしいですか？",
      _ui->Battle()->StartParams->PauseEvent.RetryAdditionalMessage, "やり直す",
      {this, &BattleMenuPopup::Retry});
}

void BattleMenuPopup::Leave() {
  auto battle = _ui->Battle();
  // The answer comes some time after the question, and the battle may be gone by then.
  if (!battle) return;
  // Not awaited: the screen change below starts while the menu is still fading. Passing true keeps
  // the closing from resuming the battle.
  CloseAsync(true).Forget();
  battle->ReleaseTimeScale();
  // An AbortProc given with the start parameters replaces both default ways out below.
  if (auto abort = battle->StartParams->PauseEvent.AbortProc) return abort().Forget();
  // PVP_ATTACK returns to the PvP top screen, every other mode to the home screen.
  if (battle->StageStatus().Data.StageMode != BattleConst::StageMode::PVP_ATTACK)
    return Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(ScreenName::Home);
  ScreenFlows::Open(ScreenName::PvpTop, {}, ScreenFlows::How::Single).Forget();
}

Task<> BattleMenuPopup::Retry() {
  auto running = _ui->Battle()->StartParams;
  // The new battle gets its own parameters with the same request and events. The Response is not
  // copied, so nothing from the running battle's answer is carried over.
  auto again = std::make_shared<BattleStartParams>();
  again->Request = running->Request;
  again->ResultEvent = running->ResultEvent;
  again->PauseEvent = running->PauseEvent;
  return BattleLauncher::Inst()->OpenAsync(again, {.IsExistAlart = false});
}
