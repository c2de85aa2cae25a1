/*
 * Shows one of two designs by drop ID; breaking hides them and shows the effect.
 */
#include "Screens/Dungeon/Gimmick/TP_gate.h"

using namespace Engine;

COMPONENT(TP_gate)

void TP_gate::Init(int dropID) {
  constexpr int MIRRORED = 2;
  // The list must hold two designs, or at() throws. An ID other than 0 takes the second.
  _designs.at(0)->SetActive(dropID == 0);
  _designs.at(1)->SetActive(dropID != 0);
  if (dropID == MIRRORED) _designs[1]->Get<Element>()->scale.x = -1;
}
void TP_gate::PlayGateBreak() {
  for (auto& design : _designs) design->SetActive(false);
  _breakEffect->SetActive(true);
}
