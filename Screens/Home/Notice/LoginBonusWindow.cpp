#include "Screens/Home/Notice/LoginBonusWindow.h"

#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LoginBonusWindow)
FIELDS_IN(LoginBonusWindow, VantorWindow, _buttonClose)

void LoginBonusWindow::Create() { ShowWindow(WindowName::LOGIN_BONUS); }
Task<> LoginBonusWindow::Init(Token) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  co_return;
}
