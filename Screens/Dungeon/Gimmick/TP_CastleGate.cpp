/*
 * Cross-fades the closed gate into the open one within a second.
 */
#include "Screens/Dungeon/Gimmick/TP_CastleGate.h"

using namespace Engine;

COMPONENT(TP_CastleGate)

void TP_CastleGate::ShowOpen(float part) {
  // The two alphas add up to 1: a part of 0.25 leaves the closed gate at 0.75.
  _spOpenGate->alpha = part;
  _spCloseGate->alpha = 1 - part;
}
Task<> TP_CastleGate::CastleGateOpenAnimation() {
  constexpr float DURATION = 1;
  return AnimatePart(this, DURATION, [this](float part) { ShowOpen(part); }).With(token());
}
