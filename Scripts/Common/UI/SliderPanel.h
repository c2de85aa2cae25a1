// A slider with two buttons that move it by a step.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class SliderPanel : public Engine::Component {
 public:
  FIELDS(_slider, _buttonUp, _buttonDown, _diffValue)

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<Engine::Slider> _slider;
  Engine::Ptr<Engine::Button> _buttonUp, _buttonDown;
  float _diffValue = 0.1f;
};
