/*
 * Looks up the particle attached to a status, switches its object on, then plays it.
 */
#include "Screens/Labyrinth/Object/LabyrinthEffectController.h"

#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;

void LabyrinthEffectController::PlayEffect(EffectStatus status) {
  if (auto effect = _effectDict[status]) {
    effect->object()->SetActive(true);
    effect->Play();
  }
}
