#include "Scripts/Common/Window/AskYesNo.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

Showing<bool> AskYesNo(YesNoWindow::WindowParam question, LayerName layer) {
  auto window = co_await Common::Inst()->WindowManager->ShowInTurn<YesNoWindow>(
      layer, WindowName::YES_NO, [question](Ptr<YesNoWindow> w) { w->Init(question); });
  co_return window&& co_await window->answer;
}
