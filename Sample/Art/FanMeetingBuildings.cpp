// The fairground of the fan meeting: its facilities, what they gain with their levels, and the scenery.
#include <array>

#include "Sample/Art/FanMeetingBrushes.h"

using namespace Engine;
using namespace Brushes;
using namespace FanMeeting;

namespace {

// The shading reaches the plain colour half a radius below the centre, so the lower points show
// `c` itself and the upper ones a lighter tint.
void StarAt(Sketch& p, Vector2 at, float r, Ink c = SUN) {
  p.Fill(Path().Star(at.x, at.y, r, 5, .54f), Down(Light(c, .5f), at.y - r, c, at.y + r * .5f));
}
void HeartAt(Sketch& p, Vector2 at, float r, Ink c = ROSE) {
  p.Fill(Path().Heart(at.x, at.y, r), Down(Light(c, .4f), at.y - r, c, at.y + r * .5f));
}
// As y runs down the page, the default angles give the upper half of an ellipse, from left to
// right. Both ends are included, which makes 29 points with the crown at index 14; callers that
// pick lamps, balloons or stars by index depend on that number. Filled as a polygon, the half
// closes along its flat base.
std::vector<Vector2> Arc(Vector2 middle, float rx, float ry, float from = PI, float to = TURN) {
  constexpr int PIECES = 28;
  std::vector<Vector2> points;
  for (int i = 0; i <= PIECES; ++i) {
    const float angle = from + (to - from) * float(i) / PIECES;
    points.push_back(middle + Vector2{std::cos(angle) * rx, std::sin(angle) * ry});
  }
  return points;
}
void Tower(Site site, float radius, float height, Ink roof) {
  site.Drum(radius, height, IVORY);
  // Windows are stacked from the top down, so the highest keeps its distance from the roof
  // whatever the height. With radius 31 and height 120 their tops lie at 92.1 and 48.7; the next
  // would be at 5.3, under the limit of 9.3, and ends the loop.
  for (float h = height - radius * .9f; h > radius * .3f; h -= radius * 1.4f)
    site.p.Fill(Path().Round(site.origin.x - radius * .26f, site.origin.y - h, radius * .52f, radius * .85f,
                             radius * .26f),
                Light(roof, .2f));
  // The foot is 1.7 radii above the wall while the roof rises to 1.9, so the roof has to be
  // painted afterwards to hide the lower end.
  Pennant(site.p, site.At(0, 0, height + radius * 1.7f), radius * .9f, SUN);
  site.Moved(0, 0, height).Cone(radius * 1.3f, radius * 1.9f, roof, Light(roof, .6f));
}

// ---- facilities, on a sheet of 200 by 200
void Stage(Site site) {
  Sketch& p = site.p;
  const auto [x, y] = site.origin;
  site.Drum(84, 9, LILAC);
  p.Fill(Path().Polygon(Arc({x, y - 26}, 68, 98)),
         Down(Rgb(104, 76, 200), y - 124, Rgb(255, 150, 206), y - 20));
  // Each beam starts on one side and lands mostly on the other, so the two cross in front of the
  // backdrop.
  for (float side : {-1.f, 1.f})
    p.Fill(Path().Polygon({{x + side * 34, y - 106}, {x - side * 30, y - 24}, {x + side * 8, y - 24}}),
           Faint(WHITE, .3f));
  for (Vector2 off : {Vector2{-40, -62}, {42, -70}, {-14, -98}, {28, -44}})
    Sparkle(p, x + off.x, y + off.y, 6, WHITE);
  // The second step starts at 9, the height of the first; change both together.
  site.Moved(0, 0, 9).Drum(72, 12, ROSE);
  p.Fill(Path().Polygon(Arc({x, y - 26}, 66, 22)), Light(ROSE, .38f));
  const auto arch = Arc({x, y - 24}, 68, 100);
  Rod(p, arch, 13, IVORY);
  // Every second point of the arch gets a lamp: indices 1, 3, 5 give colours 0, 1, 2, and after
  // the fifth lamp the colours start again.
  for (size_t i = 1; i < arch.size(); i += 2) Spot(p, arch[i], 3.6f, FESTIVE[i / 2 % 5]);
  StarAt(p, {x, y - 129}, 21);
  // These come last because they stand in front of the feet of the arch, which end at 68 to either
  // side.
  for (float side : {-1.f, 1.f}) {
    p.Fill(Path().Round(x + side * 66 - 13, y - 42, 26, 42, 5), DUSK);
    Spot(p, {x + side * 66, y - 13}, 8, LILAC), Spot(p, {x + side * 66, y - 31}, 5, SKY);
  }
}
void Stall(Site site) {
  // The roof reaches 10 beyond the walls on each side, as EAVES is 46 and HALF 36.
  constexpr float HALF = 36, WALL = 66, EAVES = 46;
  constexpr int STRIPES = 7;
  Sketch& p = site.p;
  site.Box(HALF + 5, HALF + 5, 5, SKY);
  site.Moved(0, 0, 5).Box(HALF, HALF, WALL, IVORY);
  // The patches are placed from `site` and not from the raised walls, so their heights count from
  // the ground: the counter below begins at 5, on top of the base, and the opening at 27 leaves a
  // gap of 2 above it. The right side gets the darker tone throughout.
  site.OnLeft(HALF, -30, 30, 27, 60, DUSK), site.OnRight(HALF, -30, 30, 27, 60, Dark(DUSK, .2f));
  site.OnLeft(HALF, -HALF, HALF, 5, 25, Light(SKY, .45f)),
      site.OnRight(HALF, -HALF, HALF, 5, 25, Light(SKY, .2f));
  for (int i = 0; i < 3; ++i) {
    const float along = float(i - 1) * 19;
    Rod(p, {site.At(along, HALF, 27), site.At(along, HALF, 36)}, 2, IVORY);
    Spot(p, site.At(along, HALF, 41), 7.5f, FESTIVE[i]), HeartAt(p, site.At(along, HALF, 41), 4, WHITE);
    // `i + 2` runs from 2 to 4 and so stays within the five colours.
    Rod(p, {site.At(HALF, along, 30), site.At(HALF, along + 3, 47)}, 6, Light(FESTIVE[i + 2], .3f));
  }
  const Vector2 peak = site.At(0, 0, WALL + 50);
  for (bool isLeft : {true, false})
    for (int i = 0; i < STRIPES; ++i) {
      // Corner `n` of the stripes along one edge of the roof, from -46 at 0 to 46 at STRIPES.
      // Stripe 3, for example, lies between -6.57 and 6.57. Both sides end in the same near
      // corner, so the roof closes there without a gap.
      auto edge = [&](int n) {
        const float along = EAVES * (2 * float(n) / STRIPES - 1);
        return isLeft ? site.At(along, EAVES, WALL + 8) : site.At(EAVES, along, WALL + 8);
      };
      const Vector2 a = edge(i), b = edge(i + 1), middle = (a + b) * .5f;
      // The control point 17 below the edge makes the hem hang in scallops. STRIPES is odd, so
      // both sides begin and end with a peach stripe.
      p.Fill(Path().Move(a.x, a.y).Bend(middle.x, middle.y + 17, b.x, b.y).Line(peak.x, peak.y),
             Dark(i % 2 ? WHITE : PEACH, isLeft ? 0 : .13f));
    }
  // The disc hides the point where all the stripes meet: it is centred 12 above the peak and has a
  // radius of 20.
  Spot(p, peak - Vector2{0, 12}, 20, SUN), Spot(p, peak - Vector2{0, 12}, 16, WHITE);
  HeartAt(p, peak - Vector2{0, 11}, 11);
}
void Presents(Site site) {
  site.Drum(86, 7, AQUA);
  // Things are painted from the back to the front, in the order of u + v: -20 for the balloons,
  // then -8, 30, 34 and 64. A new box belongs at its place in this order, or it will cover one
  // that stands nearer.
  Balloons(site.p, site.At(-42, 22, 40), 14, 2);
  GiftBox(site.Moved(-4, -4, 7), 29, 82, ROSE, SUN);
  GiftBox(site.Moved(-12, 42, 7), 13, 28, SKY, WHITE);
  GiftBox(site.Moved(42, -8, 7), 15, 36, LILAC, IVORY);
  GiftBox(site.Moved(30, 34, 7), 9, 18, SUN, ROSE);
}
void QuizBooth(Site site) {
  Sketch& p = site.p;
  const auto [x, y] = site.origin;
  site.Drum(82, 10, SKY);
  for (float side : {-1.f, 1.f}) Rod(p, {{x + side * 34, y - 18}, {x + side * 34, y - 60}}, 7, DUSK);
  p.Fill(Path().Round(x - 56, y - 146, 112, 98, 24), Down(Light(SUN, .3f), y - 146, SUN, y - 48));
  p.Fill(Path().Round(x - 44, y - 134, 88, 74, 15),
         Down(Rgb(110, 170, 255), y - 134, Rgb(96, 104, 226), y - 60));
  // The bulbs sit in the middle of the frame: it runs from 146 to 134 above the screen and from 60
  // to 48 below it, hence the rows at 140 and 54.
  for (int i = 0; i < 6; ++i)
    for (float row : {140.f, 54.f}) Spot(p, {x - 35 + float(i) * 14, y - row}, 3, WHITE);
  // The hook of a question mark: from the left over the top and on to the lower right, past the
  // usual half. The two points added bring it back to the middle and down, and the dot follows
  // below.
  auto hook = Arc({x, y - 110}, 14, 13, PI, 2.35f * PI);
  hook.insert(hook.end(), {{x, y - 94}, {x, y - 88}});
  Rod(p, hook, 9, WHITE), Spot(p, {x, y - 73}, 5.5f, WHITE);
  for (int i = 0; i < 3; ++i) {
    // The desks are set by page coordinates, not with Moved, because a step along the ground would
    // put them on a slant. The middle one stands 12 nearer.
    const Site desk{p, {x + float(i - 1) * 46, y + (i == 1 ? 12 : 0)}};
    desk.Box(9, 9, 24, IVORY);
    desk.Moved(0, 0, 24).Drum(9, 5, FESTIVE[i * 2 % 5]);
  }
}
void FortuneTent(Site site) {
  Sketch& p = site.p;
  const auto [x, y] = site.origin;
  site.Drum(66, 52, Light(LILAC, .5f));
  p.Fill(Path()
             .Move(x - 28, y + 27)
             .Bend(x - 8, y - 4, x, y - 30)
             .Bend(x + 8, y - 4, x + 28, y + 27)
             .Bend(x, y + 32, x - 28, y + 27),
         DUSK);
  p.Fill(Path().Ellipse(x, y + 13, 12, 12), Wash::Radial(x - 4, y + 8, 16, WHITE, SKY));
  // The roof starts 4 above the wall, which is 52 high, and is wider than it by 14. Its tip is at
  // 56 + 72 = 128, so the star at 133 sits right on it.
  site.Moved(0, 0, 56).Cone(80, 72, Dark(LILAC, .12f), IVORY);
  StarAt(p, {x, y - 133}, 17);
  for (float side : {-1.f, 1.f}) StarAt(p, {x + side * 45, y + 3}, 8);
}
template <void (*Paint)(Site)>
Picture Facility(const ArtOrder& o) {
  // Gives a painter of a Site the form that ArtPainter takes. The painters count on this sheet and
  // on the origin below: the star of the Stage ends at 153 - 129 - 21 = 3, so hardly anything fits
  // above it.
  Sketch p = o.Sheet(200, 200);
  Paint({p, {100, 153}});
  return Outlined(p, 1.3f);
}

Picture GuardHut(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  constexpr float HALF = 31;
  const Site site{p, {100, 170}};
  const Ink navy = Rgb(84, 116, 204);
  site.Box(HALF, HALF, 88, IVORY);
  site.OnLeft(HALF, -HALF, HALF, 0, 14, navy), site.OnRight(HALF, -HALF, HALF, 0, 14, Dark(navy, .17f));
  site.OnLeft(HALF, -15, 15, 0, 56, navy), site.OnLeft(HALF, -9, 9, 31, 50, Light(SKY, .6f));
  site.OnRight(HALF, -21, 21, 34, 66, navy), site.OnRight(HALF, -17, 17, 38, 62, Light(SKY, .5f));
  // The slab starts at 84 while the walls end at 88, so it covers their upper edge. The disc above
  // follows at 84 + 14 = 98.
  site.Moved(0, 0, 84).Box(HALF + 8, HALF + 8, 14, navy);
  site.Moved(0, 0, 98).Drum(20, 7, IVORY);
  p.Fill(Path().Round(86, 34, 28, 36, 14), Down(Rgb(255, 170, 160), 34, Rgb(244, 70, 90), 66));
  StarAt(p, site.At(0, HALF, 67), 8);
  return Outlined(p, 1.6f);
}
// To the maps of others: by day for a visit, by night for pranks.
Picture Gate(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  const bool isForPranks = o.Number(0) == 1;
  const Ink c = isForPranks ? LILAC : AQUA;
  p.Fill(Path().Round(64, 88, 72, 106, 4).Ellipse(100, 92, 36, 34),
         Wash::Radial(100, 140, 70, WHITE, isForPranks ? Rgb(96, 60, 190) : Rgb(70, 190, 240)));
  // A spiral of a little over two turns. At its end it reaches about 28 to the sides and 40 up and
  // down, which keeps it inside the frame.
  std::vector<Vector2> swirl;
  for (float t = 0; t < 14; t += .3f)
    swirl.push_back({100 + std::cos(t) * t * 2, 136 + std::sin(t) * t * 2.9f});
  p.Fill(Path().Stroke(swirl, 1, 5), Faint(WHITE, .75f));
  auto frame = Arc({100, 94}, 39, 38);
  // The legs are joined to the two ends of the arc, so that the frame is one line from foot to
  // foot and has no seams at the shoulders. The drums then cover its ends.
  frame.insert(frame.begin(), {61, 190}), frame.push_back({139, 190});
  Rod(p, frame, 13, c), Rod(p, frame, 4, Light(c, .6f));
  for (float x : {61.f, 139.f}) Site{p, {x, 192}}.Drum(11, 12, IVORY);
  isForPranks ? StarAt(p, {100, 52}, 19) : HeartAt(p, {100, 52}, 17);
  return Outlined(p, 1.4f);
}
// The arch stands on the grass beside the way, where it hides nobody.
Picture StartArch(const ArtOrder& o) {
  constexpr float X = 261;
  Sketch p = o.Sheet(400, 430);
  const Site ground{p, {132, 350}};
  for (int u = -2; u < 2; ++u)
    for (int v = -2; v < 2; ++v) {
      const Site square = ground.Moved(float(u) * 22, float(v) * 22);
      // For a negative odd sum the remainder is -1, which still counts as true, so the chequered
      // pattern goes on across zero.
      p.Fill(Path().Polygon({square.At(0, 0), square.At(22, 0), square.At(22, 22), square.At(0, 22)}),
             (u + v) % 2 ? WHITE : ROSE);
    }
  // The arch has a layer of its own because it alone gets the outline; the squares on the ground
  // stay without one.
  Sketch arch = p.Blank();
  const auto balloons = Arc({X, 290}, 96, 250);
  for (size_t i = 0; i < balloons.size(); ++i) {
    const Vector2 at = balloons[i];
    // Counts from the nearer end, so both legs match: balloons 0 and 28 are both rose, and the one
    // at the crown, 14, is lilac.
    const Ink c = FESTIVE[std::min(i, balloons.size() - 1 - i) % 5];
    arch.Fill(Path().Ellipse(at.x, at.y, 20, 20), Wash::Radial(at.x - 8, at.y - 9, 28, Light(c, .7f), c));
  }
  arch.Fill(Path().Round(X - 70, 20, 140, 48, 24), WHITE);
  arch.Fill(Path().Round(X - 65, 25, 130, 38, 19), Down(Light(ROSE, .2f), 25, ROSE, 63));
  arch.Outline(Rgb(104, 78, 148), 2 * p.sx);
  p.Over(arch);
  // The word is written on the finished picture, in the units of a sheet 400 wide. Its y of 44 is
  // the middle of the sign, which runs from 25 to 63.
  return Overpaint(p.Done(), 400,
                   [](Painter& on) { WriteCentred(on, "START", {X, 44}, 29, {255, 255, 255}); });
}

// What stands behind a facility from level 2 on: balloons, towers, a rainbow, lights.
Picture Annex(const ArtOrder& o) {
  Sketch p = o.Sheet(560, 480);
  const int level = o.Number(0);
  const Site site{p, {280, 350}};
  // Everything hangs on this height: the bunting is tied at it, and poles or towers end at it.
  const float height = level >= 4 ? 170 : 120;
  if (level >= 4)
    for (int i = 0; i < 5; ++i)
      Rod(p, Arc({280, 250}, 204 - float(i) * 13, 206 - float(i) * 13), 14,
          Light(FESTIVE[std::array{0, 1, 3, 2, 4}[i]], .25f));
  if (level >= 5)
    for (int i = 1; i < 8; ++i) StarAt(p, Arc({280, 250}, 208, 210)[i * 7 / 2], i == 4 ? 36 : 20);
  Bunting(p, {92, 350 - height}, {468, 350 - height}, 26, 14, 24);
  for (float side : {-1.f, 1.f}) {
    // With u and v opposite, u + v is 0: the two places are level, 190 to the left and right of
    // the middle, at the ends of the bunting.
    const Site tip = site.Moved(side * 95, -side * 95);
    if (level >= 3) {
      Tower(tip, 31, height, side < 0 ? SKY : ROSE);
    } else {
      Balloons(p, tip.At(0, 0, height - 40), 22, side < 0 ? 0 : 2);
      tip.Drum(16, 12, IVORY), tip.Moved(0, 0, 12).Drum(5, height - 12, ROSE);
    }
  }
  return Outlined(p, 2.2f);
}

// ---- scenery; each stands at 92 per cent of its height
Picture Wheel(const ArtOrder& o) {
  Sketch p = o.Sheet(460, 520);
  const Vector2 hub{230, 222};
  Site{p, {230, 466}}.Drum(110, 14, LILAC);
  Rod(p, Arc(hub, 180, 180, 0, TURN), 9, IVORY), Rod(p, Arc(hub, 110, 110, 0, TURN), 6, Light(ROSE, .4f));
  // The cabins are placed but not turned, so they hang upright all round. With ten cabins and five
  // colours, opposite ones have the same colour.
  for (int i = 0; i < 10; ++i) {
    const Vector2 at = hub + Vector2{std::cos(float(i) * PI / 5), std::sin(float(i) * PI / 5)} * 180;
    Rod(p, {hub, at}, 5, IVORY);
    p.Fill(Path().Round(at.x - 27, at.y - 12, 54, 54, 22),
           Down(Light(FESTIVE[i % 5], .3f), at.y, FESTIVE[i % 5], at.y + 40));
    p.Fill(Path().Round(at.x - 18, at.y, 36, 17, 7), Light(SKY, .8f));
  }
  // The supports come after the cabins to stand in front of them, and end at 452, the top of the
  // base (466 - 14).
  for (float side : {-1.f, 1.f}) Rod(p, {hub, {230 + side * 70, 452}}, 15, SKY);
  Spot(p, hub, 40, WHITE), HeartAt(p, hub + Vector2{0, 2}, 27);
  return Outlined(p);
}
Picture Castle(const ArtOrder& o) {
  Sketch p = o.Sheet(460, 420);
  const Site site{p, {230, 340}};
  // The parts go from back to front. This tower starts at 60, lower than the top of the box at 92,
  // and the box painted next hides its foot.
  Tower(site.Moved(-20, -20, 60), 44, 130, ROSE);
  site.Box(68, 68, 92, Light(ROSE, .72f));
  Tower(site.Moved(0, 0, 92), 36, 70, LILAC);
  for (float along : {-40.f, 0.f, 40.f}) site.OnRight(68, along - 9, along + 9, 36, 68, SKY);
  site.OnLeft(68, -20, 20, 0, 52, LILAC), HeartAt(p, site.At(0, 68, 70), 12);
  Tower(site.Moved(-70, 70), 30, 116, SKY), Tower(site.Moved(70, -70), 30, 116, SKY);
  Tower(site.Moved(66, 66), 24, 84, AQUA);
  return Outlined(p);
}
Picture Fountain(const ArtOrder& o) {
  Sketch p = o.Sheet(400, 300);
  const Site site{p, {200, 232}};
  site.Drum(136, 22, Light(ROSE, .55f));
  p.Fill(Path().Ellipse(200, 210, 118, 50), Down(Rgb(96, 190, 250), 160, Rgb(190, 240, 255), 260));
  site.Moved(0, 0, 18).Drum(18, 56, IVORY);
  // The jets are painted before the upper bowl, which then covers their beginnings. The outer
  // ones, with a reach of 92, land at 208.4 and the inner ones at 220.4.
  for (float reach : {-92.f, -52.f, 52.f, 92.f}) {
    p.Fill(Path().Stroke(CurvePoints({200 + reach * .4f, 140}, {200 + reach * .8f, 116}, {200 + reach, 150},
                                     {200 + reach, 236 - std::abs(reach) * .3f}),
                         4, 9),
           Rgb(226, 248, 255));
    p.Fill(Path().Ellipse(200 + reach, 238 - std::abs(reach) * .3f, 15, 6), WHITE);
  }
  site.Moved(0, 0, 76).Drum(54, 12, Light(ROSE, .55f));
  p.Fill(Path().Ellipse(200, 144, 44, 18), Rgb(150, 218, 255));
  site.Moved(0, 0, 88).Drum(9, 34, IVORY);
  HeartAt(p, {200, 74}, 46), Sparkle(p, 180, 58, 13, WHITE);
  return Outlined(p);
}
Picture Tree(const ArtOrder& o) {
  Sketch p = o.Sheet(190, 230);
  const Ink leaves = o.Number(0) == 1 ? Rgb(104, 202, 128) : Light(ROSE, .42f);
  Site{p, {95, 212}}.Drum(12, 70, Rgb(190, 140, 110));
  // The first entry names the type and the loop takes it for the whole list, so the others can be
  // plain braces.
  for (auto [x, y, r] :
       {std::tuple(95.f, 62.f, 52.f), {55.f, 112.f, 46.f}, {135.f, 112.f, 46.f}, {95.f, 122.f, 46.f}})
    p.Fill(Path().Ellipse(x, y, r, r * .94f),
           Wash::Radial(x - r * .3f, y - r * .5f, r * 1.5f, Light(leaves, .4f), Dark(leaves, .06f)));
  Chance chance(o.name);
  for (int i = 0; i < 9; ++i) Sparkle(p, chance.Real(40, 150), chance.Real(60, 140), 6, Faint(WHITE, .85f));
  return Outlined(p);
}
// Rabbits with light sticks.
Picture Fans(const ArtOrder& o) {
  Sketch p = o.Sheet(240, 140);
  // The number of the order shifts the colours: with 2 the first shirt is sky. The two at the back
  // come first in the list, so the front row covers them.
  for (int i = o.Number(0); Vector2 at : {Vector2{76, 108}, {160, 106}, {36, 128}, {118, 132}, {198, 126}}) {
    const Ink shirt = FESTIVE[i++ % 5], fur = Light(shirt, .88f);
    // Each rabbit is outlined on its own layer before it is laid over the others; one outline for
    // all would leave no line where they overlap.
    Sketch one = p.Blank();
    Rod(one, {at + Vector2{12, -22}, at + Vector2{25, -40}}, 8, fur);
    Rod(one, {at + Vector2{26, -44}, at + Vector2{33, -70}}, 7, Light(shirt, .25f));
    one.Fill(Path().Round(at.x - 15, at.y - 30, 30, 32, 11), shirt);
    for (float side : {-1.f, 1.f})
      one.Fill(Path().Ellipse(at.x + side * 9, at.y - 69, 6.5f, 16, side * .15f), fur);
    one.Fill(Path().Ellipse(at.x, at.y - 43, 21, 18), fur);
    for (float side : {-1.f, 1.f})
      Spot(one, at + Vector2{side * 8, -44}, 2.4f, DUSK),
          Spot(one, at + Vector2{side * 13, -37}, 3.4f, Light(ROSE, .4f));
    Spot(one, at + Vector2{0, -37}, 2.6f, PEACH);
    one.Outline(Rgb(104, 78, 148), 1.6f * p.sx);
    p.Over(one);
  }
  return p.Done();
}
Picture Flowers(const ArtOrder& o) {
  Sketch p = o.Sheet(240, 130);
  Site{p, {120, 78}}.Drum(104, 12, IVORY);
  p.Fill(Path().Ellipse(120, 64, 92, 39), Dark(LAWN, .18f));
  for (int i = 0; i < 22; ++i) {
    // A step of about 137 degrees with the root of the index as distance spreads the flowers
    // evenly, without rows or a crowded middle.
    const float angle = float(i) * 2.4f, far = std::sqrt(float(i) / 22);
    const Vector2 at{120 + std::cos(angle) * far * 80, 58 + std::sin(angle) * far * 31};
    for (auto petal : {0.f, 1.f, 2.f, 3.f, 4.f})
      Spot(p, at + Vector2{std::cos(petal * 1.257f), std::sin(petal * 1.257f)} * 6, 5,
           Light(FESTIVE[i % 5], .3f));
    Spot(p, at, 3.6f, WHITE);
  }
  return Outlined(p);
}

Picture Goal(const ArtOrder& o) {
  Sketch p = o.Sheet(560, 230);
  Bunting(p, {70, 40}, {490, 40}, 22, 15, 24);
  Balloons(p, {60, 200}, 27, 0), Balloons(p, {500, 200}, 27, 2);
  GiftBox({p, {180, 196}}, 25, 52, SKY, WHITE), GiftBox({p, {380, 196}}, 25, 52, AQUA, IVORY);
  // The big box comes last, in front of the two beside it.
  GiftBox({p, {280, 190}}, 37, 78, ROSE, SUN);
  return Outlined(p);
}
Picture Present(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  GiftBox({p, {100, 154}}, 41, 86, o.Number(0) == 1 ? ROSE : SKY, o.Number(0) == 1 ? SUN : IVORY);
  return Outlined(p, 2.4f);
}

// The sizes have the proportions of the sheets, for example 360 for 200 or 460 by 520 for the
// same; whoever changes a sheet has to change its line here too.
REGISTER ArtPainter("vignette_map_000", 360, 360, Facility<FortuneTent>);
REGISTER ArtPainter("vignette_map_003", 360, 360, Facility<Stage>);
REGISTER ArtPainter("vignette_map_008", 360, 360, Facility<Stall>);
REGISTER ArtPainter("vignette_map_011", 360, 360, Facility<QuizBooth>);
REGISTER ArtPainter("vignette_present_01", 360, 360, Facility<Presents>);
REGISTER ArtPainter("gimmick_map_switch_03", 270, 270, GuardHut);
REGISTER ArtPainter("gimmick_map_warp", 270, 270, Gate);
REGISTER ArtPainter("fanmeet_start", 400, 430, StartArch);
REGISTER ArtPainter("fanmeet_annex", 560, 480, Annex);
REGISTER ArtPainter("fanmeet_prop_wheel", 460, 520, Wheel);
REGISTER ArtPainter("fanmeet_prop_castle", 460, 420, Castle);
REGISTER ArtPainter("fanmeet_prop_fountain", 400, 300, Fountain);
REGISTER ArtPainter("fanmeet_prop_tree", 190, 230, Tree);
REGISTER ArtPainter("fanmeet_prop_fans", 240, 140, Fans);
REGISTER ArtPainter("fanmeet_prop_flowers", 240, 130, Flowers);
REGISTER ArtPainter("fanmeet_goal", 560, 230, Goal);
REGISTER ArtPainter("fanmeet_giftbox", 270, 270, Present);
}  // namespace
