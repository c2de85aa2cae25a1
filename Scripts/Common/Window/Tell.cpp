#include "Scripts/Common/Window/Tell.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

Showing<> Tell(std::string message, LayerName layer) {
  return Common::Inst()->WindowManager->ShowInTurn<MiniMessageWindow>(
      layer, WindowName::MINI_MESSAGE, [message](Ptr<MiniMessageWindow> w) { w->Init(message); }, message);
}
Showing<> Tell(std::string title, std::string message, LayerName layer) {
  return Common::Inst()->WindowManager->ShowInTurn<MessageWindow>(
      layer, WindowName::MESSAGE,
      [title, message](Ptr<MessageWindow> w) { w->SetupView({.Title = title, .Message = message}); },
      title + '\n' + message);
}
