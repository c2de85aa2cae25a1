#include "Screens/AccountLink/AccountLinkDescriptionWindow.h"

COMPONENT(AccountLinkDescriptionWindow)
FIELDS_IN(AccountLinkDescriptionWindow, VantorWindow, _btnOk)

void AccountLinkDescriptionWindow::OnStart() {
  _btnOk->OnlyOnClick(this, [this] { Close(); });
}
