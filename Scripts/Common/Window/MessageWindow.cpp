#include "Scripts/Common/Window/MessageWindow.h"

using namespace Engine;

COMPONENT(MessageWindow)
FIELDS_IN(MessageWindow, VantorWindow, _textTitle, _textMessage)

void MessageWindow::SetupView(const WindowParam& param) {
  _textTitle->text = param.Title;
  _textMessage->text = param.Message;
  if (!param.MessageFormat) return;
  auto& format = *param.MessageFormat;
  _textMessage->fontSize = float(format.Size);
  _textMessage->weight = format.FontStyle & 1 ? Weight::BOLD : Weight::MEDIUM;
  int across = format.AlignmentOption & 255;
  _textMessage->align = across == 1 ? Align::LEFT : across == 4 ? Align::RIGHT : Align::CENTRE;
  _textMessage->lineSpacing = 1.45f + format.LineSpacing / 100;
}
