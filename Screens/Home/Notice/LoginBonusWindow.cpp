#include "Screens/Home/Notice/LoginBonusWindow.h"


using namespace Engine;

COMPONENT(LoginBonusWindow)
FIELDS_IN(LoginBonusWindow, VantorWindow, _buttonClose)

Task<> LoginBonusWindow::Prepare(Token) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  co_return;
}
