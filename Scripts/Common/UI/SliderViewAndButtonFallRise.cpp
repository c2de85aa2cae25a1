#include "Scripts/Common/UI/SliderViewAndButtonFallRise.h"

#include "Scripts/Common/UI/SliderSteps.h"

using namespace Engine;

COMPONENT(SliderViewAndButtonFallRise)

void SliderViewAndButtonFallRise::AddButtonListeners() {
  float bulk = DiffValue * float(_diffMultipleValue);
  StepOnClick(this, ButtonUp, Slider, DiffValue);
  StepOnClick(this, ButtonDown, Slider, -DiffValue);
  StepOnClick(this, ButtonBulkUp, Slider, bulk);
  StepOnClick(this, ButtonBulkDown, Slider, -bulk);
}
