/*
 * Switches the pillar between its two objects, and plays its rise or fall with dust.
 */
#include "Screens/Dungeon/Gimmick/TP_onceMoveFloor.h"

using namespace Engine;

COMPONENT(TP_onceMoveFloor)

void TP_onceMoveFloor::SetActiveGateObj(bool isOn) {
  _objOn->SetActive(isOn);
  _objOff->SetActive(!isOn);
}
void TP_onceMoveFloor::PlayParticle(bool isRising) {
  // Inside a hidden tree neither the animation nor the dust is started.
  if (!object()->activeInTree()) return;
  _animator->Play(isRising ? "TP_pillar_on" : "TP_pillar_off");
  _objDust->SetActive(true);
}
