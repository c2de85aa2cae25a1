/*
 * Draws the pieces of the tour's map: the ground of a cell, what stands on it, the state laid over
 * it, and a bus. Each is drawn around (0, 0) with y going down, and the caller's window places and
 * scales it. In the numbers of grounds and objects the tens choose the theme or kind and the last
 * digit refines it; ThemeOf and LevelColor turn the parts into colours. Painting goes from back to
 * front, so the order of calls decides what hides what.
 */
#include "Sample/Art/TourTiles.h"

#include "Sample/Art/Brushes.h"
#include "Sample/Art/Shapes.h"
#include "Sample/Server/TourLand.h"

using namespace Engine;
using namespace Brushes;
using namespace Sample::Tour;

namespace TourTiles {
namespace {
struct Theme {
  Ink grass, leaves, rock, flower;
};
// area is clamped to 1 to 6, so 0 gets the first theme and 9 the last.
const Theme& ThemeOf(int area) {
  static const Theme THEMES[] = {
      {Rgb(172, 224, 132), Rgb(74, 176, 108), Rgb(150, 160, 176), Rgb(255, 255, 255)},
      {Rgb(214, 228, 132), Rgb(52, 180, 140), Rgb(204, 156, 124), Rgb(255, 140, 110)},
      {Rgb(192, 230, 168), Rgb(255, 164, 200), Rgb(164, 152, 184), Rgb(255, 190, 216)},
      {Rgb(238, 208, 130), Rgb(240, 116, 70), Rgb(176, 132, 112), Rgb(230, 100, 70)},
      {Rgb(226, 238, 250), Rgb(98, 164, 176), Rgb(136, 156, 200), Rgb(170, 204, 240)},
      {Rgb(176, 160, 232), Rgb(124, 104, 220), Rgb(120, 104, 184), Rgb(255, 236, 150)}};
  return THEMES[std::clamp(area, 1, 6) - 1];
}
const Ink GOLD = Rgb(255, 204, 72), CREAM = Rgb(255, 248, 238), GLASS = Rgb(170, 220, 255),
          NIGHT = Rgb(72, 58, 120), ROSE = Rgb(255, 96, 156);
// Clamped to 1 to 8, so Object can pass sums such as number + 3: level 9 then gives 12 and the
// last colour.
Ink LevelColor(int level) {
  static const Ink COLORS[] = {Rgb(84, 164, 255), Rgb(255, 128, 110), Rgb(44, 196, 168), Rgb(168, 120, 244),
                               Rgb(255, 160, 50), Rgb(244, 84, 150),  Rgb(80, 110, 226), Rgb(226, 64, 84)};
  return COLORS[std::clamp(level, 1, 8) - 1];
}

// Draws around another point, and larger or smaller.
void Moved(Sketch& p, float x, float y, float scale, const std::function<void()>& draw) {
  // The shift comes before the scaling because x and y are in the outer units: with sx 2, an x of
  // 10 and a scale of .5, ox grows by 20 and sx becomes 1. Putting the old values back lets the
  // next call start from the same origin.
  const float before[] = {p.sx, p.sy, p.ox, p.oy};
  p.ox += x * p.sx, p.oy += y * p.sy, p.sx *= scale, p.sy *= scale;
  draw();
  p.sx = before[0], p.sy = before[1], p.ox = before[2], p.oy = before[3];
}
void Slab(Sketch& p, float x, float y, float w, float h, Ink c, float radius = 4) {
  p.Fill(Path().Round(x, y, w, h, radius), Down(Light(c, .2f), y, Dark(c, .07f), y + h));
}
void Shadow(Sketch& p, float x, float y, float rx, float ry) {
  p.Fill(Path().Ellipse(x, y, rx, ry), Rgb(40, 50, 80, .18f));
}
void Pennant(Sketch& p, float x, float y, Ink c) {
  p.Fill(Path().Stroke({{x, y}, {x, y - 38}}, 3), WHITE);
  p.Fill(Path().Polygon({{x + 1, y - 38}, {x + 26, y - 30}, {x + 1, y - 21}}), c);
}
// Light rises from a source 8 wide at y to an end 60 wide at toY. toY must be the smaller of the
// two, since Down takes the upper edge first and the light fades to nothing there.
void Beam(Sketch& p, float x, float y, float toX, float toY, Ink c) {
  p.Fill(Path().Polygon({{x - 4, y}, {toX - 30, toY}, {toX + 30, toY}, {x + 4, y}}),
         Down(Faint(c, 0), toY, Faint(c, .8f), y));
}
// The first ellipse is darker and lies 7 lower, and the strip left showing gives the ground its
// thickness. The venues call this first, as it would hide their walls.
void Plaza(Sketch& p, float y, float rx, float ry, Ink c) {
  p.Fill(Path().Ellipse(0, y + 7, rx, ry), Dark(Light(c, .55f), .12f));
  p.Fill(Path().Ellipse(0, y, rx, ry), Light(c, .82f));
  p.Fill(Path().Ellipse(0, y, rx * .9f, ry * .88f), Light(c, .92f));
}
// A round wall with a row of windows, standing on the ellipse around (0, y).
void Drum(Sketch& p, float y, float rx, float ry, float height, Ink wall, Ink glass) {
  // The wall ends in a straight edge at the top, so both callers lay an ellipse over it at y -
  // height next: in Dome 64 - 76 is -12, the centre of its roof.
  p.Fill(Path().Ellipse(0, y, rx, ry).Round(-rx, y - height, 2 * rx, height, 0),
         Wash::Linear(-rx * .5f, 0, wall, rx, 0, Dark(wall, .16f)));
  // Nine windows, from -.84 to .84 of the half width. The root narrows them toward the sides and
  // lifts them along the ellipse; along must not pass 1, or the root would have no real value.
  for (float along = -.84f; along < .9f; along += .21f) {
    const float width = rx * .13f * std::sqrt(1 - along * along);
    Slab(p, along * rx - width / 2, y + ry * std::sqrt(1 - along * along) - height * .72f, width,
         height * .5f, glass, width / 2);
  }
}

// ---- nature
void Tree(Sketch& p, int area) {
  const Ink leaves = ThemeOf(area).leaves;
  Shadow(p, 4, 0, 27, 9);
  Slab(p, -4, area == 2 ? -52 : -20, 8, area == 2 ? 53 : 21, Rgb(150, 108, 84), 3);
  if (area == 2) {
    for (float turn : {-.9f, -.3f, .35f, 2.8f, 3.45f, 4.05f})
      p.Fill(Path().Ellipse(20 * std::cos(turn), -52 + 17 * std::sin(turn), 22, 8, turn),
             Down(Light(leaves, .3f), -76, leaves, -40));
  } else if (area >= 5) {
    // From the bottom tier up, each 18 higher and overlapping the one below, with half widths of
    // 29, 22 and 15.
    for (float tier : {0.f, 1.f, 2.f}) {
      const float y = -14 - 18 * tier, w = 29 - 7 * tier;
      p.Fill(Path().Polygon({{-w, y}, {0, y - 34}, {w, y}}),
             Down(Light(leaves, .85f), y - 32, leaves, y - 6));
    }
  } else {
    p.Fill(Path().Ellipse(0, -50, 22, 23).Ellipse(-15, -33, 17, 16).Ellipse(15, -33, 17, 16),
           Down(Light(leaves, .3f), -72, Dark(leaves, .12f), -18));
    p.Fill(Path().Ellipse(-8, -57, 8, 6, -.6f), Faint(WHITE, .35f));
  }
}
void Wood(Sketch& p, int area) {
  // Sorted by y with the nearest tree last, so that it overlaps those behind.
  for (Vector2 at : {Vector2{6, -14}, {-44, 12}, {48, 20}, {-2, 56}})
    Moved(p, at.x, at.y, 1.08f, [&] { Tree(p, area); });
}
void Peak(Sketch& p, Ink rock) {
  p.Fill(Path().Move(-70, 0).Line(-8, -104).Bend(0, -114, 8, -104).Line(70, 0).Bend(0, 24, -70, 0),
         Down(Light(rock, .35f), -110, rock, 10));
  p.Fill(Path().Move(3, -109).Line(8, -104).Line(70, 0).Bend(44, 9, 18, 11).Line(4, -36).Line(14, -62),
         Faint(NIGHT, .24f));
  // The corners at (-29, -69) and (29, -69) lie on the slopes of the peak, so a change to its
  // outline must move the cap as well.
  p.Fill(Path()
             .Move(-29, -69)
             .Line(-8, -104)
             .Bend(0, -114, 8, -104)
             .Line(29, -69)
             .Line(14, -76)
             .Line(2, -60)
             .Line(-12, -76),
         Faint(WHITE, .92f));
}
void Mountain(Sketch& p, int area) {
  const Ink rock = ThemeOf(area).rock;
  Moved(p, 42, 18, .74f, [&] { Peak(p, Dark(rock, .06f)); });
  Moved(p, -16, 42, 1.1f, [&] { Peak(p, rock); });
  Moved(p, 48, 62, .7f, [&] { Tree(p, area); });
}

// ---- venues
void LiveHouse(Sketch& p, Ink c) {
  Shadow(p, 4, 46, 70, 16);
  Slab(p, -56, -26, 112, 74, CREAM, 6);
  p.Fill(Path().Polygon({{-64, -20}, {-48, -56}, {48, -56}, {64, -20}}), Down(Light(c, .3f), -56, c, -20));
  Slab(p, -66, -24, 132, 10, Dark(c, .14f));
  for (float x : {-46.f, 22.f}) Slab(p, x, 10, 24, 24, GLASS);
  Slab(p, -14, 8, 28, 40, NIGHT);
  // Seven stripes of 15 make 105, and starting at -52.5 centres them.
  for (int i = 0; i < 7; ++i)
    p.Fill(Path().Round(-52.5f + 15 * float(i), -8, 15, 16, 5), i % 2 ? WHITE : Light(c, .15f));
  p.Fill(Path().Ellipse(0, -58, 23, 23), WHITE);
  p.Fill(Path().Ellipse(-5, -50, 7, 5.5f, -.4f).Stroke({{1, -51}, {1, -70}, {10, -64}}, 3.6f), c);
}
void OpenStage(Sketch& p, Ink c) {
  Shadow(p, 4, 46, 74, 16);
  p.Fill(Path().Move(-64, 26).Curve(-64, -90, 64, -90, 64, 26), Down(Light(c, .3f), -60, c, 26));
  p.Fill(Path().Move(-51, 26).Curve(-51, -70, 51, -70, 51, 26), Down(NIGHT, -46, Mix(NIGHT, c, .55f), 26));
  for (float side : {-1.f, 1.f}) Beam(p, side * 26, 24, side * -8, -34, Rgb(255, 244, 190));
  p.Fill(Path().Star(0, -12, 17), GOLD);
  Slab(p, -70, 24, 140, 26, CREAM, 6);
  Slab(p, -70, 22, 140, 8, Light(c, .5f));
  for (float x : {-64.f, 64.f}) {
    Slab(p, x - 11, -4, 22, 34, NIGHT);
    p.Fill(Path().Ellipse(x, 18, 6.5f, 6.5f).Ellipse(x, 5, 4, 4), Light(NIGHT, .6f));
  }
}
void Hall(Sketch& p, Ink c) {
  Plaza(p, 152, 176, 66, c);
  Slab(p, -140, 66, 280, 100, Dark(CREAM, .03f), 6);
  p.Fill(Path().Polygon({{-150, 70}, {-126, 30}, {126, 30}, {150, 70}}), Down(Light(c, .3f), 30, c, 70));
  for (float x : {-126.f, -98.f, 80.f, 108.f}) Slab(p, x, 92, 18, 50, GLASS, 9);
  p.Fill(Path().Ellipse(0, 22, 62, 70), Wash::Linear(-40, -30, Light(c, .5f), 60, 30, c));
  Pennant(p, 0, -46, GOLD);
  Slab(p, -68, 56, 136, 118, Mix(NIGHT, c, .35f));
  for (float x : {-68.f, -30.f, 10.f, 48.f}) Slab(p, x, 60, 20, 114, CREAM);
  p.Fill(Path().Polygon({{-86, 66}, {0, 10}, {86, 66}}), WHITE);
  p.Fill(Path().Polygon({{-56, 57}, {0, 22}, {56, 57}}), Light(c, .4f));
  p.Fill(Path().Star(0, 44, 12), GOLD);
  Slab(p, -82, 170, 164, 12, WHITE);
  Slab(p, -22, 170, 44, 40, ROSE);
}
void Dome(Sketch& p, Ink c) {
  Plaza(p, 50, 244, 150, c);
  Drum(p, 64, 190, 92, 76, CREAM, c);
  p.Fill(Path().Ellipse(0, -12, 200, 96), Down(Light(c, .3f), -100, c, 84));
  p.Fill(Path().Move(-180, -16).Curve(-170, -212, 170, -212, 180, -16).Curve(176, 96, -176, 96, -180, -16),
         Wash::Radial(-50, -90, 290, WHITE, Light(c, .55f)));
  // The ribs end along the curve of the lower edge: at y 66 in the middle, about 55 for x 84 and
  // 30 for x 150.
  for (float x : {-150.f, -84.f, 0.f, 84.f, 150.f})
    p.Fill(Path().Stroke(CurvePoints({0, -160}, {x * .6f, -150}, {x, -70}, {x, 66 - x * x / 620}), 3),
           Faint(c, .5f));
  Slab(p, -44, 102, 88, 64, c, 12);
  Slab(p, -28, 120, 56, 46, NIGHT, 8);
  p.Fill(Path().Star(0, -176, 28), GOLD);
}
void Arena(Sketch& p, Ink c) {
  Plaza(p, 30, 256, 176, c);
  Drum(p, 44, 204, 104, 92, Mix(NIGHT, c, .3f), GOLD);
  p.Fill(Path().Ellipse(0, -48, 214, 110), Down(Light(c, .45f), -150, c, 60));
  p.Fill(Path().Ellipse(0, -50, 186, 90), Down(Dark(NIGHT, .3f), -140, NIGHT, 40));
  Chance chance("audience");
  for (int i = 0; i < 260; ++i) {
    // At least .56 of the way out is 104 across and 50 down, which leaves room for the middle
    // ellipse of 88 by 40 painted later. At most .95 keeps the crowd within the bowl.
    const float turn = chance.Real(0, 6.283f), reach = chance.Real(.56f, .95f);
    p.Fill(Path().Ellipse(186 * reach * std::cos(turn), -50 + 90 * reach * std::sin(turn), 2.6f, 3.4f),
           Light(LevelColor(1 + chance.Of(6)), .45f));
  }
  p.Fill(Path().Ellipse(0, -40, 88, 40), Wash::Radial(0, -40, 90, WHITE, Light(c, .35f)));
  for (float x : {-170.f, -70.f, 70.f, 170.f}) Beam(p, x, -70, x * 1.2f, -270, Rgb(255, 246, 200));
  p.Fill(Path().Star(0, -92, 50), Down(Light(GOLD, .6f), -140, GOLD, -50));
  for (float x : {-204.f, 204.f}) Pennant(p, x, -48, GOLD);
}
// (x, y) is the middle of the foot. The roof rises 1.15 w above the wall, so a turret is much
// taller than h: with w 84 and h 212 its tip is about 309 above the foot.
void Turret(Sketch& p, float x, float y, float w, float h, Ink roof) {
  p.Fill(Path().Round(x - w / 2, y - h, w, h, 4),
         Wash::Linear(x - w / 4, 0, WHITE, x + w / 2, 0, Light(roof, .7f)));
  p.Fill(Path().Polygon({{x - w * .66f, y - h + 4}, {x, y - h - w * 1.15f}, {x + w * .66f, y - h + 4}}),
         Wash::Linear(x - w / 2, 0, Light(roof, .35f), x + w / 2, 0, roof));
  Slab(p, x - w * .13f, y - h + w * .3f, w * .26f, w * .5f, GOLD, w * .13f);
  p.Fill(Path().Star(x, y - h - w * 1.2f, w * .2f), GOLD);
}
void Castle(Sketch& p) {
  const Ink roof = Rgb(150, 92, 236);
  Plaza(p, 40, 256, 170, roof);
  // Beams and the three rear turrets come first, then the wall and its teeth, then the front
  // turrets and the gate, so that each group stands before the last.
  for (float x : {-190.f, -100.f, 100.f, 190.f}) Beam(p, x * .6f, 0, x * 1.25f, -290, Rgb(255, 240, 190));
  for (float side : {-1.f, 1.f}) Turret(p, side * 84, 40, 58, 150, ROSE);
  Turret(p, 0, 40, 84, 212, roof);
  Slab(p, -160, 10, 320, 100, Light(roof, .88f));
  // Ten teeth 20 wide, from -154 to 154, are centred on the wall. Each reaches 6 below its top at
  // y 10, which leaves no gap.
  for (float x = -154; x < 150; x += 32) Slab(p, x, -4, 20, 20, Light(roof, .88f), 2);
  for (float side : {-1.f, 1.f}) Turret(p, side * 168, 122, 66, 136, roof);
  p.Fill(Path().Round(-36, 60, 72, 50, 0).Ellipse(0, 62, 36, 34), Down(GOLD, 28, Light(GOLD, .7f), 110));
}
void Rim(Sketch& p, float radius, float width, Ink c) {
  // The copy gets its first corner again at the end, since a stroke through the corners alone
  // would leave one side open.
  auto corners = Hexagon(0, 0, radius).shapes.front();
  corners.push_back(corners.front());
  p.Fill(Path().Stroke(corners, width), c);
}
}  // namespace

Ink GroundColor(int ground) {
  // Relies on BEACH being the lowest of the shore and water numbers. Below it is land: 31 takes
  // theme 3 and goes 1 / 2.2, about .45, of the way to the rockier tint.
  if (ground >= BEACH)
    return ground == BEACH      ? Rgb(252, 238, 196)
           : ground == SHALLOWS ? Rgb(146, 226, 240)
                                : Rgb(110, 202, 238);
  const Theme& theme = ThemeOf(ground / 10);
  return Mix(Light(theme.grass, .1f), Mix(theme.grass, theme.rock, .1f), float(ground % 10) / 2.2f);
}
// Meant for woods and mountains, whose last digit is the area. Island tests for WOOD first, as a
// lower object would get leaves too.
Ink ObstacleColor(int object) {
  return object >= MOUNTAIN ? ThemeOf(object % 10).rock : ThemeOf(object % 10).leaves;
}

// A little larger than its cell, so that no seam shows.
void Ground(Sketch& p, int ground) {
  const Ink c = GroundColor(ground);
  // BEACH itself is not water, so sand gets the raised face and its dots, while water stays flat
  // and runs on from cell to cell.
  const bool isWater = ground > BEACH;
  p.Fill(Hexagon(0, 0, 102), isWater ? c : Dark(c, .07f));
  if (!isWater) p.Fill(Hexagon(0, -1, 97), Down(Light(c, .14f), -100, c, 60));
  // Built from the ground's number and not from a place, so cells of one number share one pattern.
  Chance chance("ground" + std::to_string(ground));
  // Land gets more marks the higher its last digit: ground 12 has five, the third of them a flower
  // and the rest tufts.
  for (int i = 0; i < (isWater ? 2 : 3 + ground % 10); ++i) {
    const float x = chance.Real(-62, 62), y = chance.Real(-50, 54);
    if (isWater)
      p.Fill(Path().Stroke(CurvePoints({x - 18, y}, {x - 6, y - 9}, {x + 6, y + 9}, {x + 18, y}), 3),
             Faint(WHITE, .55f));
    else if (ground == BEACH)
      p.Fill(Path().Ellipse(x, y, 4, 2.5f), Dark(c, .12f));
    else if (i % 3 == 2)
      p.Fill(Path().Star(x, y, 6.5f, 5, .62f), ThemeOf(ground / 10).flower);
    else
      p.Fill(Path().Stroke({{x - 6, y - 8}, {x - 2, y}, {x + 1, y - 11}, {x + 3, y}, {x + 8, y - 7}}, 2.2f),
             Dark(c, .13f));
  }
}
void Object(Sketch& p, int object) {
  const int number = object % 10;
  // Kinds are multiples of ten, so taking off the last digit leaves the case label: HALL + 2 goes
  // to Hall with level 2.
  switch (object - number) {
    case LIVE_HOUSE:
      return LiveHouse(p, LevelColor(number));
    case OPEN_STAGE:
      // Two colours on from a live house of the same level, wrapped instead of clamped: level 6
      // gives 8, and level 7 gives 1.
      return OpenStage(p, LevelColor(number + 2 - 8 * (number > 6)));
    case HALL:
      return Hall(p, LevelColor(number));
    case DOME:
      return Dome(p, LevelColor(number - 1));
    case BOSS:
      return number == int(ConstLegion::ObjectType::FINAL_BOSS) ? Castle(p)
                                                                : Arena(p, LevelColor(number + 3));
    case MOUNTAIN:
      return Mountain(p, number);
    default:
      return Wood(p, number);
  }
}
void State(Sketch& p, int state) {
  using enum ConstLegion::LEGION_GROUND_CELL_STATE;
  // alpha applies to the fill and both rims, so the .6 of the default case fades all of it alike.
  auto held = [&p](Ink c, float alpha) {
    p.Fill(Hexagon(0, 0, 94),
           Wash::Radial(0, 0, 110, Faint(Light(c, .62f), alpha), Faint(Light(c, .28f), alpha)));
    Rim(p, 93, 5, Faint(c, alpha));
    Rim(p, 87, 2, Faint(WHITE, .7f * alpha));
  };
  auto heldByOther = [&](Ink c) {  // with a flag: many in a row would look like a river
    held(c, .92f);
    Shadow(p, -24, 44, 18, 6);
    p.Fill(Path().Stroke({{-28, 44}, {-28, -46}}, 7), WHITE);
    p.Fill(Path().Polygon({{-25, -46}, {44, -46}, {30, -21}, {44, 4}, {-25, 4}}),
           Down(Light(c, .16f), -46, Dark(c, .08f), 4));
    p.Fill(Path().Star(2, -21, 17), WHITE);
  };
  switch (ConstLegion::LEGION_GROUND_CELL_STATE(state)) {
    case OCCUPANCY:
      return held(ROSE, .95f);
    case OTHER_OCCUPANCY_ADJACENCY:
      return heldByOther(Rgb(84, 116, 244));
    case OTHER_OCCUPANCY_NONADJACENCY:
      return heldByOther(Rgb(150, 136, 226));
    case BOSSDEFEAT:
      return held(Rgb(255, 184, 40), .95f);
    case SELECT:
      p.Fill(Hexagon(0, 0, 94), Faint(WHITE, .45f));
      // The gold rim lies on this wider one and leaves 3 of white on either side.
      Rim(p, 93, 13, WHITE);
      return Rim(p, 93, 7, GOLD);
    case UNSELECT:
      return Rim(p, 93, 8, Rgb(110, 100, 125, .8f));
    case CLOSE:
      p.Fill(Hexagon(0, 0, 97), Rgb(132, 126, 200, .5f));
      p.Fill(
          Path().Round(-15, -4, 30, 24, 5).Stroke(CurvePoints({-9, -4}, {-11, -26}, {11, -26}, {9, -4}), 5),
          Faint(WHITE, .34f));
      return;
    default:
      return held(Rgb(150, 140, 130), .6f);
  }
}
void Bus(Sketch& p, bool isOwn) {
  const Ink c = isOwn ? ROSE : Rgb(70, 140, 240);
  Shadow(p, 2, 34, 72, 11);
  if (isOwn) Pennant(p, -44, -38, GOLD);
  Slab(p, -68, -42, 136, 68, WHITE, 16);
  // Inside trims the band, whose corners have a radius of 8, to the rounder corners of the body,
  // which have 16.
  p.Inside(
      [&](Sketch& body) { body.Fill(Path().Round(-68, -2, 136, 26, 8), Down(Light(c, .2f), -2, c, 24)); });
  Slab(p, -58, -47, 112, 10, c, 5);
  for (float x : {-58.f, -30.f, -2.f}) Slab(p, x, -30, 24, 22, Dark(GLASS, .14f), 5);
  Slab(p, 28, -30, 36, 26, Dark(GLASS, .14f), 7);
  p.Fill(Path().Star(0, 10, 10).Ellipse(63, 10, 4, 5), GOLD);
  // The wheels come last because they overlap the lower edge of the body at y 26.
  for (float x : {-38.f, 38.f}) {
    p.Fill(Path().Ellipse(x, 26, 13, 13), NIGHT);
    p.Fill(Path().Ellipse(x, 26, 5.5f, 5.5f), WHITE);
  }
}
}  // namespace TourTiles
