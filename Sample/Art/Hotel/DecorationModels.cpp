// What hangs on a wall, which is the plane v = 0, and what lies on the floor.
#include "Sample/Art/Hotel/IsoSketch.h"

using namespace Engine;
using namespace Brushes;

namespace HotelArt {
namespace {
const Ink BRASS = Rgb(250, 200, 96), BLACK = Rgb(62, 52, 86);

void Window(IsoSketch& p, const Series& s) {
  p.Slab({-6, 0}, Plate({22, 178}, {44, 250}, 6), s.linen);
  // Lace before the glass: outside it is day or night, as the room's scenery has it.
  const Ink lace = Mix(s.linen, s.fabric, .16f), fold = Shaded(lace, .1f);
  p.OnFront(-7, Plate({32, 168}, {54, 240}, 3), lace);
  p.OnFront(-7, Plate({97, 103}, {54, 240}).Round(32, 150, 136, 6, 0), Faint(fold, .6f));
  for (float u = 38; u < 168; u += 13) p.OnFront(-8, Plate({u, u + 5}, {58, 240}, 2), Faint(fold, .55f));
  for (float u = 38.5f; u < 168; u += 13) p.OnFront(-8, Disc(u, 60, 6.5f), lace);
  p.Box({14, 186}, {-18, 0}, {38, 46}, s.linen);
  for (float side : {-1.f, 1.f}) {
    auto at = [side](float out) { return 100 + side * out; };
    p.OnFront(-12,
              Path()
                  .Move(at(92), 258)
                  .Line(at(26), 258)
                  .Bend(at(32), 160, at(74), 124)
                  .Line(at(60), 30)
                  .Line(at(92), 30),
              s.fabric);
    for (float out : {48.f, 70.f})
      p.OnFront(
          -12,
          Path().Stroke({{at(out), 254}, {at(out + 6), 180}, {at(82), 126}, {at(out / 3 + 58), 34}}, 2.5f),
          Shaded(s.fabric, .16f));
    p.OnFront(-13, Path().Stroke({{at(72), 122}, {at(92), 126}}, 9), s.accent);
  }
  p.OnFront(-14, Path().Stroke({{4, 260}, {196, 260}}, 7).Ellipse(4, 260, 7, 7).Ellipse(196, 260, 7, 7),
            BRASS);
}
void Clock(IsoSketch& p, const Series& s) {
  p.Slab({-8, 0}, Path().Ellipse(50, 46, 40, 36), s.fabric);
  p.OnFront(-9, Path().Ellipse(50, 46, 32, 29), s.linen);
  for (int i = 0; i < 12; ++i)
    p.OnFront(-9, Disc(50 + 26 * std::sin(float(i) * .5236f), 46 + 23 * std::cos(float(i) * .5236f), 1.8f),
              s.fabric);
  p.OnFront(-10, Path().Stroke({{50, 66}, {50, 46}, {66, 42}}, 3.5f), BLACK);
}
void Poster(IsoSketch& p, const Series& s) {
  p.Slab({-4, 0}, Plate({6, 94}, {34, 166}, 3), s.linen);
  p.OnFront(-5, Plate({12, 88}, {40, 160}), Down(s.accent, -110, s.fabric, -20));
  p.OnFront(-5, Path().Polygon({{50, 160}, {18, 62}, {82, 62}}), Faint(WHITE, .3f));
  p.OnFront(-5, s.Emblem(50, 112, 24), WHITE);
  p.OnFront(-5, Plate({22, 78}, {60, 68}, 3).Round(32, 48, 36, 5, 2), WHITE);
}
void WallShelf(IsoSketch& p, const Series& s) {
  p.Box({12, 188}, {-30, 0}, {18, 26}, s.wood);
  p.Slab({-14, -10}, Plate({26, 70}, {26, 74}, 3), s.accent);
  p.OnFront(-15, Plate({32, 64}, {32, 68}, 2), s.linen);
  p.OnFront(-15, s.Emblem(48, 50, 10), s.fabric);
  p.Cylinder(104, -14, 9, {26, 46}, BRASS, 2);
  p.Cylinder(104, -14, 4, {44, 68}, BRASS, 13);
  p.Cylinder(156, -14, 9, {26, 44}, s.fabric, 12);
  for (float out : {-8.f, 8.f, 0.f}) p.Ball(p.At(156 + out, out - 14, out ? 53 : 62), 8, Rgb(112, 196, 124));
}
void Garland(IsoSketch& p, const Series& s) {
  const Ink flags[] = {s.fabric, s.linen, s.accent, Rgb(128, 214, 214)};
  auto height = [](float u) { return 52 + 30 * (u - 150) * (u - 150) / (140 * 140); };
  std::vector<Vector2> cord;
  for (float u = 10; u <= 290; u += 10) cord.push_back({u, height(u)});
  for (int i = 0; i < 7; ++i) {
    const float u = 36 + 38 * float(i);
    p.OnFront(-2, Path().Polygon({{u - 17, height(u - 17)}, {u + 17, height(u + 17)}, {u, height(u) - 40}}),
              flags[i % 4]);
  }
  p.OnFront(-2, Path().Stroke(cord, 3), s.linen);
}

void RoundRug(IsoSketch& p, const Series& s) {
  Path frill = Disc(150, 150, 132);
  for (int i = 0; i < 28; ++i)
    frill.Ellipse(150 + 132 * std::sin(float(i) * .2244f), 150 + 132 * std::cos(float(i) * .2244f), 16, 16);
  p.OnTop(0, frill, s.linen);
  p.OnTop(1, Disc(150, 150, 126), Light(s.fabric, .25f));
  p.OnTop(1, Disc(150, 150, 90), s.linen);
  p.OnTop(1, Disc(150, 150, 84), Light(s.fabric, .55f));
  for (int i = 0; i < 14; ++i)
    p.OnTop(
        1, s.LyingEmblem(150 + 108 * std::sin(float(i) * .4488f), 150 + 108 * std::cos(float(i) * .4488f), 9),
        s.linen);
}
void Carpet(IsoSketch& p, const Series& s) {
  for (float v = 18; v < 290; v += 12) p.OnTop(0, Path().Stroke({{4, v}, {396, v}}, 5), s.linen);
  p.OnTop(1, Plate({16, 384}, {8, 292}, 10), s.fabric);
  p.OnTop(1, Plate({34, 366}, {26, 274}, 6), s.linen);
  p.OnTop(1, Plate({40, 360}, {32, 268}, 4), Light(s.fabric, .4f));
  for (int row = 0; row < 4; ++row)
    for (int i = 0; i < 5; ++i)
      p.OnTop(1, s.LyingEmblem(float(80 + 60 * i), float(66 + 56 * row), 14),
              (row + i) % 2 ? s.linen : s.accent);
}
}  // namespace

Model DecorationModel(int modelId) {
  constexpr Model MODELS[] = {Window, Clock, Poster, WallShelf, Garland, RoundRug, Carpet};
  return ModelAmong(MODELS, 22, modelId);
}
}  // namespace HotelArt
