/*
 * Puts the wings at a pose, at once or by a turn that starts one pose back.
 */
#include "Screens/Dungeon/Gimmick/TP_RotationDoor.h"

using namespace Engine;

COMPONENT(TP_RotationDoor)

void TP_RotationDoor::Init(int pose) {
  _turn.Kill();
  _wings->rotation = _degreesPerPose * float(pose);
}
void TP_RotationDoor::ChangeAnimation(int pose) {
  // With 30 degrees per pose, pose 0 turns from -30 to 0.
  const float angle = _degreesPerPose * float(pose);
  // An older turn would go on writing the same rotation.
  _turn.Kill();
  _turn =
      Animate(this, angle - _degreesPerPose, angle, _turnTime, [this](float now) { _wings->rotation = now; });
}
