/*
 * Binds no to closing and yes to the caller's step.
 */
#include "Screens/PvpSurvival/Window/PvpSurvivalConfirmWindow.h"

using namespace Engine;

FIELDS_IN(PvpSurvivalConfirmWindow, VantorWindow, _buttonYes, _buttonNo)

void PvpSurvivalConfirmWindow::BindAnswers(Step onClickYes) {
  _buttonNo->OnlyOnClick(this, [this] { Close(); });
  _buttonYes->OnlyOnClick(this, [this, onClickYes] { return Answer(onClickYes); });
}
Task<> PvpSurvivalConfirmWindow::Answer(Step step) {
  // If the step throws, Close is not reached and the question stays open.
  co_await step().With(token());
  Close();
}
