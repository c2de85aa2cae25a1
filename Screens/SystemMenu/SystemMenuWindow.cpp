/*
 * Wires the close button and passes the index of the first tab to the panel.
 */
#include "Screens/SystemMenu/SystemMenuWindow.h"


using namespace Engine;

COMPONENT(SystemMenuWindow)
FIELDS_IN(SystemMenuWindow, VantorWindow, _settingPanel, _btnClose)

void SystemMenuWindow::Init(int tabIndex) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _settingPanel->Init(tabIndex);
}
