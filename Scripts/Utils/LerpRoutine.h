// Moves a number from one value to another over game time and reports each value on the way.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

Engine::Routine LerpRoutine(float from, float to, float duration, std::function<void(float)> onUpdate);
