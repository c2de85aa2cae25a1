/*
 * Draws the solids and decorations of a small scene seen at a slant. Site turns a place on the
 * ground and a height into a point on the sketch through At, and its boxes, drums and cones are
 * built from such points or straight from its origin. The free functions add rods, flags, balloons
 * and gifts, mostly in sizes relative to one given measure. Everything is painted at once onto the
 * sketch that was passed in, so the order of calls decides what covers what: far things first.
 * Outlined comes last, as it edges what is there and finishes the picture.
 */
#include "Sample/Art/FanMeetingBrushes.h"

using namespace Engine;

namespace FanMeeting {
// a and b are half widths. The whole silhouette is filled in the dark ink of the right side first;
// the left side and the top then cover their parts, and what remains is the right side. No gaps
// can show between the faces.
void Site::Box(float a, float b, float height, Ink c) const {
  p.Fill(Path().Polygon(
             {At(-a, b), At(a, b), At(a, -b), At(a, -b, height), At(-a, -b, height), At(-a, b, height)}),
         Dark(c, .17f));
  OnLeft(b, -a, a, 0, height, c);
  p.Fill(Path().Polygon({At(-a, -b, height), At(a, -b, height), At(a, b, height), At(-a, b, height)}),
         Light(c, .38f));
}
// Foot and wall share one wash, so the seam between them disappears. The lid goes last and hides
// the upper edge of the wall.
void Site::Drum(float r, float height, Ink c) const {
  const auto [x, y] = origin;
  const Wash side = Wash::Linear(x - r * .4f, 0, c, x + r, 0, Dark(c, .2f));
  p.Fill(Path().Ellipse(x, y, r, r * SLANT), side);
  p.Fill(Path().Polygon({{x - r, y - height}, {x + r, y - height}, {x + r, y}, {x - r, y}}), side);
  p.Fill(Path().Ellipse(x, y - height, r, r * SLANT), Light(c, .38f));
}
void Site::Cone(float r, float height, Ink c, Ink stripe) const {
  constexpr int GORES = 7;
  // Walks the front half of the rim from left to right; the back is hidden and never drawn. With 7
  // gores both outer ones have the main ink, and each is a little darker than the one before, up
  // to .132.
  auto rim = [&](int i) {
    const float angle = PI * float(i) / GORES;
    return origin + Vector2{-std::cos(angle) * r, std::sin(angle) * r * SLANT};
  };
  for (int i = 0; i < GORES; ++i) {
    const Vector2 a = rim(i), b = rim(i + 1), middle = (a + b) * .5f;
    const Ink ink = Dark(i % 2 ? stripe : c, .022f * float(i));
    // The control point hangs .3 of the radius below the chord, which gives each gore a drooping
    // hem.
    p.Fill(
        Path().Move(a.x, a.y).Bend(middle.x, middle.y + r * .3f, b.x, b.y).Line(origin.x, origin.y - height),
        ink);
  }
}
// The ink is used as it comes. Shading is up to the caller, as GiftBox does for the ribbon on the
// right side.
void Site::OnLeft(float v, float u0, float u1, float h0, float h1, Ink c) const {
  p.Fill(Path().Polygon({At(u0, v, h1), At(u1, v, h1), At(u1, v, h0), At(u0, v, h0)}), c);
}
void Site::OnRight(float u, float v0, float v1, float h0, float h1, Ink c) const {
  p.Fill(Path().Polygon({At(u, v1, h1), At(u, v0, h1), At(u, v0, h0), At(u, v1, h0)}), c);
}

void Spot(Sketch& p, Vector2 at, float radius, Ink c) {
  p.Fill(Path().Ellipse(at.x, at.y, radius, radius), c);
}
void Rod(Sketch& p, const std::vector<Vector2>& line, float width, Ink c) {
  p.Fill(Path().Stroke(line, width), c);
}
void SoftPolygon(Sketch& p, std::vector<Vector2> corners, float round, const Wash& wash) {
  p.Fill(Path().Polygon(corners), wash);
  // The stroke needs the first corner again to close. Half of its width falls outside, so the
  // shape grows by round on every side. There must be at least one corner.
  corners.push_back(corners.front());
  p.Fill(Path().Stroke(corners, 2 * round), wash);
}
void Pennant(Sketch& p, Vector2 foot, float size, Ink c) {
  const Vector2 top = foot - Vector2{0, size};
  Rod(p, {foot, top}, size * .09f, IVORY);
  p.Fill(Path().Polygon({top, top + Vector2{.7f, .22f} * size, top + Vector2{0, .48f} * size}), c);
}
void Bunting(Sketch& p, Vector2 from, Vector2 to, float sag, int flags, float size) {
  // The term 4 * t * (1 - t) is 0 at both ends and 1 in the middle, so the line hangs exactly sag
  // below the straight one there.
  auto at = [&](float t) { return from + (to - from) * t + Vector2{0, 4 * sag * t * (1 - t)}; };
  for (int i = 0; i < flags; ++i) {
    const Vector2 a = at(float(i) / float(flags)), b = at(float(i + 1) / float(flags));
    p.Fill(Path().Polygon({a, b, (a + b) * .5f + Vector2{0, size}}), FESTIVE[i % std::size(FESTIVE)]);
    Rod(p, {a, b}, size * .12f, IVORY);
  }
}
void Balloons(Sketch& p, Vector2 foot, float size, int firstColor) {
  // The color runs on from balloon to balloon and wraps around the list.
  for (int color = firstColor; Vector2 off : {Vector2{-1, -3.6f}, {1, -3.8f}, {0, -5}}) {
    const Vector2 at = foot + off * size;
    const Ink c = FESTIVE[color++ % std::size(FESTIVE)];
    Rod(p, {foot, at}, size * .07f, IVORY);
    p.Fill(Path().Ellipse(at.x, at.y, size * .92f, size * 1.08f),
           Wash::Radial(at.x - size * .35f, at.y - size * .45f, size * 1.2f, Light(c, .65f), c));
  }
}
void GiftBox(Site site, float half, float height, Ink paper, Ink ribbon) {
  const float lid = half * 1.1f, band = half * .2f, lidHeight = height * .24f;
  auto wrapped = [&](Site at, float size, float high, Ink c) {
    at.Box(size, size, high, c);
    at.OnLeft(size, -band, band, 0, high, ribbon);
    at.OnRight(size, -band, band, 0, high, Dark(ribbon, .14f));
  };
  wrapped(site, half, height, paper);
  // The lid is a wider, lower box whose top is level with the height asked for: at 100 it covers
  // 76 to 100. It has to follow the body, which it overlaps.
  wrapped(site.Moved(0, 0, height - lidHeight), lid, lidHeight, Light(paper, .15f));
  const Site top = site.Moved(0, 0, height);
  // Swapping the two half widths gives the two bands that cross on the lid.
  for (auto [u, v] : {std::pair(lid, band), {band, lid}})
    site.p.Fill(Path().Polygon({top.At(-u, -v), top.At(u, -v), top.At(u, v), top.At(-u, v)}),
                Light(ribbon, .25f));
  const auto [x, y] = top.origin;
  for (float side : {-1.f, 1.f}) {
    site.p.Fill(Path().Ellipse(x + side * half * .5f, y - half * .4f, half * .58f, half * .36f, -side * .5f),
                ribbon);
    site.p.Fill(Path().Ellipse(x + side * half * .46f, y - half * .36f, half * .3f, half * .12f, -side * .5f),
                Dark(ribbon, .22f));
  }
  Spot(site.p, {x, y - half * .14f}, half * .22f, Light(ribbon, .3f));
}
Picture Outlined(Sketch& p, float width) {
  // The width is given in units of the drawing and scaled to pixels, but never below 1, so small
  // pictures keep their edge.
  p.Outline(Rgb(104, 78, 148), std::max(1.f, width * p.sx));
  return p.Done();
}
}  // namespace FanMeeting
