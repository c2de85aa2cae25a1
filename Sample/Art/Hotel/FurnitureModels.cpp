// Beds, seats, tables and cupboards. Each has its back to the right wall.
#include "Sample/Art/Hotel/IsoSketch.h"

using namespace Engine;
using namespace Brushes;

namespace HotelArt {
namespace {
const Ink BRASS = Rgb(250, 200, 96), GLASS = Rgb(206, 236, 255);

void Teacup(IsoSketch& p, float u, float v, float h, Ink ink) {
  p.Cylinder(u, v, 10, {h, h + 2}, WHITE);
  p.Cylinder(u, v, 5, {h + 2, h + 13}, ink, 8);
  p.OnTop(h + 13, Disc(u, v, 6), Rgb(196, 120, 70));
}
void Drawer(IsoSketch& p, const Series& s, float v, Span u, Span h) {
  p.OnFront(v, Plate(u, h, 4), Mix(s.wood, s.fabric, .45f));
  p.Ball(p.At((u.from + u.to) / 2, v - 2, (h.from + h.to) / 2), 3.2f, BRASS);
}
void Books(IsoSketch& p, const Series& s, Span u, Span v, float h) {
  const Ink covers[] = {s.fabric, s.accent, Rgb(120, 204, 220), s.linen, Rgb(255, 150, 130)};
  Chance r(Format("books{0}{1}", int(u.from), int(h)));
  for (float at = u.from, width = 0; at + 10 < u.to; at += width + 1)
    p.Box({at, at + (width = r.Real(9, 14))}, v, {h, h + r.Real(32, 44)}, covers[r.Of(5)]);
}

void Bed(IsoSketch& p, const Series& s) {
  p.Slab({280, 294}, Plate({8, 192}, {0, 100}, 8).Ellipse(100, 96, 84, 46), s.wood);
  p.OnFront(279, Plate({24, 176}, {50, 98}, 8).Ellipse(100, 94, 68, 34), Light(s.fabric, .45f));
  p.OnFront(278, s.Emblem(100, 106, 15), s.fabric);
  p.Box({10, 190}, {14, 280}, {8, 30}, s.wood);
  p.Cushion({12, 188}, {16, 280}, {26, 56}, s.linen);
  p.Cushion({26, 98}, {224, 274}, {52, 76}, s.linen, 16);
  p.Cushion({104, 176}, {224, 274}, {52, 76}, Light(s.accent, .45f), 16);
  p.Cushion({8, 194}, {14, 200}, {18, 62}, s.fabric);
  for (int row = 0; row < 3; ++row)
    for (int i = 0; i < 3 + row % 2; ++i)
      p.OnTop(58, s.LyingEmblem(float(54 - 23 * (row % 2) + 46 * i), float(50 + 46 * row), 10),
              Faint(WHITE, .75f));
  p.Cushion({8, 194}, {176, 210}, {24, 66}, s.linen);
  p.Slab({4, 14}, Plate({8, 192}, {0, 46}, 8).Ellipse(100, 42, 80, 22), s.wood);
  p.OnFront(3, s.Emblem(100, 38, 11), s.fabric);
}
void CanopyBed(IsoSketch& p, const Series& s) {
  constexpr float TOP = 262;
  const Ink veil = Faint(Light(s.fabric, .6f), .85f);
  auto post = [&](float u, float v) { p.Cylinder(u, v, 5, {0, TOP}, s.wood); };
  p.OnFront(294, Plate({10, 190}, {20, TOP}), veil);
  post(10, 290), post(190, 290);
  Bed(p, s);
  post(10, 10);
  p.OnSide(192, Path().Move(290, TOP).Line(200, TOP).Bend(220, 150, 280, 110).Line(264, 20).Line(290, 20),
           veil);
  p.OnFront(8, Path().Move(10, TOP).Line(70, TOP).Bend(60, 160, 18, 120).Line(30, 50).Line(10, 50), veil);
  post(190, 10);
  p.Box({2, 198}, {2, 298}, {TOP - 12, TOP}, s.fabric);
  for (float at = 22; at < 290; at += 39.5f) {
    if (at < 190) p.OnFront(2, Disc(at, TOP - 12, 20), Shaded(s.fabric, .1f));
    p.OnSide(198, Disc(at, TOP - 12, 20), Shaded(s.fabric, .22f));
  }
  p.OnTop(TOP, Plate({2, 198}, {2, 298}), Light(s.fabric, .25f));
  p.OnTop(TOP, Plate({22, 178}, {22, 278}, 20), Light(s.fabric, .55f));
  p.OnTop(TOP, s.LyingEmblem(100, 150, 44), s.accent);
}
void Seat(IsoSketch& p, const Series& s, int seats) {
  const float width = 100 * float(seats), each = (width - 44) / float(seats);
  p.Legs({16, width - 16}, {16, 84}, 14, s.wood);
  p.Cushion({6, width - 6}, {68, 98}, {10, 112}, s.fabric, 18);
  p.Cushion({0, 26}, {6, 90}, {10, 72}, s.fabric, 14);
  p.Cushion({20, width - 20}, {6, 76}, {10, 32}, s.fabric);
  for (int i = 0; i < seats; ++i) {
    const float from = 22 + each * float(i);
    p.Cushion({from, from + each}, {2, 72}, {28, 50}, Light(s.fabric, .3f));
    p.Slab({54, 66}, Plate({from + each / 2 - 22, from + each / 2 + 22}, {48, 92}, 13),
           i % 2 ? s.linen : s.accent);
    p.OnFront(53, s.Emblem(from + each / 2, 70, 11), i % 2 ? s.fabric : s.linen);
  }
  p.Cushion({width - 26, width}, {6, 90}, {10, 72}, s.fabric, 14);
}
void Stool(IsoSketch& p, const Series& s) {
  p.Legs({32, 68}, {32, 68}, 34, s.wood);
  p.Cylinder(50, 50, 34, {28, 35}, s.wood);
  p.Cylinder(50, 50, 36, {35, 50}, s.fabric, 33);
  p.OnTop(50, s.LyingEmblem(50, 50, 16), s.linen);
}

void TeaTable(IsoSketch& p, const Series& s) {
  p.Cylinder(50, 50, 24, {0, 6}, s.wood, 18);
  p.Cylinder(50, 50, 6, {6, 62}, s.wood);
  p.Cylinder(50, 50, 50, {60, 68}, s.wood);
  p.OnTop(68, Disc(50, 50, 38), Light(s.fabric, .55f));
  p.Cylinder(42, 62, 18, {68, 71}, WHITE);
  p.Cylinder(42, 62, 14, {71, 90}, Rgb(255, 236, 206));
  p.Cylinder(42, 62, 14.5f, {86, 92}, Rgb(255, 190, 210));
  p.Ball(p.At(42, 62, 97), 4.5f, Rgb(244, 64, 92));
  Teacup(p, 36, 26, 68, s.fabric), Teacup(p, 76, 52, 68, s.accent);
}
void LowTable(IsoSketch& p, const Series& s) {
  p.Legs({24, 176}, {22, 78}, 40, s.wood);
  p.Cushion({8, 192}, {6, 94}, {36, 48}, s.wood, 6);
  p.OnTop(46, Plate({40, 160}, {24, 76}, 10), Light(s.fabric, .4f));
  p.Box({46, 84}, {34, 66}, {46, 54}, s.accent);
  p.Box({50, 84}, {38, 64}, {54, 60}, s.linen);
  Teacup(p, 132, 50, 46, s.fabric);
}
void Desk(IsoSketch& p, const Series& s) {
  p.Legs({16, 120}, {22, 86}, 78, s.wood);
  p.Box({124, 190}, {16, 92}, {0, 78}, s.wood);
  for (float h : {6.f, 42.f}) Drawer(p, s, 15, {130, 184}, {h, h + 30});
  p.Box({4, 196}, {10, 96}, {78, 88}, s.wood);
  p.Slab({66, 70}, Plate({40, 108}, {88, 136}, 5), s.fabric);
  p.OnFront(65, Plate({45, 103}, {94, 131}, 3), GLASS);
  p.OnFront(64, s.Emblem(74, 112, 9), WHITE);
  p.Box({40, 108}, {28, 66}, {88, 91}, s.fabric);
  Books(p, s, {138, 186}, {60, 90}, 88);
  Teacup(p, 134, 32, 88, s.accent);
}

void Bookcase(IsoSketch& p, const Series& s) {
  p.Box({6, 194}, {88, 98}, {0, 226}, Shaded(s.wood, .2f));
  p.Box({6, 14}, {40, 90}, {0, 226}, s.wood);
  p.Box({14, 186}, {40, 90}, {0, 54}, s.wood);
  for (float u : {18.f, 102.f}) Drawer(p, s, 39, {u, u + 80}, {8, 46});
  Books(p, s, {18, 150}, {46, 84}, 54);
  p.Box({14, 186}, {40, 90}, {106, 113}, s.wood);
  p.Ball(p.At(48, 56, 132), 13, s.accent);
  Books(p, s, {84, 182}, {46, 84}, 113);
  p.Box({14, 186}, {40, 90}, {164, 171}, s.wood);
  Books(p, s, {18, 182}, {46, 84}, 171);
  p.Box({186, 194}, {40, 98}, {0, 226}, s.wood);
  p.Box({2, 198}, {36, 100}, {224, 234}, s.wood);
  p.Cylinder(50, 68, 10, {234, 254}, s.fabric, 13);
  for (float du : {-12.f, 12.f, 0.f}) p.Ball(p.At(50 + du, 68 + du, du ? 264 : 274), 11, Rgb(112, 196, 124));
}
void Closet(IsoSketch& p, const Series& s) {
  p.Legs({24, 176}, {32, 86}, 12, s.wood);
  p.Box({12, 188}, {22, 96}, {10, 232}, s.wood);
  for (float u : {20.f, 103.f}) {
    p.OnFront(21, Plate({u, u + 77}, {58, 222}, 6), Mix(s.wood, s.fabric, .45f));
    p.OnFront(20, Plate({u + 10, u + 67}, {72, 210}, 26), Faint(WHITE, .4f));
    p.OnFront(20, s.Emblem(u + 38, 172, 14), s.fabric);
    Drawer(p, s, 21, {u, u + 77}, {18, 50});
  }
  for (float u : {91.f, 109.f}) p.Ball(p.At(u, 18, 130), 3.6f, BRASS);
  p.Box({6, 194}, {16, 100}, {232, 244}, s.wood);
  p.Cylinder(66, 60, 26, {244, 272}, s.accent);
  p.Cylinder(66, 60, 28, {266, 276}, s.linen);
}
void Dresser(IsoSketch& p, const Series& s) {
  p.Slab({84, 92}, Path().Ellipse(100, 152, 62, 72), s.wood);
  p.OnFront(83, Path().Ellipse(100, 152, 50, 60), Down(WHITE, -150, GLASS, -70));
  p.OnFront(82, Path().Stroke({{78, 140}, {108, 188}}, 7).Stroke({{94, 132}, {120, 172}}, 3),
            Faint(WHITE, .9f));
  for (int i = -3; i <= 3; ++i)
    p.Ball(p.At(100 + 56 * std::sin(float(i) * .6f), 80, 152 + 66 * std::cos(float(i) * .6f)), 5,
           Rgb(255, 232, 140));
  for (float u : {12.f, 132.f}) {
    p.Box({u, u + 56}, {28, 94}, {0, 74}, s.wood);
    for (float h : {6.f, 40.f}) Drawer(p, s, 27, {u + 5, u + 51}, {h, h + 28});
  }
  p.Box({6, 194}, {22, 96}, {74, 84}, s.wood);
  for (float u : {32.f, 56.f, 160.f}) {
    p.Cylinder(u, 50, 7, {84, 96 + u / 10}, u == 56 ? s.accent : s.fabric);
    p.Ball(p.At(u, 50, 101 + u / 10), 3.4f, BRASS);
  }
}
void Chest(IsoSketch& p, const Series& s) {
  p.Legs({20, 80}, {28, 84}, 12, s.wood);
  p.Box({12, 88}, {20, 92}, {10, 76}, s.wood);
  for (float h : {15.f, 45.f}) Drawer(p, s, 19, {18, 82}, {h, h + 26});
  p.Box({8, 92}, {16, 96}, {76, 83}, s.wood);
  p.Cylinder(50, 58, 11, {83, 104}, BRASS, 3);
  p.Cylinder(50, 58, 24, {102, 132}, Rgb(255, 240, 184), 14);
}
}  // namespace

Model FurnitureModel(int modelId) {
  constexpr Model MODELS[] = {Bed,
                              CanopyBed,
                              [](IsoSketch& p, const Series& s) { Seat(p, s, 2); },
                              [](IsoSketch& p, const Series& s) { Seat(p, s, 1); },
                              Stool,
                              TeaTable,
                              LowTable,
                              Desk,
                              Bookcase,
                              Closet,
                              Dresser,
                              Chest};
  return ModelAmong(MODELS, 1, modelId);
}
}  // namespace HotelArt
