// The labyrinth's locations and what stands on their cells. A thing is drawn 100 wide and stands on y = 90.
#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"

using namespace Engine;
using namespace Brushes;

namespace {
const Ink PINK = Rgb(255, 124, 174), BLUE = Rgb(108, 176, 255), GOLD = Rgb(255, 200, 70),
          VIOLET = Rgb(172, 132, 244), MINT = Rgb(72, 208, 176), NIGHT = Rgb(84, 70, 130),
          WOOD = Rgb(196, 140, 96);

// The shade runs over the box's own height, so a low box goes from light to full colour just as a
// high one does.
void Box(Sketch& p, float x, float y, float w, float h, Ink c, float radius = 3) {
  p.Fill(Path().Round(x, y, w, h, radius), Down(Light(c, .25f), y, c, y + h));
}
void Pole(Sketch& p, Vector2 from, Vector2 to, Ink c = NIGHT) { p.Fill(Path().Stroke({from, to}, 3), c); }

void Stage(Sketch& p) {
  p.Fill(Path().Stroke({{10, 84}, {10, 34}, {22, 16}, {50, 10}, {78, 16}, {90, 34}, {90, 84}}, 6), VIOLET);
  // The lamps sit on the corners of the arch, but for its two feet: there they hang at y = 56,
  // since y = 84 would put them on the floor.
  for (auto [x, y] : {Vector2{10, 56}, {10, 34}, {22, 16}, {50, 10}, {78, 16}, {90, 34}, {90, 56}})
    p.Fill(Path().Ellipse(x, y, 4, 4), Light(GOLD, .5f));
  // The speakers cover x from 16 to 36 and from 64 to 84, which leaves the middle free for the
  // microphone at x = 50.
  for (float x : {16.f, 64.f}) {
    Box(p, x, 50, 20, 38, NIGHT, 5);
    for (auto [y, r] : {Vector2{75, 7}, {60, 4.5f}}) {
      p.Fill(Path().Ellipse(x + 10, y, r, r), Light(VIOLET, .5f));
      p.Fill(Path().Ellipse(x + 10, y, r * .5f, r * .5f), NIGHT);
    }
  }
  // The pole ends at y = 46, behind the head that is painted afterwards from 28 to 48, so no gap
  // shows between them.
  Pole(p, {50, 88}, {50, 46});
  p.Fill(Path().Ellipse(50, 88, 9, 3), NIGHT);
  Box(p, 44, 28, 12, 20, PINK, 6);
  p.Fill(Path().Ellipse(48, 33, 2, 3), WHITE);
}
void Parasol(Sketch& p) {
  Pole(p, {50, 88}, {50, 30}, WOOD);
  // Bend takes a control point and an end, and the curve rises only halfway to the control: from
  // 44 towards -8 it peaks at y = 18. The white strip has the same control point, so both shapes
  // meet at the top.
  p.Fill(Path().Move(10, 44).Bend(50, -8, 90, 44), MINT);
  p.Fill(Path().Move(36, 44).Bend(50, -8, 64, 44), WHITE);
  Box(p, 20, 68, 60, 8, WOOD);
  for (float x : {26.f, 74.f}) Pole(p, {x, 76}, {x, 88}, WOOD);
  p.Fill(Path().Heart(70, 57, 8), PINK);
}
void Stall(Sketch& p) {
  for (float x : {20.f, 80.f}) Pole(p, {x, 36}, {x, 70}, WOOD);
  Box(p, 15, 62, 70, 27, GOLD);
  // Five strips of 16 fill x from 10 to 90 without gaps. The odd ones are white, so both ends are
  // pink, and the strips hide the tops of the posts.
  for (int i = 0; i < 5; ++i) Box(p, 10 + 16 * float(i), 20, 16, 22, i % 2 ? WHITE : PINK, 5);
  for (int i = 0; i < 3; ++i) p.Fill(Path().Ellipse(34 + 16 * float(i), 57, 6, 6), i == 1 ? BLUE : MINT);
}
void Gown(Sketch& p, float x, Ink c) {
  Pole(p, {x, 18}, {x, 26});
  // The outline runs from the neckline down the right side, along the hem and up the left side.
  // The left curves are the right ones mirrored about x and in reverse order, so change both
  // together. The hem is 36 wide: gowns at 30 and 70 stay 4 units apart.
  p.Fill(Path()
             .Move(x - 9, 26)
             .Bend(x, 34, x + 9, 26)
             .Curve(x + 8, 36, x + 5, 42, x + 7, 46)
             .Curve(x + 12, 56, x + 17, 66, x + 18, 76)
             .Bend(x, 82, x - 18, 76)
             .Curve(x - 17, 66, x - 12, 56, x - 7, 46)
             .Curve(x - 5, 42, x - 8, 36, x - 9, 26),
         Down(Light(c, .45f), 26, c, 78));
  Box(p, x - 8, 43, 16, 4, GOLD, 2);
  // The folds spread towards the hem: the left one starts 3.6 units from the middle and ends 6
  // from it.
  for (float fold : {-6.f, 5.f})
    p.Fill(Path().Stroke({{x + fold * .6f, 52}, {x + fold, 74}}, 1.6f), Dark(c, .15f));
}
void Dresses(Sketch& p, Ink left, Ink right) {  // on a rail with wheels
  for (float x : {8.f, 92.f}) {
    Pole(p, {x, 16}, {x, 84}, WOOD);
    p.Fill(Path().Ellipse(x, 86, 4, 4), NIGHT);
  }
  // The rail lies at y = 17 and the hangers begin at 18, so the gowns hang from it. They come last
  // and cover what is behind them.
  Pole(p, {8, 17}, {92, 17}, WOOD);
  Gown(p, 30, left);
  Gown(p, 70, right);
}
void Chest(Sketch& p, Ink c, Ink band) {
  Box(p, 20, 50, 60, 38, c);
  // The lid is 5 units wider than the chest on each side and overlaps its upper edge by 4. The
  // band runs over both, so it must come after them.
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
  // The wheels come after the body to lie over its lower edge, and reach y = 89, just above the
  // line on which things stand.
  p.Fill(Path().Ellipse(27, 81, 8, 8).Ellipse(73, 81, 8, 8), NIGHT);
  p.Fill(Path().Ellipse(27, 81, 3.5f, 3.5f).Ellipse(73, 81, 3.5f, 3.5f), WHITE);
}
void Camera(Sketch& p) {
  // The legs start at y = 52, the lower edge of the body, which is painted over their upper ends.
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
      {"thing_costume", [](Sketch& p) { Dresses(p, PINK, MINT); }},
      {"thing_duel", [](Sketch& p) { Dresses(p, VIOLET, BLUE); }},
      {"thing_chest", [](Sketch& p) { Chest(p, VIOLET, GOLD); }},
      {"thing_present", [](Sketch& p) { Chest(p, GOLD, PINK); }},
      {"thing_bus", [](Sketch& p) { Bus(p, GOLD); }},
      {"thing_bus_hard", [](Sketch& p) { Bus(p, VIOLET); }}};
  // The painters count in 100 units, which a picture of 240 pixels shows at 2.4 times the size.
  Sketch p = o.Sheet(100, 100);
  // The whole name must match a key, the beginning "thing_" included. A name that is not in the
  // map leaves the sheet empty, without an error.
  if (auto thing = THINGS.find(o.name); thing != THINGS.end()) thing->second(p);
  p.Outline(WHITE, 4);
  return p.Done();
}
Picture Plate(const ArtOrder& o) {
  // The first match wins: a name with both "boss" and "elite" is pink. A name with none of the
  // three words gets pale gold.
  const Ink c = o.Has("boss") ? PINK : o.Has("elite") ? VIOLET : o.Has("live") ? BLUE : Light(GOLD, .45f);
  Sketch p = o.Sheet(230, 92);
  // The dark ellipse lies 10 lower than the white one of the same size, so what shows of it looks
  // like the plate's thickness. The coloured one is smaller by 10 and 6, which leaves a white rim.
  p.Fill(Path().Ellipse(115, 52, 112, 38), Dark(c, .3f));
  p.Fill(Path().Ellipse(115, 42, 112, 38), WHITE);
  p.Fill(Path().Ellipse(115, 42, 102, 32), Down(Light(c, .5f), 10, c, 74));
  return p.Done();
}
void Tree(Sketch& p, float x, float y, float size, Ink leaves, Ink trunk) {
  p.Fill(Path().Ellipse(x, y + 12, size * 1.1f, size * .2f), Faint(Dark(leaves, .5f), .3f));
  p.Fill(Path().Polygon({{x - 4, y - size},
                         {x + 4, y - size},
                         {x + 6, y + 4},
                         {x + 11, y + 12},
                         {x - 11, y + 12},
                         {x - 6, y + 4}}),
         trunk);
  // Each crown part is given in shares of size: for size 40 the topmost lies 72 above y and
  // reaches 90. All six take their shade from the same two heights, so they look like one crown
  // and not like six balls.
  for (auto [left, up, r] : {Vector3{-.62f, .8f, .55f},
                             {.62f, .8f, .55f},
                             {0, .85f, .65f},
                             {-.4f, 1.4f, .55f},
                             {.42f, 1.4f, .55f},
                             {0, 1.8f, .5f}})
    p.Fill(Path().Ellipse(x + left * size, y - up * size, r * size, r * size * .9f),
           Down(Light(leaves, .15f), y - 2.2f * size, Dark(leaves, .2f), y - .3f * size));
  for (auto [left, up, r] :
       {Vector3{-.45f, 1.6f, .26f}, {.1f, 1.95f, .28f}, {.5f, 1.5f, .2f}, {-.7f, .95f, .2f}})
    p.Fill(Path().Ellipse(x + left * size, y - up * size, r * size, r * size * .65f),
           Faint(Light(leaves, .5f), .6f));
}
// Day, evening and night by the floor. Its left and right edges match.
Picture Ground(const ArtOrder& o) {
  constexpr float WIDTH = 1560, HORIZON = 270;
  struct Hour {
    Ink sky, land, leaves, blossom, trunk, cloud, flower;
  };
  static const Hour hours[] = {{BLUE, Rgb(140, 214, 128), Rgb(98, 186, 112), Rgb(255, 178, 208), WOOD,
                                Faint(WHITE, .75f), Rgb(255, 226, 150)},
                               {Rgb(255, 150, 130), Rgb(232, 196, 140), Rgb(214, 150, 92), Rgb(255, 164, 140),
                                Rgb(150, 98, 84), Faint(Rgb(255, 226, 206), .75f), Rgb(255, 240, 190)},
                               {Rgb(60, 56, 140), Rgb(96, 110, 176), Rgb(70, 86, 150), Rgb(124, 104, 178),
                                Rgb(72, 60, 108), Faint(Rgb(170, 170, 230), .4f), Rgb(176, 186, 240)}};
  // The number is held between 1 and 3 and then made an index: floor 7 gets the night, floor 0 the
  // day.
  const int floor = std::clamp(o.Number(1, 1), 1, 3) - 1;
  const auto& [sky, land, leaves, blossom, trunk, cloud, flower] = hours[size_t(floor)];
  Sketch p = o.Sheet(WIDTH, 1080);
  // The name seeds the chance. Each draw moves it on, so a draw added or taken away here changes
  // what is drawn after it.
  Chance r(o.name);
  // At night the sky fades into the blossom's violet, as white at the horizon would look like day.
  p.Cover(Down(sky, 0, Mix(sky, floor == 2 ? blossom : WHITE, .7f), HORIZON));
  if (floor == 2)
    for (int i = 0; i < 40; ++i) Sparkle(p, r.Real(10, WIDTH - 10), r.Real(10, 200), r.Real(2, 7), WHITE);
  for (float x = 260; x < WIDTH; x += 520) Cloud(p, x, r.Real(90, 170), .7f, cloud);
  // The hills stand at 0, 520, 1040 and 1560. The first and the last are two halves of one hill,
  // so the loop must include WIDTH itself.
  for (float x = 0; x <= WIDTH; x += WIDTH / 3)
    p.Fill(Path().Ellipse(x, HORIZON + 30, 330, 110), Mix(land, sky, .45f));
  for (int i = 0; i <= 24; ++i) {  // a wood far away
    // The remainder gives the last crown the height of the first, 34, so the wood goes on across
    // the seam. The crowns stand 65 apart and are 92 wide, which leaves no gaps.
    const float high = 34 + 12 * std::sin(float(i % 24) * 2.4f);
    p.Fill(Path().Ellipse(WIDTH / 24 * float(i), HORIZON, 46, high), Mix(leaves, sky, .35f));
  }
  p.Fill(Path().Round(-9, HORIZON, WIDTH + 18, 900, 0), Down(Mix(land, flower, .3f), HORIZON, land, 1080));
  for (int lane = 0; lane < 4; ++lane) {  // waves of the meadow
    std::vector<Vector2> way;
    // The wave makes two whole turns over WIDTH, so its height is the same at both edges; a
    // fraction of a turn would show as a step. The 60 units beyond each edge keep the ends of the
    // stroke out of sight.
    for (float x = -60; x <= WIDTH + 60; x += 20)
      way.push_back({x, 390 + 185 * float(lane) + 26 * std::sin(x / WIDTH * TURN * 2 + float(lane))});
    p.Fill(Path().Stroke(way, 78), Faint(Mix(land, WHITE, .45f), .28f));
  }
  // Trees stand from 60 to 1500, 120 apart. The widest crown reaches (.62 + .55) * 48 = 56 to the
  // side, so none is cut at the seam. Larger trees would need more room there.
  for (float x = 60; x < WIDTH; x += 120)
    Tree(p, x, HORIZON + r.Real(-4, 16), r.Real(34, 48), r.Of(3) ? leaves : blossom, trunk);
  for (int i = 0; i < 26; ++i) {
    // A bush reaches twice its size to each side, at most 44, so 60 units from the edge keep it
    // whole.
    const float x = r.Real(60, WIDTH - 60), y = r.Real(350, 1060), size = r.Real(12, 22);
    // The middle comes last and a little higher, so it lies over the two sides.
    for (float side : {-1.f, 1.f, 0.f})
      p.Fill(Path().Ellipse(x + side * size, y - (side == 0 ? size * .4f : 0), size, size * .75f),
             Down(Mix(land, leaves, .3f), y - size, Mix(land, leaves, .75f), y + size));
  }
  for (int i = 0; i < 90; ++i)
    p.Fill(Path().Star(r.Real(10, WIDTH - 10), r.Real(320, 1070), r.Real(4, 9), 5, .6f),
           Mix(i % 2 ? flower : blossom, land, .2f));
  return p.Done();
}

REGISTER ArtPainter("labyrinth/thing_", 240, 240, Thing);
REGISTER ArtPainter("labyrinth/plate_", 230, 92, Plate);
REGISTER ArtPainter("labyrinth/ground_", 1560, 1080, Ground);
}  // namespace
