#include "Screens/Labyrinth/Window/LabyrinthCommonDialogWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/OpenWindowAsync.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(LabyrinthCommonDialogWindow)
FIELDS_IN(LabyrinthCommonDialogWindow, VantorWindow, _text)

static constexpr float SHOW_TIME = .5f;

Task<> LabyrinthCommonDialogWindow::Show(std::string text, bool closesItself) {
  auto window = co_await OpenWindowAsync<LabyrinthCommonDialogWindow>(
      WindowName::LABYRINTH_COMMON_DIALOGUE, [text](auto opened) { opened->_text->text = text; });
  if (window && closesItself) co_await window->CloseSoon();
}
Task<> LabyrinthCommonDialogWindow::CloseSoon() {
  co_await Until([this] { return IsOpened(); }, token());
  co_await Seconds(SHOW_TIME, token());
  Close();
}
