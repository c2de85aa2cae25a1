#include "Screens/SystemMenu/SystemMenuWindow.h"

#include "Scripts/Common/Window/OpenWindow.h"

using namespace Engine;

COMPONENT(SystemMenuWindow)
FIELDS_IN(SystemMenuWindow, VantorWindow, _settingPanel, _btnClose)

void SystemMenuWindow::Create(int tabIndex, Action<> onClose) {
  auto init = [tabIndex](Ptr<SystemMenuWindow> window) {
    window->_btnClose->OnlyOnClick(window.get(), [window] { window->Close(); });
    window->_settingPanel->Init(tabIndex);
  };
  OpenWindow<SystemMenuWindow>(WindowName::SYSTEM_MENU, init, std::move(onClose));
}
