// Plain shapes that several painters draw.
#pragma once
#include "Engine/Draw/Sketch.h"

namespace Brushes {
// The cell of a map, with a corner at its top: as wide as it is high.
inline Engine::Path Hexagon(float x, float y, float r) {
  return Engine::Path().Polygon({{x, y - r},
                                 {x + r, y - r / 2},
                                 {x + r, y + r / 2},
                                 {x, y + r},
                                 {x - r, y + r / 2},
                                 {x - r, y - r / 2}});
}
// A round light that fades toward its rim.
inline void Glow(Engine::Sketch& p, Engine::Vector2 at, float radius, Engine::Ink c) {
  p.Fill(Engine::Path().Ellipse(at.x, at.y, radius, radius),
         Engine::Wash::Radial(at.x, at.y, radius, c, Faint(c, 0)));
}
}  // namespace Brushes
