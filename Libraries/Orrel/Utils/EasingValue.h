// One of seven easing curves, chosen once and evaluated on a progress from 0 to 1.
#pragma once
#include "Engine/Core/Enum.h"

class EasingValue {
 public:
  ENUM_IN_CLASS(EasingType, LINEAR, QUAD_IN, QUAD_OUT, QUAD_IN_OUT, CUBIC_IN, CUBIC_OUT, CUBIC_IN_OUT)
  explicit EasingValue(EasingType type);
  float GetValue(float progress) const;

  static float Linear(float p), QuadIn(float p), QuadOut(float p), QuadInOut(float p);
  static float CubicIn(float p), CubicOut(float p), CubicInOut(float p);

 private:
  float (*_getValue)(float);
};
