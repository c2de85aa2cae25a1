#include "Scripts/Common/UI/AuthoredCurve.h"

using namespace Engine;

float AuthoredCurve::Wrapped(float time) const {
  const float end = length();
  if (wrapMode == WrapMode::Once || end <= 0) return std::min(time, end);
  if (wrapMode == WrapMode::Loop) return std::fmod(time, end);
  return end - std::fabs(std::fmod(time, 2 * end) - end);
}
float AuthoredCurve::Evaluate(float time) const {
  time = Wrapped(time);
  if (points.empty()) return time;
  const auto next = std::ranges::upper_bound(points, time, {}, &Vector2::x);
  if (next == points.begin()) return next->y;
  const Vector2 last = *std::prev(next);
  return next == points.end() ? last.y : std::lerp(last.y, next->y, (time - last.x) / (next->x - last.x));
}
