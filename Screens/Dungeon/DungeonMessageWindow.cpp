#include "Screens/Dungeon/DungeonMessageWindow.h"

#include "Scripts/Common/Window/OpenWindow.h"

using namespace Engine;

COMPONENT(DungeonMessageWindow)
FIELDS_IN(DungeonMessageWindow, VantorWindow, _textMessage)

void DungeonMessageWindow::Create(std::string message) {
  OpenWindow<DungeonMessageWindow>(WindowName::DUNGEON_MESSAGE_WINDOW,
                                   [message](auto window) { window->_textMessage->text = message; });
}
