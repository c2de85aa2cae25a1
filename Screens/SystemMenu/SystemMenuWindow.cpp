#include "Screens/SystemMenu/SystemMenuWindow.h"

#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(SystemMenuWindow)
FIELDS_IN(SystemMenuWindow, VantorWindow, _settingPanel, _btnClose)

Showing<> SystemMenuWindow::Create(int tabIndex) {
  auto init = [tabIndex](Ptr<SystemMenuWindow> window) {
    window->_btnClose->OnlyOnClick(window.get(), [window] { window->Close(); });
    window->_settingPanel->Init(tabIndex);
  };
  return ShowWindow<SystemMenuWindow>(WindowName::SYSTEM_MENU, init);
}
