/*
 * Puts the text of the opening conditions, ready-made by the caller, into the window's label.
 */
#include "Screens/Dungeon/Window/DungeonOpeningWindow.h"

#include "Scripts/Common/Window/VantorWindow.h"

using namespace Engine;

COMPONENT(DungeonOpeningWindow)
FIELDS_IN(DungeonOpeningWindow, VantorWindow, txtConditions)

void DungeonOpeningWindow::Init(std::string conditionsText) { txtConditions->text = conditionsText; }
