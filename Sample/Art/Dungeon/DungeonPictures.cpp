// The grounds of the dungeons and the things that stand on them. All are drawn around the middle of their
// cell, which is 200 wide.
#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/Shapes.h"

using namespace Engine;

using namespace Brushes;

namespace {
const Ink EDGE = Rgb(74, 54, 104), WOOD = Rgb(206, 146, 88), STONE = Rgb(186, 180, 208),
          GOLD = Rgb(255, 206, 72), PINK = Rgb(255, 116, 172), LEAF = Rgb(84, 196, 128),
          FIRE = Rgb(255, 122, 48), ICE = Rgb(150, 222, 255), VIOLET = Rgb(160, 112, 236);

void Block(Sketch& p, float x, float y, float w, float h, float round, Ink c) {
  p.Fill(Path().Round(x, y, w, h, round), Down(Light(c, .25f), y, Dark(c, .15f), y + h));
}
void Blob(Sketch& p, float x, float y, float rx, float ry, Ink c) {
  p.Fill(Path().Ellipse(x, y, rx, ry), Down(Light(c, .3f), y - ry, Dark(c, .15f), y + ry));
}
void Line(Sketch& p, std::vector<Vector2> points, float width, Ink c) {
  p.Fill(Path().Stroke(points, width), c);
}
void Slab(Sketch& p, Ink c, float depth) {
  for (float down = depth; down > 0; down -= 8) p.Fill(Hexagon(0, down, 97), Dark(c, .42f));
  p.Fill(Hexagon(0, 0, 97), Light(c, .45f));
  p.Fill(Hexagon(0, 0, 90), Down(Light(c, .18f), -90, c, 90));
}
Sketch Sheet(const ArtOrder& o, float top, float width, float height) {
  Sketch p(o.width, o.height);
  p.Show(-width / 2, top, width, height);
  return p;
}

void Planks(Sketch& p) {
  Slab(p, WOOD, 24);
  for (float x : {-54.f, -18.f, 18.f, 54.f})
    Line(p, {{x, std::abs(x) / 2 - 88}, {x, 88 - std::abs(x) / 2}}, 4, Dark(WOOD, .3f));
}
Picture Ground(const ArtOrder& o) {
  static const Ink colors[] = {Rgb(158, 220, 128), Rgb(204, 184, 246), Rgb(150, 146, 224),
                               Rgb(255, 190, 214), Rgb(140, 214, 232), Rgb(255, 170, 204)};
  constexpr int START = 6;
  Sketch p = Sheet(o, -150, 200, 300);
  if (o.Has("frame")) {
    Line(p, {{0, -92}, {92, -46}, {92, 46}, {0, 92}, {-92, 46}, {-92, -46}, {0, -92}}, 12,
         Rgb(255, 244, 150));
  } else if (o.Has("pedestal")) {
    for (float down = 24; down > -40; down -= 8) p.Fill(Hexagon(0, down, 97), Dark(STONE, .45f));
  } else if (o.Has("planks")) {
    Planks(p);
  } else {
    const Ink color = colors[size_t(o.Number(0, 1) - 1) % std::size(colors)];
    Slab(p, color, 24);
    Chance r(o.name);
    for (int i = 0; i < 7; ++i)
      Sparkle(p, r.Real(-66, 66), r.Real(-52, 52), r.Real(5, 10), Faint(WHITE, .4f));
    if (o.Number(0) == START)
      return Overpaint(p.Done(), 200,
                       [](Painter& on) { WriteCentred(on, "START", {100, 214}, 25, {255, 255, 255, 255}); });
  }
  return p.Done();
}

// ---------------------------------------------------------------- what stands upright
void Tree(Sketch& p, Ink leaves, Ink fruit) {
  Block(p, -12, -30, 24, 62, 8, WOOD);
  for (auto [x, y] : {Vector2{-34, -44}, {34, -44}, {0, -82}}) Blob(p, x, y, 44, 40, leaves);
  for (auto [x, y] : {Vector2{-40, -52}, {12, -92}, {34, -36}}) Blob(p, x, y, 7, 7, fruit);
}
void Rock(Sketch& p) {
  p.Fill(Path().Polygon({{-66, 30}, {-54, -30}, {-14, -66}, {38, -50}, {66, 4}, {56, 36}}),
         Down(Light(STONE, .3f), -66, Dark(STONE, .25f), 36));
  p.Fill(Path().Polygon({{-54, -30}, {-14, -66}, {38, -50}, {4, -18}}), Light(STONE, .55f));
}
void Flowers(Sketch& p) {
  Blob(p, 0, -12, 62, 36, LEAF);
  Block(p, -66, 0, 132, 38, 10, WOOD);
  for (int i = 0; i < 5; ++i) {
    const float x = float(i) * 24 - 48, y = i % 2 ? -42 : -20;
    p.Fill(Path().Star(x, y, 17, 5, .62f), i % 2 ? PINK : WHITE);
    Blob(p, x, y, 5, 5, GOLD);
  }
}
void Chest(Sketch& p, Ink c) {
  Block(p, -60, -62, 120, 96, 22, c);
  for (float x : {-44.f, 30.f}) Block(p, x, -62, 14, 96, 4, GOLD);
  Block(p, -60, -24, 120, 8, 2, Dark(c, .5f));
  Block(p, -13, -34, 26, 32, 8, GOLD);
}
void Rival(Sketch& p) {
  const Ink shade = Rgb(112, 84, 170);
  for (float side : {-1.f, 1.f}) Blob(p, side * 52, -62, 18, 42, shade);
  p.Fill(Path().Polygon({{-16, -44}, {16, -44}, {46, 30}, {-46, 30}}), Down(shade, -44, PINK, 60));
  Blob(p, 0, -80, 46, 44, shade);
  for (float side : {-1.f, 1.f}) Sparkle(p, side * 18, -74, 14, GOLD);
  Line(p, {{30, -10}, {50, -30}}, 9, STONE);
  Blob(p, 54, -36, 11, 11, WHITE);
}
void Parasol(Sketch& p) {
  Line(p, {{0, -90}, {0, 30}}, 8, WHITE);
  p.Fill(Path().Move(-72, -66).Bend(0, -170, 72, -66), Down(Light(LEAF, .4f), -120, LEAF, -66));
  p.Fill(Path().Heart(0, -90, 17), WHITE);
  Block(p, -52, -4, 104, 18, 9, WOOD);
}
void Bouquet(Sketch& p) {
  p.Fill(Path().Polygon({{-50, -56}, {50, -56}, {0, 36}}), Down(WHITE, -56, GOLD, 36));
  for (auto [x, y] : {Vector2{-32, -66}, {32, -66}, {0, -88}, {0, -54}})
    Blob(p, x, y, 24, 22, y < -80 ? GOLD : PINK);
  p.Fill(Path().Heart(0, -4, 16), PINK);
}
void Signboard(Sketch& p) {
  Block(p, -8, -40, 16, 72, 4, WOOD);
  Block(p, -60, -112, 120, 90, 16, ICE);
  p.Fill(Path().Star(0, -66, 36), WHITE);
}
void Gem(Sketch& p) {
  p.Fill(Path().Polygon({{0, -100}, {44, -48}, {0, 16}, {-44, -48}}), Down(ICE, -100, VIOLET, 16));
  p.Fill(Path().Polygon({{0, -100}, {0, 16}, {-44, -48}}), Faint(WHITE, .35f));
}
void Lever(Sketch& p, float lean, Ink knob) {
  Line(p, {{0, 4}, {lean, -66}}, 12, STONE);
  Blob(p, lean, -70, 20, 20, knob);
  Block(p, -48, -6, 96, 40, 14, Dark(STONE, .2f));
}
void Arch(Sketch& p) {
  for (float x : {-84.f, 56.f}) Block(p, x, -110, 28, 150, 6, STONE);
  Block(p, -92, -136, 184, 34, 14, STONE);
}
void Gate(Sketch& p) {
  Block(p, -58, -106, 116, 142, 2, VIOLET);
  Line(p, {{0, -104}, {0, 34}}, 4, EDGE);
  Blob(p, 0, -38, 24, 24, GOLD);
  Arch(p);
}
void Pillar(Sketch& p) {
  Blob(p, 0, 18, 54, 26, STONE);
  Block(p, -54, -84, 108, 104, 0, STONE);
  Blob(p, 0, -84, 54, 26, Light(STONE, .5f));
}
void Plate(Sketch& p) {
  Blob(p, 0, 8, 64, 44, Dark(WHITE, .3f));
  Blob(p, 0, -2, 64, 44, WHITE);
  Blob(p, 0, -2, 40, 26, Dark(WHITE, .12f));
}
void Portal(Sketch& p) {
  for (float r : {76.f, 58.f, 40.f, 22.f}) Blob(p, 0, 0, r, r * .72f, int(r) % 4 ? Dark(WHITE, .35f) : WHITE);
}
void Spikes(Sketch& p) {
  p.Fill(Path().Star(0, 0, 66, 10, .66f), WHITE);
  Line(p, {{0, -24}, {0, 6}}, 13, EDGE);
  Blob(p, 0, 25, 7, 7, EDGE);
}
void Torch(Sketch& p) {
  Block(p, -9, -50, 18, 84, 6, WOOD);
  p.Fill(Path().Polygon({{-34, -70}, {34, -70}, {18, -40}, {-18, -40}}), Dark(STONE, .25f));
}
void Flame(Sketch& p) {
  p.Fill(Path().Move(0, -146).Curve(44, -100, 40, -70, 0, -68).Curve(-40, -70, -44, -100, 0, -146),
         Down(FIRE, -140, GOLD, -70));
}
void Crate(Sketch& p) {
  Block(p, -56, -76, 112, 112, 8, WOOD);
  Block(p, -42, -62, 84, 84, 2, Dark(WOOD, .2f));
  for (float side : {-40.f, 40.f}) Line(p, {{side, -60}, {-side, 20}}, 12, Light(WOOD, .2f));
}
void Vent(Sketch& p) {
  p.Fill(Path().Polygon({{-76, 38}, {-30, -60}, {30, -60}, {76, 38}}),
         Down(Rgb(150, 104, 104), -60, Rgb(104, 76, 96), 38));
  Line(p, {{-8, -56}, {-22, -10}, {-40, 28}}, 16, FIRE);
  Blob(p, 0, -60, 30, 13, GOLD);
}
void Bus(Sketch& p) {
  Block(p, -92, -70, 184, 92, 20, PINK);
  p.Fill(Path().Round(-90, -14, 180, 9, 1), WHITE);
  for (float x : {-76.f, -24.f, 28.f}) Block(p, x, -56, 44, 32, 8, ICE);
  p.Fill(Path().Star(0, 7, 11), GOLD);
  Blob(p, 85, 6, 5, 7, GOLD);
  for (float x : {-50.f, 50.f}) Blob(p, x, 22, 18, 18, EDGE), Blob(p, x, 22, 8, 8, WHITE);
}

// ---------------------------------------------------------------- what covers a cell
void Cracks(Sketch& p, float width, Ink c) {
  static const std::vector<Vector2> lines[] = {
      {{-88, -20}, {-50, -10}, {-22, 10}, {12, -6}, {44, 12}, {88, 2}},
      {{-22, 10}, {-32, 40}, {-50, 62}},
      {{12, -6}, {0, -44}, {22, -76}},
      {{44, 12}, {32, 44}, {46, 64}},
      {{-50, -10}, {-42, -38}, {-58, -58}}};
  for (auto& line : lines) Line(p, line, width, c);
}
void Snowflake(Sketch& p, float x, float y, float r, Ink c) {
  for (int arm = 0; arm < 6; ++arm) {
    const float turn = TURN * (float(arm) + .5f) / 6;
    auto at = [&](float reach, float side) {
      return Vector2{x + r * (reach * std::cos(turn) - side * std::sin(turn)),
                     y + r * (reach * std::sin(turn) + side * std::cos(turn))};
    };
    Line(p, {at(0, 0), at(1, 0)}, r * .17f, c);
    Line(p, {at(.85f, .28f), at(.55f, 0), at(.85f, -.28f)}, r * .14f, c);
  }
}
void Lava(Sketch& p) {
  Slab(p, Rgb(240, 92, 44), 0);
  Cracks(p, 17, Rgb(255, 164, 56));
  Cracks(p, 7, Rgb(255, 242, 160));
  for (auto [x, y] : {Vector2{-22, 10}, {12, -6}, {44, 12}}) Glow(p, {x, y}, 34, Rgb(255, 236, 140, .7f));
}
void Crust(Sketch& p) {
  Slab(p, Rgb(146, 134, 166), 0);
  Cracks(p, 9, Rgb(84, 70, 108));
  Cracks(p, 3, Rgb(255, 150, 96));
}
void Ice(Sketch& p) {
  Slab(p, Rgb(120, 206, 250), 0);
  for (auto [x, y] : {Vector2{-56, 26}, {58, -30}})
    p.Fill(Path().Polygon({{x - 24, y + 14}, {x + 8, y - 26}, {x + 26, y - 12}, {x - 8, y + 28}}),
           Faint(WHITE, .45f));
  Snowflake(p, 0, 0, 50, WHITE);
  for (auto [x, y] : {Vector2{-52, -32}, {50, 36}, {8, 68}}) Sparkle(p, x, y, 13, WHITE);
}
void Lift(Sketch& p) {
  p.Fill(Hexagon(0, 0, 84), GOLD);
  p.Fill(Hexagon(0, 0, 70), STONE);
  for (float side : {-1.f, 1.f})
    p.Fill(Path().Polygon({{-26, side * 8}, {26, side * 8}, {0, side * 42}}), WHITE);
}

// ---------------------------------------------------------------- what turns, seen from above
void Ball(Sketch& p) {
  p.Fill(Path().Ellipse(0, 0, 90, 90), Wash::Radial(-26, -30, 130, Rgb(190, 190, 214), Rgb(76, 72, 108)));
  p.Fill(Path().Star(0, 0, 40), Faint(WHITE, .6f));
}
void Hammer(Sketch& p) {
  Block(p, -72, -10, 100, 20, 8, WOOD);
  Block(p, 10, -50, 66, 100, 18, PINK);
  p.Fill(Path().Star(43, 0, 22), WHITE);
}
void Cannon(Sketch& p) {  // leaves room for its snow
  Block(p, -40, -24, 70, 48, 8, ICE);
  Block(p, 18, -33, 20, 66, 8, WHITE);
  Blob(p, -44, 0, 44, 44, Rgb(96, 160, 240));
  Snowflake(p, -44, 0, 30, WHITE);
}
void Snow(Sketch& p) {  // blown to the right
  p.Fill(Path().Polygon({{-92, -22}, {40, -66}, {40, 66}, {-92, 22}}),
         Wash::Linear(-92, 0, WHITE, 60, 0, Rgb(190, 234, 255)));
  for (auto [x, y, r] : {Vector3{26, -44, 36}, {26, 44, 36}, {46, 0, 50}}) Blob(p, x, y, r, r, WHITE);
  Snowflake(p, 34, 0, 46, Rgb(80, 150, 236));
}
void Wings(Sketch& p) {
  Blob(p, 0, 0, 84, 84, Light(VIOLET, .72f));
  for (auto tip : {Vector2{74, 0}, {-37, 64}, {-37, -64}}) {
    Line(p, {{0, 0}, tip}, 20, VIOLET);
    Line(p, {{0, 0}, tip}, 7, ICE);
  }
  Blob(p, 0, 0, 20, 20, GOLD);
}
void Spot(Sketch& p) {  // round the feet of the player's idol
  p.Fill(Path().Ellipse(0, 0, 92, 88), WHITE);
  p.Fill(Path().Ellipse(0, 0, 80, 74), Wash::Radial(0, 0, 84, Light(PINK, .6f), PINK));
}

Picture Cover(const ArtOrder& o) {
  Sketch p = Sheet(o, -150, 200, 260);
  (o.Has("lava") ? Lava : o.Has("ice") ? Ice : Crust)(p);
  return p.Done();
}
Picture Thing(const ArtOrder& o) {
  static const std::map<std::string, void (*)(Sketch&)> brushes{
      {"obstacle_2101", [](Sketch& p) { Tree(p, LEAF, Light(PINK, .4f)); }},
      {"obstacle_2102", Rock},
      {"obstacle_2103", Flowers},
      {"obstacle_2104", [](Sketch& p) { Tree(p, Rgb(72, 92, 168), Rgb(255, 226, 130)); }},
      {"figure_treasure", [](Sketch& p) { Chest(p, WOOD); }},
      {"figure_treasure_rare", [](Sketch& p) { Chest(p, PINK); }},
      {"figure_rival", Rival},
      {"figure_parasol", Parasol},
      {"figure_bouquet", Bouquet},
      {"figure_signboard", Signboard},
      {"figure_gem", Gem},
      {"figure_lever", [](Sketch& p) { Lever(p, -36, PINK); }},
      {"figure_lever_on", [](Sketch& p) { Lever(p, 36, LEAF); }},
      {"figure_arch", Arch},
      {"figure_gate", Gate},
      {"figure_pillar", Pillar},
      {"figure_plate", Plate},
      {"figure_portal", Portal},
      {"figure_spikes", Spikes},
      {"figure_torch", Torch},
      {"figure_flame", Flame},
      {"figure_crate", Crate},
      {"figure_vent", Vent},
      {"figure_bus", Bus},
      {"figure_lift", Lift},
      {"disc_ball", Ball},
      {"disc_hammer", Hammer},
      {"disc_cannon", Cannon},
      {"disc_snow", Snow},
      {"disc_wings", Wings},
      {"disc_spot", Spot}};
  Sketch p = o.Has("disc") ? Sheet(o, -100, 200, 200) : Sheet(o, -150, 200, 260);
  brushes.at(o.name.substr(o.name.find('_') + 1))(p);
  p.Outline(EDGE, float(o.width) / 70);
  return p.Done();
}

REGISTER ArtPainter("dungeon_ground", 200, 300, Ground);
REGISTER ArtPainter("dungeon_frame", 200, 300, Ground);
REGISTER ArtPainter("dungeon_pedestal", 200, 300, Ground);
REGISTER ArtPainter("dungeon_obstacle", 200, 260, Thing);
REGISTER ArtPainter("dungeon_figure", 200, 260, Thing);
REGISTER ArtPainter("dungeon_figure_lava", 200, 260, Cover);
REGISTER ArtPainter("dungeon_figure_ice", 200, 260, Cover);
REGISTER ArtPainter("dungeon_figure_crust", 200, 260, Cover);
REGISTER ArtPainter("dungeon_disc", 200, 200, Thing);
}  // namespace
