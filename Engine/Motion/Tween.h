// Values that change over time.
#pragma once
#include "Engine/Core/Scene.h"

namespace Engine {
// Runs a linear value from 0 to 1 through `step`, the last one exactly 1. A fired token cancels it.
Task<> Tween(float seconds, Clock clock, Action<float> step, Token token = {});
}  // namespace Engine
