// Connects buttons with the slider that they move.
#pragma once
#include "Engine/Engine.h"

inline void StepOnClick(Engine::Component* owner, Engine::Ptr<Engine::Button> button,
                        Engine::Ptr<Engine::Slider> slider, float by) {
  if (button && slider) button->clicked.Add(owner, [slider, by] { slider->Set(slider->value() + by); });
}
