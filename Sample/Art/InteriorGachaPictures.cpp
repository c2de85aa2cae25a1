// The interior gacha: its banner, the floor of its result, and the boxes in which interiors come.
#include "Sample/Art/Brushes.h"

using namespace Engine;
using namespace Brushes;

namespace {
// A parcel seen from above one edge; even numbers are open, those above 2 are wrapped as presents.
Picture Cardboard(const ArtOrder& order) {
  const bool isOpen = order.Number(0) % 2 == 0, isRare = order.Number(0) > 2;
  const Ink paper = isRare ? Rgb(255, 150, 200) : Rgb(226, 176, 118),
            tape = isRare ? Rgb(255, 224, 110) : Rgb(250, 228, 186);
  constexpr Vector2 BACK{120, 62}, LEFT{36, 100}, FRONT{120, 138}, RIGHT{204, 100}, DOWN{0, 84};
  Sketch p = order.Sheet(240, 240);
  auto face = [&](Vector2 from, Vector2 to, Vector2 reach, Ink ink) {
    p.Fill(Path().Polygon({from, to, to + reach, from + reach}), ink);
  };
  auto band = [&](Vector2 from, Vector2 to, Vector2 reach, Ink ink) {
    face(from + (to - from) * .4f, from + (to - from) * .6f, reach, ink);
  };
  face(LEFT, FRONT, DOWN, paper);
  face(FRONT, RIGHT, DOWN, Dark(paper, .18f));
  band(FRONT, RIGHT, DOWN * (isRare ? 1 : .4f), Dark(tape, .12f));
  if (isRare) band(LEFT, FRONT, DOWN, tape);
  face(LEFT, BACK, FRONT - LEFT, isOpen ? Dark(paper, .55f) : Light(paper, .3f));
  if (isOpen) {
    face(LEFT, BACK, {-26, -40}, Light(paper, .2f));
    face(BACK, RIGHT, {26, -40}, Light(paper, .35f));
    face(LEFT, FRONT, {-30, 22}, Light(paper, .35f));
    face(FRONT, RIGHT, {30, 22}, Light(paper, .15f));
  } else {
    band(LEFT, BACK, FRONT - LEFT, tape);
    if (isRare) band(LEFT, FRONT, BACK - LEFT, tape);
    if (isRare) p.Fill(Path().Heart(120, 88, 26), Rgb(255, 96, 150));
  }
  p.Outline(Rgb(96, 60, 90), 3 * p.sx);
  return p.Done();
}

// A striped wall above boards, `WIDTH` wide.
constexpr float WIDTH = 1400;
Sketch Showroom(const ArtOrder& order, float skirting) {
  const float height = WIDTH * float(order.height) / float(order.width), floor = height * skirting;
  Sketch p = order.Sheet(WIDTH, height);
  p.Cover(Down(Rgb(255, 214, 232), 0, Rgb(226, 206, 255), floor));
  for (float x = 20; x < WIDTH; x += 100) p.Fill(Path().Round(x, 0, 50, floor, 0), Faint(WHITE, .3f));
  p.Fill(Path().Round(0, floor, WIDTH, height, 0),
         Down(Rgb(244, 208, 168), floor, Rgb(255, 232, 200), height));
  for (float y = floor + 44; y < height; y += 52)
    p.Fill(Path().Round(0, y, WIDTH, 2, 0), Rgb(200, 150, 110, .35f));
  p.Fill(Path().Round(0, floor - 14, WIDTH, 16, 0), WHITE);
  Chance chance(order.name);
  for (int i = 0; i < 14; ++i)
    Sparkle(p, chance.Real(0, WIDTH), chance.Real(0, floor), chance.Real(8, 20), WHITE);
  return p;
}
Picture Floor(const ArtOrder& order) { return Showroom(order, .16f).Done(); }

// Its number is that of the series which it shows.
Picture Banner(const ArtOrder& order) {
  constexpr struct {
    int model;
    Rect at;
  } PIECES[] = {{10, {1130, 116, 290, 290}}, {20, {654, 172, 290, 290}}, {2, {820, 40, 400, 400}},
                {18, {-10, 200, 220, 220}},  {3, {130, 250, 250, 250}},  {13, {400, 330, 150, 150}},
                {6, {520, 290, 190, 190}}};
  Picture picture = Showroom(order, .6f).Done();
  const float zoom = float(order.width) / WIDTH;
  for (auto& [model, at] : PIECES) {
    const Rect place{at.x * zoom, at.y * zoom, at.w * zoom, at.h * zoom};
    const auto address = Format("Hotel/icon_interior_{0:D6}_00.png", 100 * order.Number(0) + model);
    Lay(picture, PaintArt(address, {place.w, place.h}), place);
  }
  return Overpaint(std::move(picture), WIDTH, [](Painter& on) {
    auto write = [&](const char* words, float y, float size, Color edge) {
      TextLayout(words, {.size = size, .weight = Weight::EXTRA, .wrap = false}, 0)
          .Paint(on, {48, y}, {.color = {255, 255, 255}, .outline = edge, .outlineWidth = size / 8});
    };
    write("あの子の部屋に、とっておきを。", 30, 36, {130, 90, 200});
    write("ときめき家具フェア", 78, 76, {236, 70, 140});
  });
}

REGISTER ArtPainter("interior_gacha_cardboard", 240, 240, Cardboard);
REGISTER ArtPainter("interior_gacha_floor", 1400, 700, Floor);
REGISTER ArtPainter("interior_gacha_banner", 1400, 540, Banner);
}  // namespace
