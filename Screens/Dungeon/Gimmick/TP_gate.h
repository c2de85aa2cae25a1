// The look of an orb gate, in one of two designs.
#pragma once
#include "Engine/Engine.h"

class TP_gate : public Engine::Component {
 public:
  FIELDS(_designs, _breakEffect)
  void Init(int dropID);  // 0 and 1 are the designs; 2 is the second one mirrored
  void PlayGateBreak();

 private:
  std::vector<Engine::Ptr<Engine::SceneObject>> _designs;
  Engine::Ptr<Engine::SceneObject> _breakEffect;
};
