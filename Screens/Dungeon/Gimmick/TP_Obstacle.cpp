/*
 * Holds just the component macro; the sprite is set inline in the class.
 */
#include "Screens/Dungeon/Gimmick/TP_Obstacle.h"

using namespace Engine;

COMPONENT(TP_Obstacle)
