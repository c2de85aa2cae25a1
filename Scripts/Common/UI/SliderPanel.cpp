#include "Scripts/Common/UI/SliderPanel.h"

#include "Scripts/Common/UI/SliderSteps.h"

using namespace Engine;

COMPONENT(SliderPanel)

void SliderPanel::OnCreate() {
  StepOnClick(this, _buttonUp, _slider, _diffValue);
  StepOnClick(this, _buttonDown, _slider, -_diffValue);
}
