/*
 * Walks through the children with a running angle and radius and sets each one's position from the
 * middle of the parent. Changes only set a flag, and the late update then arranges once for all of
 * them. With an interval angle the walk goes on to a wider ring when the range is used up; without
 * one the range is divided among the children.
 */
#include "Libraries/Orrel/Utils/CircleLayoutGroup.h"

#include "Engine/Ui/Canvas.h"

using namespace Engine;

COMPONENT(CircleLayoutGroup)
FIELDS_IN(CircleLayoutGroup, Component, _radius, _intervalRadius, _startAngle, _rangeAngle, _intervalAngle,
          _isStartFromCenter, _isIgnoreCanvasGroupAlpha0)

float CircleLayoutGroup::GetStartFromCenterAngle(float span, float step, int count) const {
  // Three children 30 degrees apart use 60 of a span of 180, so they start 60 after _startAngle
  // and have equal room on both sides. If they fill the span, they start at its beginning.
  float used = step * float(count - 1);
  return std::fabs(span) > std::fabs(used) ? _startAngle + (span - used) * 0.5f : _startAngle;
}
void CircleLayoutGroup::OnLateUpdate() {
  // The opacity of a child is its own affair: nothing tells of its changes.
  if (std::exchange(_changed, false) || _isIgnoreCanvasGroupAlpha0) Arrange();
}
void CircleLayoutGroup::Arrange() {
  auto children = object()->children();
  int count = int(children.size()), placed = 0;
  if (!count) return;
  float end = _startAngle + _rangeAngle, radius = _radius, angle = _startAngle, step = 0;
  if (_intervalAngle != 0) {
    step = end > _startAngle ? _intervalAngle : -_intervalAngle;
    // Only as many children as fit on the first ring count for centring it.
    if (_isStartFromCenter)
      angle =
          GetStartFromCenterAngle(_rangeAngle, step, std::min(count, int(std::fabs(_rangeAngle / step)) + 1));
  } else if (count > 1)
    step = _rangeAngle / float(count - 1);
  else if (_isStartFromCenter)
    angle += _rangeAngle * 0.5f;
  for (auto& child : children) {
    auto element = child->Get<Element>();
    auto group = _isIgnoreCanvasGroupAlpha0 ? child->Get<CanvasGroup>() : nullptr;
    if (!element || !child->active() || (group && group->alpha == 0)) continue;
    element->SetAnchors(0.5f, 0.5f, 0.5f, 0.5f);
    element->pivot = {0.5f, 0.5f};
    element->position = {radius * std::cos(angle * DEGREE), radius * std::sin(angle * DEGREE)};
    ++placed;
    angle += step;
    // A child exactly at the end still belongs to the ring: a range of 180 with an interval of 90
    // takes three, at 0, 90 and 180.
    if (_intervalAngle <= 0 || !(step > 0 ? angle > end : angle < end)) continue;
    radius += _intervalRadius;  // the ring is full
    angle = _isStartFromCenter ? GetStartFromCenterAngle(_rangeAngle, step, count - placed) : _startAngle;
  }
}
