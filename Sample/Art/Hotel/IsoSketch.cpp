/*
 * Projects shapes given in room lengths onto the picture and builds simple solids from them, in
 * the colours and emblems of four series. All projection goes through At; the flat-shape methods
 * run each point of a path through it and fill the result, while Upright and Ball work in picture
 * coordinates. Boxes, cushions and slabs are sets of such flat faces, cylinders a foot, a side and
 * a top. No depth is kept: each fill covers what was there, so the order of calls decides what is
 * in front.
 */
#include "Sample/Art/Hotel/IsoSketch.h"

#include "Screens/Hotel/Rooms/HotelIsometry.h"

using namespace Engine;

namespace HotelArt {
namespace {
// The front is darkened less than the right side, and tops are lightened, so light seems to come
// from the upper left, as in Ball.
constexpr float FRONT_SHADE = .1f, SIDE_SHADE = .22f;
// A circle on the ground is seen as an ellipse. Its widest point lies where u and v grow equally,
// which gives the factor of root two.
constexpr float ROUND_X = HotelIsometry::CELL_X * 1.414f, ROUND_Y = HotelIsometry::CELL_Y * 1.414f;

// The path is taken by value, so a caller such as Slab can use the same shape again.
template <class F>
Path Mapped(Path path, F map) {
  for (auto& shape : path.shapes)
    for (auto& point : shape) point = map(point);
  return path;
}
}  // namespace

// Ids wrap round: 6 gives series 2, while 0 and negative ids give series 1. The rows must stay in
// id order, since the index is the id less one. The table is static, so the reference stays valid.
const Series& Series::Of(int id) {
  static const Series all[] = {
      {1, Rgb(222, 174, 120), Rgb(150, 202, 140), Rgb(255, 196, 92), Rgb(255, 250, 236), Rgb(254, 244, 222),
       Rgb(236, 200, 150), Rgb(116, 196, 255), Rgb(232, 250, 240)},
      {2, Rgb(255, 248, 246), Rgb(255, 146, 188), Rgb(190, 160, 250), Rgb(255, 252, 252), Rgb(255, 218, 230),
       Rgb(244, 208, 178), Rgb(172, 190, 255), Rgb(255, 226, 236)},
      {3, Rgb(246, 250, 255), Rgb(84, 164, 240), Rgb(255, 138, 118), Rgb(255, 255, 255), Rgb(196, 232, 252),
       Rgb(246, 236, 214), Rgb(72, 168, 255), Rgb(214, 246, 255)},
      {4, Rgb(104, 86, 148), Rgb(160, 118, 236), Rgb(255, 208, 104), Rgb(240, 232, 255), Rgb(80, 76, 150),
       Rgb(176, 166, 214), Rgb(26, 26, 84), Rgb(150, 96, 180)}};
  return all[size_t(std::max(id - 1, 0)) % std::size(all)];
}
Path Series::Emblem(float x, float y, float r) const {
  Path emblem;
  if (id == 1)
    for (int i = 0; i < 5; ++i)
      emblem.Ellipse(x + r * .55f * std::sin(float(i) * 1.257f), y + r * .55f * std::cos(float(i) * 1.257f),
                     r * .4f, r * .4f);
  else if (id == 2)
    emblem.Heart(x, y, r);
  else
    emblem.Star(x, y, r * 1.1f, id == 3 ? 5 : 4, id == 3 ? .55f : .36f);
  // The shapes are made with y going down; mirroring them about their own middle turns them
  // upright without moving them.
  return Mapped(emblem, [y](Vector2 p) { return Vector2{p.x, 2 * y - p.y}; });
}
// Turns the emblem by 45 degrees on the ground. Its up becomes less u and more v, which is
// straight up on the screen: the point (0, 10) lands at u - 9.5, v + 9.5.
Path Series::LyingEmblem(float u, float v, float r) const {
  constexpr float ACROSS = .7f, AWAY = .95f;  // a little longer than it is: lying things look flat
  return Mapped(Emblem(0, 0, r), [u, v](Vector2 p) {
    return Vector2{u + ACROSS * p.x - AWAY * p.y, v + ACROSS * p.x + AWAY * p.y};
  });
}

// The area is in hundredths, hence the division: 200 wide at 64 pixels per unit makes 128 pixels.
// Show then lets every fill use the area's own coordinates.
IsoSketch::IsoSketch(Rect area, float pixelsPerUnit)
    : sketch(int(std::lround(area.w * pixelsPerUnit / 100)), int(std::lround(area.h * pixelsPerUnit / 100))) {
  sketch.Show(area.x, area.y, area.w, area.h);
}
Vector2 IsoSketch::At(float u, float v, float h) {
  const Vector2 point = HotelIsometry::Offset(u, v, h);
  return {point.x, -point.y};
}

void IsoSketch::OnTop(float h, Path shape, const Wash& wash) {
  sketch.Fill(Mapped(std::move(shape), [h](Vector2 p) { return At(p.x, p.y, h); }), wash);
}
void IsoSketch::OnFront(float v, Path shape, const Wash& wash) {
  sketch.Fill(Mapped(std::move(shape), [v](Vector2 p) { return At(p.x, v, p.y); }), wash);
}
void IsoSketch::OnSide(float u, Path shape, const Wash& wash) {
  sketch.Fill(Mapped(std::move(shape), [u](Vector2 p) { return At(u, p.x, p.y); }), wash);
}
void IsoSketch::Upright(Vector2 foot, Path shape, const Wash& wash) {
  sketch.Fill(Mapped(std::move(shape), [foot](Vector2 p) { return foot + p; }), wash);
}

// Paints just the three faces the camera sees: the side at u.to, the front at v.from and the top
// at h.to.
void IsoSketch::Faces(Span u, Span v, Span h, Ink ink, float softness) {
  auto face = [&](std::vector<Vector2> corners, Ink tone) {
    const auto [top, bottom] = std::ranges::minmax(corners, {}, &Vector2::y);
    // The extra 1 keeps the ends of the wash apart even if all corners have the same height.
    const Wash wash = Down(Light(tone, .12f), top.y, Shaded(tone, .05f), bottom.y + 1);
    sketch.Fill(Path().Polygon(corners), wash);
    // Repeating the first corner closes the outline. Stroked in the face's own wash, it rounds the
    // corners and covers the seams between faces.
    corners.push_back(corners.front());
    sketch.Fill(Path().Stroke(corners, softness), wash);
  };
  face({At(u.to, v.from, h.from), At(u.to, v.to, h.from), At(u.to, v.to, h.to), At(u.to, v.from, h.to)},
       Shaded(ink, SIDE_SHADE));
  face({At(u.from, v.from, h.from), At(u.to, v.from, h.from), At(u.to, v.from, h.to),
        At(u.from, v.from, h.to)},
       Shaded(ink, FRONT_SHADE));
  face({At(u.from, v.from, h.to), At(u.to, v.from, h.to), At(u.to, v.to, h.to), At(u.from, v.to, h.to)},
       Light(ink, .1f));
}
void IsoSketch::Box(Span u, Span v, Span h, Ink ink) { Faces(u, v, h, ink, 1.2f); }
// The stroke adds half its width on the outside, so the faces shrink by that much first and the
// whole keeps its size. Each span must be longer than `softness`, or its ends change places.
void IsoSketch::Cushion(Span u, Span v, Span h, Ink ink, float softness) {
  const float in = softness / 2;
  Faces({u.from + in, u.to - in}, {v.from + in, v.to - in}, {h.from + in, h.to - in}, ink, softness);
}
// Thickness is the same shape repeated every 2 from the back: for 60 to 68 it is painted at 68,
// 66, 64 and 62, and then the lighter front at 60.
void IsoSketch::Slab(Span v, const Path& shape, Ink ink) {
  for (float depth = v.to; depth > v.from; depth -= 2) OnFront(depth, shape, Shaded(ink, SIDE_SHADE));
  OnFront(v.from, shape, Shaded(ink, FRONT_SHADE / 2));
}
// A negative `topRadius` means the same as below; 0 would give a point. The foot comes first and
// the top last, to cover the side's straight upper edge.
void IsoSketch::Cylinder(float u, float v, float radius, Span h, Ink ink, float topRadius) {
  const Vector2 foot = At(u, v, h.from), top = At(u, v, h.to);
  const float upper = topRadius < 0 ? radius : topRadius, below = radius * ROUND_X, above = upper * ROUND_X;
  const Wash side = Wash::Linear(foot.x - below, 0, ink, foot.x + below, 0, Shaded(ink, SIDE_SHADE * 1.2f));
  sketch.Fill(Path().Ellipse(foot.x, foot.y, below, radius * ROUND_Y), side);
  sketch.Fill(Path().Polygon({{foot.x - below, foot.y},
                              {top.x - above, top.y},
                              {top.x + above, top.y},
                              {foot.x + below, foot.y}}),
              side);
  sketch.Fill(Path().Ellipse(top.x, top.y, above, upper * ROUND_Y), Light(ink, .16f));
}
// `middle` is a picture position, as At returns it, and the radius is not foreshortened.
void IsoSketch::Ball(Vector2 middle, float radius, Ink ink) {
  sketch.Fill(Disc(middle.x, middle.y, radius),
              Wash::Radial(middle.x - radius * .35f, middle.y - radius * .4f, radius * 1.6f, Light(ink, .25f),
                           Shaded(ink, .2f)));
}
// The pair at v.to is farther away and goes first.
void IsoSketch::Legs(Span u, Span v, float height, Ink ink) {
  for (float back : {v.to, v.from})
    for (float along : {u.from, u.to}) Cylinder(along, back, 4, {0, height}, Shaded(ink, .06f), 6);
}
}  // namespace HotelArt
