#include "Libraries/Orrel/Skerry/Scripts/TimelineTracks/ScriptMotionPath.h"

using namespace Engine;

static size_t SegmentCount(size_t points, bool isLoop) { return isLoop ? points : points - 1; }

Vector2 ScriptMotionPath::GetPoint(const std::vector<Point>& points, float t, bool isLoop) {
  if (points.size() < 2) return points.empty() ? Vector2{} : points[0].Position.Flat();
  for (size_t i = 0; i < SegmentCount(points.size(), isLoop); ++i) {
    const size_t next = (i + 1) % points.size();
    const float from = points[i].t, to = next == 0 ? 1 : points[next].t;
    if (t >= from && t <= to)
      return CalcBezierPoint(points[i], points[next], to > from ? (t - from) / (to - from) : 0);
  }
  return {};
}

Vector2 ScriptMotionPath::CalcBezierPoint(const Point& p0, const Point& p1, float t) {
  const Vector2 start = p0.Position.Flat(), end = p1.Position.Flat();
  const Vector2 leaving = start + p0.NextTangent.Flat(), arriving = end + p1.BackTangent.Flat();
  const float u = std::clamp(t, 0.f, 1.f), v = 1 - u;
  return start * (v * v * v) + leaving * (3 * v * v * u) + arriving * (3 * v * u * u) + end * (u * u * u);
}

float ScriptMotionPath::CalcDistanceBetweenPoints(const Point& p0, const Point& p1, float delta) {
  float distance = 0;
  for (float u = 0; u < 1 && delta > 0; u += delta)
    distance += Length(CalcBezierPoint(p0, p1, u + delta) - CalcBezierPoint(p0, p1, u));
  return distance;
}

void ScriptMotionPath::CalcDistanceInPoints(std::vector<Point>& points, bool isLoop) {
  if (points.size() < 2) return;
  std::vector<float> before{0};
  for (size_t i = 0; i < SegmentCount(points.size(), isLoop); ++i)
    before.push_back(before.back() + CalcDistanceBetweenPoints(points[i], points[(i + 1) % points.size()]));
  if (before.back() <= 0) return;
  for (size_t i = 0; i < points.size(); ++i) points[i].t = before[i] / before.back();
}
