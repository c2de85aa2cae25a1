#include "Scripts/Common/Window/MessageWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(MessageWindow)
FIELDS_IN(MessageWindow, VantorWindow, _textTitle, _textMessage)

void MessageWindow::Create(std::string title, std::string message, std::function<void()> onClose) {
  Create({.Title = std::move(title), .Message = std::move(message), .OnClose = std::move(onClose)});
}
void MessageWindow::Create(WindowParam param) { CreateWindowAsync(std::move(param)).Forget(); }
Task<Ptr<MessageWindow>> MessageWindow::CreateWindowAsync(WindowParam param, Token token) {
  auto onClose = param.OnClose;
  co_return co_await Common::Inst()->WindowManager->OpenAsync<MessageWindow>(
      LayerName::MAIN, WindowName::MESSAGE, [param](Ptr<MessageWindow> w) { w->SetupView(param); },
      [onClose](Ptr<MessageWindow>) -> Task<> {
        if (onClose) onClose();
        co_return;
      },
      true, token);
}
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
