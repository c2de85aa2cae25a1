#include "Screens/Labyrinth/Bloom.h"

#include "Engine/Draw/Filters.h"

using namespace Engine;

namespace Drumlin {
COMPONENT(Bloom)
FIELDS_IN(Bloom, Graphic, _intencity1, _threshold1, _radius1, _intencity2, _threshold2, _radius2)

static constexpr float WIDTH = Interface::WIDTH, HEIGHT = Interface::HEIGHT;

float Bloom::Around() const {
  constexpr float REACH = 4;  // of a light, in radii
  return REACH * std::max({float(Filters::SHRINK), _radius1, _radius2});
}
void Bloom::LookAt(const Picture& below, const Rect& newPart) {
  if (!_source) _source = Picture(below.width() / Filters::SHRINK, below.height() / Filters::SHRINK);
  Filters::ShrinkPart(below, newPart, _source);
}
void Bloom::Paint(Painter& painter, Size) {
  painter.at = {};
  RenderBloom(painter, {_intencity1, _threshold1, _radius1, true});
  RenderBloom(painter, {_intencity2, _threshold2, _radius2, false});
}
void Bloom::RenderBloom(Painter& painter, const Glow& glow) const {
  if (glow.radius < 1) return;
  const int width = int(WIDTH / glow.radius), height = int(HEIGHT / glow.radius);
  const float cellWidth = WIDTH / float(width), cellHeight = HEIGHT / float(height);
  const float around = Around();
  const Rect lit = painter.clip.Inside(-around, -around, -around, -around).Common({0, 0, WIDTH, HEIGHT});
  const int left = int(lit.x / cellWidth), right = int(std::ceil((lit.x + lit.w) / cellWidth)),
            top = int(lit.y / cellHeight), bottom = int(std::ceil((lit.y + lit.h) / cellHeight));

  // Each pixel is a radius wide at first, and half of it in the end.
  Picture small(right - left, bottom - top);
  Lay(small, _source, {float(-left), float(-top), float(width), float(height)});
  Filters::KeepBright(small, glow.threshold, glow.intencity);
  small = glow.isCrossBloom ? Filters::SpreadCrosswise(small) : Filters::Spread(small);
  Picture middle(2 * small.width(), 2 * small.height());
  Lay(middle, small, {0, 0, float(middle.width()), float(middle.height())});
  painter.Show(Filters::Spread(middle),
               {float(left) * cellWidth, float(top) * cellHeight, float(small.width()) * cellWidth,
                float(small.height()) * cellHeight},
               color);
}
}  // namespace Drumlin
