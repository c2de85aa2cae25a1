#include "Scripts/Common/Window/AskYesNo.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/AbstractWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

Task<bool> AskYesNo(YesNoWindow::WindowParam question, Token cancel) {
  auto window = co_await Common::Inst()->WindowManager->OpenAsync<YesNoWindow>(
      LayerName::MAIN, WindowName::YES_NO, [question](auto opened) { opened->Init(question); });
  co_return window&& co_await window->WhenAnyButtonPushed(cancel);
}
