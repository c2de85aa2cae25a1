// Hides its object after a time; never with a negative one.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Scene.h"

class AutoDeactivateController : public Engine::Component {
 public:
  HAS_FIELDS
 protected:
  void OnEnable() override;
  void OnUpdate() override;

 private:
  float _startTimeLeft = 1, _timeLeft = 0;
};
