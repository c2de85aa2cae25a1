/*
 * Opens a message window on the main layer with two callbacks: the first fills in the texts and
 * ties the button to Close, the second runs the caller's onClose.
 */
#include "Scripts/Common/MessageWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(MessageWindow)
FIELDS_IN(MessageWindow, VantorWindow, _textTitle, _textMessage, _buttonClose)

void MessageWindow::Create(std::string title, std::string message, std::function<void()> onClose) {
  Common::Inst()->WindowManager->Open<MessageWindow>(
      LayerName::MAIN, WindowName::MESSAGE,
      [title, message](Ptr<MessageWindow> w) {
        w->_textTitle->text = title;
        w->_textMessage->text = message;
        w->_buttonClose->clicked.Add(w, &MessageWindow::Close);
      },
      [onClose](Ptr<MessageWindow>) -> Task<> {
        // Without an argument onClose is an empty function, and calling that would throw.
        if (onClose) onClose();
        co_return;
      });
}
