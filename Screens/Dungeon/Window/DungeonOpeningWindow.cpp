#include "Screens/Dungeon/Window/DungeonOpeningWindow.h"

#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(DungeonOpeningWindow)
FIELDS_IN(DungeonOpeningWindow, VantorWindow, txtConditions)

void DungeonOpeningWindow::Create(std::string conditionsText) {
  ShowWindow<DungeonOpeningWindow>(WindowName::DUNGEON_OPEN_WINDOW, [conditionsText](auto window) {
    window->txtConditions->text = conditionsText;
  });
}
