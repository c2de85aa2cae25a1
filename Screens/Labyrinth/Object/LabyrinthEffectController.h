// The sparks round an idol's figure.
#pragma once
#include "Engine/Engine.h"

class UIParticle;

struct LabyrinthEffectController {
  enum class EffectStatus { LEVEL_UP = 1, HP_HEAL };
  void AttachEffect(EffectStatus status, Engine::Ptr<UIParticle> effect) { _effectDict[status] = effect; }
  void PlayEffect(EffectStatus status);  // if there is one

 private:
  std::map<EffectStatus, Engine::Ptr<UIParticle>> _effectDict;
};
