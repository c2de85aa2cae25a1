/*
 * Places copies at even angles on an ellipse whose half axes are the x and y of the distance. The
 * double outline runs the same routine again with its second distance and colour.
 */
#include "Libraries/Orrel/Utils/SmoothOutline.h"

using namespace Engine;

COMPONENT(SmoothOutline)
COMPONENT(DoubleOutline)
FIELDS_IN(SmoothOutline, ShadowEffect, _effectCount, _startAngle)
FIELDS_IN(DoubleOutline, SmoothOutline, _effectColor2, _effectDistance2)

void SmoothOutline::AddRing(std::vector<Copy>& to, Vector2 distance, Color color) const {
  float angle = _startAngle * DEGREE;
  // Six copies stand 60 degrees apart; with a count of 0 the division is never reached.
  for (int i = 0; i < _effectCount; ++i, angle += TURN / float(_effectCount))
    to.push_back({{std::cos(angle) * distance.x, std::sin(angle) * distance.y}, color});
}
