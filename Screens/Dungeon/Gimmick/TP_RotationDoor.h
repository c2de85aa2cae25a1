// The look of a revolving door: three wings.
#pragma once
#include "Engine/Engine.h"

class TP_RotationDoor : public Engine::Component {
 public:
  FIELDS(_wings, _degreesPerPose, _turnTime)
  static constexpr int POSES = 4;
  void Init(int pose);
  void ChangeAnimation(int pose);  // from the one before it

 private:
  Engine::Ptr<Engine::Element> _wings;
  float _degreesPerPose = 0, _turnTime = 0;
  Engine::Tween _turn;
};
