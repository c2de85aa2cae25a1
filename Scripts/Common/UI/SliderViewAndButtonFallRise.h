// Buttons that move a slider by a step, or by ten.
#pragma once
#include "Engine/Engine.h"

class SliderViewAndButtonFallRise : public Engine::Component {
 public:
  FIELDS(Slider, ButtonUp, ButtonDown, ButtonBulkUp, ButtonBulkDown, DiffValue, _diffMultipleValue)
  Engine::Ptr<Engine::Slider> Slider;
  Engine::Ptr<Engine::Button> ButtonUp, ButtonDown, ButtonBulkUp, ButtonBulkDown;
  float DiffValue = 0.1f;
  void AddButtonListeners();

 private:
  int _diffMultipleValue = 10;
};
