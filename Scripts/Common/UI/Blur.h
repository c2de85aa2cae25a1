// A soft copy of a picture, by a Gaussian of strength / 10 pixels at half size; with the sharp one over it,
// it glows.
#pragma once
#include "Engine/Engine.h"

Engine::Picture Blurred(const Engine::Picture& base, float strength, bool withBase);

std::array<float, 10> GaussianWeights(float strength);  // at the distances 1, 3 … 19
