#include "Screens/Global/ControlMenu/ControlMenuWindow.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/ControlMenu/BaseControlMenuButton.h"

using namespace Engine;

COMPONENT(ControlMenuWindow)
FIELDS_IN(ControlMenuWindow, VantorWindow, _rootItemButtons, _buttonClose)

Task<> ControlMenuWindow::Prepare(Token) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  if (auto changer = ScreenChanger::Current())
    changer->OnChangeSceneBegun.Add(this, [this](int, SceneChangeType) { Close(); });
  for (auto& entry : _rootItemButtons->GetAll<BaseControlMenuButton>(true)) entry->Init();
  co_return;
}
