// The labyrinth's locations and what stands on their cells. A thing is drawn 100 wide and stands on y = 90.
#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"

using namespace Engine;
using namespace Brushes;

namespace {
const Ink PINK = Rgb(255, 124, 174), BLUE = Rgb(108, 176, 255), GOLD = Rgb(255, 200, 70),
          VIOLET = Rgb(172, 132, 244), MINT = Rgb(72, 208, 176), NIGHT = Rgb(84, 70, 130),
          WOOD = Rgb(196, 140, 96);

void Box(Sketch& p, float x, float y, float w, float h, Ink c, float radius = 3) {
  p.Fill(Path().Round(x, y, w, h, radius), Down(Light(c, .25f), y, c, y + h));
}
void Pole(Sketch& p, Vector2 from, Vector2 to, Ink c = NIGHT) { p.Fill(Path().Stroke({from, to}, 3), c); }

void Stage(Sketch& p) {
  for (float x : {8.f, 72.f}) {
    Box(p, x, 48, 20, 40, NIGHT);
    p.Fill(Path().Ellipse(x + 10, 75, 7, 7).Ellipse(x + 10, 58, 4, 4), Light(VIOLET, .4f));
  }
  Pole(p, {50, 88}, {50, 46});
  p.Fill(Path().Ellipse(50, 88, 10, 3), NIGHT);
  Box(p, 44, 28, 12, 20, PINK, 6);
}
void Parasol(Sketch& p) {
  Pole(p, {50, 88}, {50, 30}, WOOD);
  p.Fill(Path().Move(10, 44).Bend(50, -8, 90, 44), MINT);
  p.Fill(Path().Move(36, 44).Bend(50, -8, 64, 44), WHITE);
  Box(p, 20, 68, 60, 8, WOOD);
  for (float x : {26.f, 74.f}) Pole(p, {x, 76}, {x, 88}, WOOD);
  p.Fill(Path().Heart(70, 57, 8), PINK);
}
void Stall(Sketch& p) {
  for (float x : {20.f, 80.f}) Pole(p, {x, 36}, {x, 70}, WOOD);
  Box(p, 15, 62, 70, 27, GOLD);
  for (int i = 0; i < 5; ++i) Box(p, 10 + 16 * float(i), 20, 16, 22, i % 2 ? WHITE : PINK, 5);
  for (int i = 0; i < 3; ++i) p.Fill(Path().Ellipse(34 + 16 * float(i), 57, 6, 6), i == 1 ? BLUE : MINT);
}
void Dress(Sketch& p, Ink c) {
  Pole(p, {50, 16}, {50, 88}, WOOD);
  p.Fill(Path().Ellipse(50, 76, 32, 7), WHITE);
  p.Fill(Path()
             .Polygon({{34, 24}, {66, 24}, {59, 46}, {80, 74}, {20, 74}, {41, 46}})
             .Ellipse(33, 29, 7, 6)
             .Ellipse(67, 29, 7, 6),
         Down(Light(c, .4f), 24, c, 74));
  p.Fill(Path().Star(50, 46, 9), GOLD);
}
void Chest(Sketch& p, Ink c, Ink band) {
  Box(p, 20, 50, 60, 38, c);
  Box(p, 15, 38, 70, 16, Light(c, .2f), 6);
  Box(p, 44, 38, 12, 50, band, 1);
  p.Fill(Path().Ellipse(39, 31, 12, 7, .5f).Ellipse(61, 31, 12, 7, -.5f), band);
}
void Cake(Sketch& p) {
  p.Fill(Path().Ellipse(50, 85, 38, 6), Light(BLUE, .5f));
  Box(p, 22, 52, 56, 32, Light(GOLD, .5f), 6);
  Box(p, 20, 46, 60, 14, Light(PINK, .5f), 7);
  p.Fill(Path().Heart(50, 34, 14), PINK);
}
void Bus(Sketch& p, Ink c) {
  Box(p, 6, 36, 88, 44, c, 10);
  for (int i = 0; i < 4; ++i) Box(p, 13 + 19.5f * float(i), 43, 16, 15, Light(BLUE, .6f));
  Box(p, 6, 63, 88, 4, WHITE, 1);
  p.Fill(Path().Ellipse(91, 72, 2.5f, 3.5f), PINK);
  p.Fill(Path().Ellipse(27, 81, 8, 8).Ellipse(73, 81, 8, 8), NIGHT);
  p.Fill(Path().Ellipse(27, 81, 3.5f, 3.5f).Ellipse(73, 81, 3.5f, 3.5f), WHITE);
}
void Camera(Sketch& p) {
  for (float x : {56.f, 72.f, 88.f}) Pole(p, {72, 52}, {x, 88});
  Box(p, 56, 30, 32, 22, NIGHT);
  p.Fill(Path().Polygon({{58, 41}, {44, 32}, {44, 50}}).Ellipse(64, 23, 8, 8).Ellipse(80, 23, 8, 8), VIOLET);
}

Picture Thing(const ArtOrder& o) {
  static const std::map<std::string, std::function<void(Sketch&)>> THINGS = {
      {"thing_stage", Stage},
      {"thing_heal", Parasol},
      {"thing_shop", Stall},
      {"thing_revive", Cake},
      {"thing_start", Camera},
      {"thing_costume", [](Sketch& p) { Dress(p, PINK); }},
      {"thing_duel", [](Sketch& p) { Dress(p, VIOLET); }},
      {"thing_chest", [](Sketch& p) { Chest(p, VIOLET, GOLD); }},
      {"thing_present", [](Sketch& p) { Chest(p, GOLD, PINK); }},
      {"thing_bus", [](Sketch& p) { Bus(p, GOLD); }},
      {"thing_bus_hard", [](Sketch& p) { Bus(p, VIOLET); }}};
  Sketch p = o.Sheet(100, 100);
  if (auto thing = THINGS.find(o.name); thing != THINGS.end()) thing->second(p);
  p.Outline(WHITE, 4);
  return p.Done();
}
Picture Plate(const ArtOrder& o) {
  const Ink c = o.Has("boss") ? PINK : o.Has("elite") ? VIOLET : o.Has("live") ? BLUE : Light(GOLD, .45f);
  Sketch p = o.Sheet(230, 92);
  p.Fill(Path().Ellipse(115, 52, 112, 38), Dark(c, .3f));
  p.Fill(Path().Ellipse(115, 42, 112, 38), WHITE);
  p.Fill(Path().Ellipse(115, 42, 102, 32), Down(Light(c, .5f), 10, c, 74));
  return p.Done();
}
// Day, evening and night by the floor. Its left and right edges match.
Picture Ground(const ArtOrder& o) {
  constexpr float WIDTH = 1560, HORIZON = 270;
  const int floor = std::clamp(o.Number(1, 1), 1, 3) - 1;
  const Ink sky = std::array{BLUE, Rgb(255, 150, 130), Rgb(60, 56, 140)}[size_t(floor)];
  const Ink land = std::array{Rgb(140, 214, 128), Rgb(232, 196, 140), Rgb(96, 110, 176)}[size_t(floor)];
  Sketch p = o.Sheet(WIDTH, 1080);
  Chance r(o.name);
  p.Cover(Down(sky, 0, Light(sky, .7f), HORIZON));
  for (float x = 260; x < WIDTH; x += 520) Cloud(p, x, r.Real(90, 170), .7f, Faint(WHITE, .7f));
  for (float x = 0; x <= WIDTH; x += WIDTH / 3)
    p.Fill(Path().Ellipse(x, HORIZON + 30, 330, 110), Mix(land, sky, .45f));
  p.Fill(Path().Round(-9, HORIZON, WIDTH + 18, 900, 0), Down(Light(land, .3f), HORIZON, land, 1080));
  for (float x = 60; x < WIDTH; x += 120) {
    const float y = HORIZON + r.Real(-6, 14), size = r.Real(26, 40);
    Box(p, x - 4, y - 20, 8, 30, WOOD);
    p.Fill(Path().Ellipse(x, y - 16 - size, size, size), r.Of(3) ? Dark(land, .15f) : Light(PINK, .4f));
  }
  for (int i = 0; i < 40; ++i)
    p.Fill(Path().Ellipse(r.Real(90, WIDTH - 90), r.Real(340, 1060), r.Real(30, 80), r.Real(8, 18)),
           Faint(WHITE, .1f));
  for (int i = 0; i < 70; ++i)
    p.Fill(Path().Star(r.Real(10, WIDTH - 10), r.Real(320, 1070), r.Real(4, 9)),
           Light(i % 2 ? GOLD : PINK, .6f));
  return p.Done();
}

REGISTER ArtPainter("labyrinth/thing_", 240, 240, Thing);
REGISTER ArtPainter("labyrinth/plate_", 230, 92, Plate);
REGISTER ArtPainter("labyrinth/ground_", 1560, 1080, Ground);
}  // namespace
