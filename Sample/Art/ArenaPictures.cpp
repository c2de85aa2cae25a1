// The medals and emblems of the arena.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolLook.h"

using namespace Engine;
using namespace Brushes;

namespace {
constexpr float SIZE = 200, MIDDLE = SIZE / 2;

Picture WithNumber(const Sketch& sketch, int number, float y, float size) {
  return Overpaint(sketch.Done(), SIZE, [&](Painter& on) {
    WriteCentred(on, std::to_string(number).c_str(), {MIDDLE + 2, y + 3}, size, {60, 40, 100, 130});
    WriteCentred(on, std::to_string(number).c_str(), {MIDDLE, y}, size, Palette::WHITE);
  });
}
Picture Medal(const ArtOrder& order) {
  const int place = order.Number(0) % 4;
  const Ink metals[]{Rgb(238, 232, 248), Rgb(250, 190, 40), Rgb(170, 182, 206), Rgb(214, 134, 76)},
      metal = metals[place];
  Sketch sketch = order.Sheet(SIZE, SIZE);
  if (place == 0) {
    sketch.Fill(Path().Ellipse(MIDDLE, MIDDLE, 84, 84), metal);
    return sketch.Done();
  }
  sketch.Fill(Path().Polygon({{62, 120}, {100, 136}, {76, 196}, {62, 176}, {38, 180}}), Rgb(255, 84, 150));
  sketch.Fill(Path().Polygon({{138, 120}, {162, 180}, {138, 176}, {124, 196}, {100, 136}}),
              Rgb(230, 56, 128));
  sketch.Fill(Path().Star(MIDDLE, 86, 80, 16, .88f), Down(Light(metal, .3f), 6, Dark(metal, .2f), 166));
  sketch.Fill(Path().Ellipse(MIDDLE, 86, 60, 60), Light(metal, .7f));
  sketch.Fill(Path().Ellipse(MIDDLE, 86, 54, 54), Down(Light(metal, .1f), 32, Dark(metal, .15f), 140));
  return WithNumber(sketch, place, 86, 80);
}
// A shield whose colour and wings tell how high it is.
Picture Emblem(const ArtOrder& order) {
  const Ink tones[]{Rgb(176, 128, 96), Rgb(220, 130, 60), Rgb(160, 172, 200), Rgb(246, 182, 36),
                    Rgb(50, 196, 172), Rgb(84, 144, 244), Rgb(236, 72, 166)};
  const int rank = std::clamp(order.Number(0), 1, int(std::size(tones)));
  const Ink tone = tones[rank - 1];
  Sketch sketch = order.Sheet(SIZE, SIZE);
  for (int feather = 0; feather < (rank + 1) / 2; ++feather)
    for (float side : {-1.f, 1.f})
      sketch.Fill(Path().Ellipse(MIDDLE + side * float(62 - 5 * feather), float(62 + 24 * feather), 36, 12,
                                 -side * .6f),
                  Light(tone, .35f));
  auto shield = [](float r) {
    Path path;
    path.Move(MIDDLE, MIDDLE - 1.25f * r)
        .Line(MIDDLE + r, MIDDLE - .9f * r)
        .Bend(MIDDLE + 1.1f * r, MIDDLE + .8f * r, MIDDLE, MIDDLE + 1.4f * r);
    return path.Bend(MIDDLE - 1.1f * r, MIDDLE + .8f * r, MIDDLE - r, MIDDLE - .9f * r);
  };
  sketch.Fill(shield(64), Dark(tone, .3f));
  sketch.Fill(shield(57), Down(Light(tone, .3f), 30, Dark(tone, .2f), 180));
  sketch.Fill(Path().Star(MIDDLE, 56, 17), Light(tone, .85f));
  return WithNumber(sketch, rank, 112, 72);
}
Picture Outcome(const ArtOrder& order) {
  constexpr float WIDTH = 240, HEIGHT = 100;
  const bool isWin = order.Has("win");
  const Ink tone = isWin ? Rgb(255, 70, 140) : Rgb(96, 128, 220);
  Sketch sketch = order.Sheet(WIDTH, HEIGHT);
  sketch.Fill(Path().Round(4, 8, WIDTH - 8, HEIGHT - 16, 42), Down(Light(tone, .3f), 8, tone, HEIGHT));
  return Overpaint(sketch.Done(), WIDTH, [&](Painter& on) {
    WriteCentred(on, isWin ? "WIN" : "LOSE", {WIDTH / 2, HEIGHT / 2}, 58, Palette::WHITE);
  });
}
// Behind an idol on a screen of the survival stage.
Picture Commercial(const ArtOrder& order) {
  const Ink tone = CampColor(order.Number(0));
  Chance chance(order.name);
  Sketch sketch = order.Sheet(SIZE, SIZE);
  sketch.Cover(Down(Light(tone, .75f), 0, tone, SIZE));
  Bokeh(sketch, chance, 16, SIZE, SIZE, {WHITE}, 4, 18, .35f);
  return sketch.Done();
}

REGISTER ArtPainter("arena_survival_frame", 400, 400, Commercial);
REGISTER ArtPainter("pvp_medal", 200, 200, Medal);
REGISTER ArtPainter("pvp_league", 200, 200, Emblem);
REGISTER ArtPainter("grandprix_icon_rank", 320, 320, Emblem);
REGISTER ArtPainter("cmn_gtxt_win", 240, 100, Outcome);
REGISTER ArtPainter("cmn_gtxt_lose", 240, 100, Outcome);
}  // namespace
