// A title, a text, and one button that closes it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class MessageWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(std::string title, std::string message, std::function<void()> onClose = {});

 private:
  using VantorWindow::Init;
  Engine::Ptr<Engine::Label> _textTitle, _textMessage;
  Engine::Ptr<Engine::Button> _buttonClose;
};
