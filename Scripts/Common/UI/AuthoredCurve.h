// A curve that a template can set: `.Curve.points=0,0;0.5,1 .Curve.wrapMode=PingPong`. It runs straight from
// point to point; without points it rises from 0 to 1 in a second.
#pragma once
#include "Engine/Engine.h"

struct AuthoredCurve {
  ENUM_IN_CLASS(WrapMode, Once, Loop, PingPong)
  FIELDS(points, wrapMode)
  std::vector<Engine::Vector2> points;  // seconds and value, by time
  WrapMode wrapMode = WrapMode::Once;

  float length() const { return points.empty() ? 1 : points.back().x; }
  float Evaluate(float time) const;

 private:
  float Wrapped(float time) const;
};
