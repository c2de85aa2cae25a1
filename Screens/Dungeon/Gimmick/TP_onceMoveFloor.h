// The look of a pillar.
#pragma once
#include "Engine/Engine.h"

// Pairs an on object with an off object, of which one is shown at a time; PlayParticle turns the
// dust on and ResetAnimation turns it off.
class TP_onceMoveFloor : public Engine::Component {
 public:
  FIELDS(_objOn, _objOff, _objDust, _animator)
  void SetActiveGateObj(bool isOn);
  void PlayParticle(bool isRising);
  void ResetAnimation() { _objDust->SetActive(false); }

 private:
  Engine::Ptr<Engine::SceneObject> _objOn, _objOff, _objDust;
  Engine::Ptr<Engine::Animator> _animator;
};
