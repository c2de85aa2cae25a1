/*
 * Shows a story's details before play and offers to start, continue or reset it. Init keeps the
 * parameters, because the button handlers need their flags and callbacks later. Each handler asks
 * first where progress would be lost, then calls back and closes the window.
 */
#include "Screens/Galge/Top/GalgeEntryWindow.h"

#include "Screens/Galge/GalgeNavigation.h"
#include "Screens/Galge/Top/GalgeProgressBadge.h"
#include "Screens/Galge/Window/GalgePickUpRewards.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Const/ConstPictures.h"

using namespace Engine;

COMPONENT(GalgeEntryWindow)
FIELDS_IN(GalgeEntryWindow, VantorWindow, _textTitle, _textDetail, _textPlay, _imagePanel, _pickUpRewards,
          _objPlaying, _badge, _buttonPlay, _buttonReset)

void GalgeEntryWindow::Init(DataParam dataParam) {
  _param = std::move(dataParam);
  _textTitle->text = _param.TitleName;
  _textDetail->text = _param.DetailText;
  _objPlaying->SetActive(_param.IsPlaying);
  GalgeConst::AttachPanelImage(_imagePanel, _param.GalgeId);
  // The final and half rewards go along for the reward window, with the final page as the chosen
  // one.
  _pickUpRewards->Show(_param.PickUpRewardList,
                       {_param.FinalRewardList, _param.HalfRewardList, GalgeRewardWindow::Page::FINAL});
  _badge->SetProgressUI(_param.ReceivedStatus);
  SetBottomUI();
}
void GalgeEntryWindow::SetBottomUI() {
  // Otherwise the label keeps the text of the template.
  if (_param.IsPlaying) _textPlay->text = "続ける";
  _buttonPlay->OnlyOnClick(this, &GalgeEntryWindow::OnPlay);
  // Only a story in progress can be reset.
  _buttonReset->SetInteractable(_param.IsPlaying);
  _buttonReset->Button()->OnlyOnClick(this, &GalgeEntryWindow::OnReset);
}
Task<> GalgeEntryWindow::OnPlay() {
  const YesNoWindow::WindowParam warning{
      .Title = "確認",
      .Message =
          "現在、他のメモリアルストーリーをプレイ中です。\n新たなストーリーを始めると、\n"
          "現在のプレイ状況が失われますが、\nよろしいですか？",
      .YesButtonText = "始める"};
  // The question appears only if another story is in play. A refusal leaves this window open and
  // changes nothing.
  if (_param.IsPlayingOtherGalge && !co_await AskYesNo(warning).With(token())) co_return;
  _param.OnClickPlay();
  Close();
}
Task<> GalgeEntryWindow::OnReset() {
  if (!co_await GalgeNavigation::ConfirmReset().With(token())) co_return;
  // Reached only after the player has agreed; the callback runs before the window closes.
  _param.OnClickReset();
  Close();
}
