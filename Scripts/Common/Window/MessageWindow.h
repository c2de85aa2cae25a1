// A title, a text, and one button that closes it. `Tell` shows it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class MessageWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct TextFormat {
    int Size = 32;
    int FontStyle = 0;           // bits: 1 bold, 2 italic, 4 underlined
    int AlignmentOption = 4098;  // the low byte: 1 left, 2 in the middle, 4 right
    float LineSpacing = .75f;    // beside the font's own
  };
  struct WindowParam {
    std::string Title, Message;
    std::optional<TextFormat> MessageFormat = TextFormat{};  // none keeps the window's own
  };
  void SetupView(const WindowParam& param);

 private:
  Engine::Ptr<Engine::Label> _textTitle, _textMessage;
};
