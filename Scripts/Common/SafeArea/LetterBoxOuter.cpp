/*
 * Splits what a canvas has beyond the reference size into equal bars on opposite sides, and
 * stretches the bar pictures to fill them.
 */
#include "Scripts/Common/SafeArea/LetterBoxOuter.h"

using namespace Engine;

COMPONENT(LetterBoxOuter)
FIELDS_IN(LetterBoxOuter, Component, ReferenceResolution, _leftOuter, _rightOuter, _topOuter, _bottomOuter,
          _leftOuterDot, _rightOuterDot, _topOuterDot, _bottomOuterDot)

void LetterBoxOuter::RefreshOuter() {
  if (auto canvas = object()->GetInParents<Canvas>()) SetOuterScaling(canvas->Get<Element>()->RectSize());
}

void LetterBoxOuter::SetOuterScaling(Vector2 canvasSize) {
  Get<Element>()->size = ReferenceResolution;
  auto bar = [](const Ptr<Element>& outer, const Ptr<Element>& dot, float length, float Vector2::* axis) {
    float scale = length / 512;
    if (outer) outer->scale.*axis = scale;
    if (!dot || scale <= 0) return;
    dot->scale = {1, 1};
    // Undoes the bar's stretch: a bar of 256 has scale .5, so its pattern gets 2.
    dot->scale.*axis = 1 / scale;
    if (scale > 1) dot->size = {}, dot->size.*axis = length + 512;
  };
  // A canvas 2432 wide leaves 512 beyond 1920, so 256 a side; a smaller canvas leaves bars of
  // zero.
  float x = std::max(canvasSize.x - ReferenceResolution.x, 0.f) / 2;
  float y = std::max(canvasSize.y - ReferenceResolution.y, 0.f) / 2;
  bar(_leftOuter, _leftOuterDot, x, &Vector2::x);
  bar(_rightOuter, _rightOuterDot, x, &Vector2::x);
  bar(_topOuter, _topOuterDot, y, &Vector2::y);
  bar(_bottomOuter, _bottomOuterDot, y, &Vector2::y);
}
