/*
 * Shows a text and, if asked, closes itself after half a second in the open state.
 */
#include "Screens/Labyrinth/Window/LabyrinthCommonDialogWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(LabyrinthCommonDialogWindow)
FIELDS_IN(LabyrinthCommonDialogWindow, VantorWindow, _text)

static constexpr float SHOW_TIME = .5f;

void LabyrinthCommonDialogWindow::Init(std::string text, bool closesItself) {
  _text->text = std::move(text);
  if (closesItself) CloseSoon().Forget();
}
Task<> LabyrinthCommonDialogWindow::CloseSoon() {
  // Without this wait the opening would use up part of SHOW_TIME and the text could vanish unread.
  co_await Until([this] { return IsOpened(); }, token());
  co_await Seconds(SHOW_TIME, token());
  Close();
}
