/*
 * Clamps an arrow to this view's rectangle and turns it towards an off-screen camp; with no camp,
 * or one in sight, the arrow is hidden.
 */
#include "Screens/Legion/LegionMap/LegionCampArrowView.h"

using namespace Engine;

FIELDS_IN(LegionCampArrowView, Component, _rootArrow, _pointer, _btnCampArrow)

static bool IsOnScreen(Vector2 place) {
  return place.x >= 0 && place.x <= Interface::WIDTH && place.y >= 0 && place.y <= Interface::HEIGHT;
}
// The arrow stays inside this view's own rectangle.
void LegionCampArrowView::SetArrow(std::optional<Vector2> campScreenPos) {
  _rootArrow->object()->SetActive(campScreenPos && !IsOnScreen(*campScreenPos));
  if (!_rootArrow->object()->active()) return;
  const Vector2 camp = Get<Element>()->ToLocal(*campScreenPos), half = Get<Element>()->RectSize() * .5f;
  // A camp at local (0, -5) gives -90 + 90 = 0, so the unturned pointer faces negative y.
  _pointer->rotation = std::atan2(camp.y, camp.x) / DEGREE + 90;
  _rootArrow->position = {std::clamp(camp.x, -half.x, half.x), std::clamp(camp.y, -half.y, half.y)};
}
