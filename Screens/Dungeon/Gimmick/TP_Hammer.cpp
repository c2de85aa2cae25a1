/*
 * Holds just the component macro; the hammer's behaviour is inline in its class.
 */
#include "Screens/Dungeon/Gimmick/TP_Hammer.h"

using namespace Engine;

COMPONENT(TP_Hammer)
