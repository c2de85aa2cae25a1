// Colours that tell things apart by their number.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Paint.h"

struct ColorTools {
  static Engine::Color GetDebugAutoColor(int index, float first = 1, float second1 = 0.4f, float second2 = 0);
  static Engine::Color GetDebugAutoColorHSV(int index, float h, float s, float v, float hStep = 0.071f,
                                            float sStep = 0);
};
