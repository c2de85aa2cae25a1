/*
 * Turns the aim in steps of a sixth of a circle.
 */
#include "Screens/Dungeon/Gimmick/TP_Aimed.h"

using namespace Engine;

void TP_Aimed::Init(int direction) {
  constexpr float SIXTH = 60;
  constexpr int RIGHT = 1;
  // Direction 1 gives 0 degrees, 0 gives 60 and 3 gives -120.
  _aim->rotation = SIXTH * float(RIGHT - direction);
}
