// The fan meeting as a board game: sky and island, spaces and their tokens, dice, and the staff.
#include "Sample/Art/FanMeetingBrushes.h"

using namespace Engine;
using namespace Brushes;
using namespace FanMeeting;

namespace {
// ---- the board
// By day at home, at dusk on a visit.
Picture Sky(const ArtOrder& o) {
  Sketch p = o.Sheet(1920, 1080);
  Chance chance(o.name);
  // The dusk is chosen by the number 2; with other numbers it is day.
  const bool isDusk = o.Number(0) == 2;
  p.Cover(isDusk ? Down(Rgb(104, 84, 200), 0, Rgb(255, 186, 170), 1080)
                 : Down(Rgb(104, 184, 255), 0, Rgb(255, 228, 244), 1080));
  for (int i = 0; i < 14; ++i)
    Cloud(p, chance.Real(0, 1920), chance.Real(60, 1060), chance.Real(.9f, 2.2f),
          Faint(WHITE, isDusk ? .25f : .6f));
  for (int i = 0; i < 50; ++i)
    Sparkle(p, chance.Real(0, 1920), chance.Real(0, 1080), chance.Real(5, 16), Faint(WHITE, .85f));
  return p.Done();
}
// It is stretched to its map: a lawn of 1200 by 600, and the rock below.
Picture Island(const ArtOrder& o) {
  constexpr int MOST_WIDTH = 2000;
  // A wide order is painted at 2000 at most, with the height in proportion: 3000 by 1800 becomes
  // 2000 by 1200. Multiplying before dividing keeps the whole numbers exact enough.
  Sketch p(std::min(o.width, MOST_WIDTH), o.height * std::min(o.width, MOST_WIDTH) / o.width);
  p.Show(0, 0, 1200, 720);
  Chance chance(o.name);
  p.Fill(Path().Move(8, 320).Curve(60, 600, 360, 640, 600, 716).Curve(840, 640, 1140, 600, 1192, 320),
         Down(Rgb(240, 196, 164), 420, Rgb(168, 132, 190), 716));
  // The same ellipse as the lawn but 16 lower, so a dark rim of grass shows along the near edge.
  // Together they cover the straight upper side of the rock.
  p.Fill(Path().Ellipse(600, 316, 596, 298), Dark(LAWN, .2f));
  Sketch lawn = p.Blank();
  lawn.Fill(Path().Ellipse(600, 300, 596, 298), Down(Light(LAWN, .4f), 0, LAWN, 600));
  // The stripes reach far beyond the lawn and are cut to its shape here, which is why it has a
  // layer of its own.
  lawn.Inside([&](Sketch& on) {
    const Site middle{on, {600, 300}};
    // Stripes 32 wide at every 64, once along each direction of the ground. Where two cross, the
    // white is laid on twice, and this gives the chequered look.
    for (float at = -480; at < 480; at += 64)
      for (bool isAcross : {false, true}) {
        auto corner = [&](float a, float b) { return isAcross ? middle.At(a, b) : middle.At(b, a); };
        on.Fill(
            Path().Polygon({corner(at, -700), corner(at + 32, -700), corner(at + 32, 700), corner(at, 700)}),
            Faint(WHITE, .11f));
      }
    for (int i = 0; i < 260; ++i)
      on.Fill(Path().Star(chance.Real(0, 1200), chance.Real(0, 600), chance.Real(2, 3.6f), 5, .62f),
              i % 3 ? WHITE : Light(FESTIVE[i % 2], .3f));
    on.Fill(Path().Ellipse(600, 302, 196, 76), Rgb(240, 208, 184));
    on.Fill(Path().Ellipse(600, 300, 191, 72), Rgb(255, 240, 220));
  });
  p.Over(lawn);
  return p.Done();
}
// Small and big, each ahead of the player and passed.
Picture Tile(const ArtOrder& o) {
  Sketch p = o.Sheet(264, 160);
  // The number holds both choices: 0 and 1 are small, 2 and 3 big, and the odd ones are passed.
  const bool isPassed = o.Number(0) % 2, isBig = o.Number(0) >= 2;
  const Ink c = isPassed ? Rgb(255, 150, 196) : Rgb(150, 176, 250);
  // The big tile has edges half as thick and fills more of the sheet: `half` is 57.5 instead of
  // 53, and the corners are rounded by 3.5 instead of 7.
  const float fine = isBig ? .5f : 1, half = 62 - 9 * fine, round = 7 * fine;
  auto slab = [&](float size, float depth, const Wash& wash) {
    const Site site{p, {132, 80 + depth}};
    SoftPolygon(p, {site.At(-size, -size), site.At(size, -size), site.At(size, size), site.At(-size, size)},
                round, wash);
  };
  // From the deepest up, so that each slab leaves just a strip of the one below. The darkest is
  // picked by the depth before scaling, so it is the same slab on both sizes.
  for (float depth : {14.f, 10.f, 5.f}) slab(half, depth * fine, Dark(c, depth > 12 ? .32f : .12f));
  slab(half, 0, WHITE);
  slab(half - 7 * fine, 0, Down(Light(c, .5f), 30, Light(c, .78f), 130));
  return p.Done();
}
Picture Shadow(const ArtOrder& o) {
  Sketch p = o.Sheet(150, 56);
  p.Fill(Path().Ellipse(75, 28, 68, 24), Faint(DUSK, .22f));
  return p.Done();
}
Picture Barrier(const ArtOrder& o) {
  Sketch p = o.Sheet(230, 103);
  for (float x : {30.f, 200.f}) {
    Site{p, {x, 90}}.Box(11, 11, 4, PEACH);
    SoftPolygon(p, {{x, 18}, {x + 13, 84}, {x - 13, 84}}, 3, PEACH);
    Rod(p, {{x - 7, 56}, {x + 7, 56}}, 9, WHITE);
  }
  // Two bars that cross: one falls from 30 to 58, the other rises from 60 to 30.
  for (auto [left, right] : {std::pair(30.f, 58.f), {60.f, 30.f}}) {
    auto at = [&](float t) { return Vector2{34 + 162 * t, left + (right - left) * t}; };
    Rod(p, {at(0), at(1)}, 14, SUN);
    for (float t = .08f; t < .95f; t += .14f)
      Rod(p, {at(t) + Vector2{3, -4}, at(t) + Vector2{-3, 4}}, 6, DUSK);
  }
  return Outlined(p);
}

// ---- dice
struct Face {
  // The middle of a face is at `normal`, and `right` and `up` lead from there to its edges, so the
  // cube runs from -1 to 1. Whether the three are left- or right-handed does not matter, since
  // visibility is judged by the normal alone.
  Vector3 normal, right, up;
};
std::vector<Vector2> PipsOf(int count) {
  std::vector<Vector2> pips;
  // An odd count has a pip in the middle; the rest come in opposite pairs, first one diagonal,
  // then the other, then the middle row. So 5 is the middle and both diagonals, and 0 gives an
  // empty list.
  if (count % 2) pips.push_back({});
  for (auto [from, at] : {std::pair(2, Vector2{.5f, .5f}), {4, {.5f, -.5f}}, {6, {.5f, 0}}})
    if (count >= from) pips.insert(pips.end(), {at, at * -1});
  return pips;
}
// `top` lies on top once it has no turns left.
void PaintDie(Sketch& p, int top, int turnsLeft, float tilt) {
  constexpr float SIZE = 47, INSET = .86f;
  constexpr Face FACES[] = {{{0, 1, 0}, {1, 0, 0}, {0, 0, 1}},  {{0, 0, 1}, {1, 0, 0}, {0, 1, 0}},
                            {{1, 0, 0}, {0, 0, 1}, {0, 1, 0}},  {{-1, 0, 0}, {0, 0, 1}, {0, 1, 0}},
                            {{0, 0, -1}, {1, 0, 0}, {0, 1, 0}}, {{0, -1, 0}, {1, 0, 0}, {0, 0, 1}}};
  // Picks neighbours that are neither `top` nor its opposite, and not each other's opposite. For
  // top 2 the counts become 2, 1, 3, 4, 6, 5. They stand in the order of FACES, and opposite faces
  // add up to 7.
  const int front = top == 2 || top == 5 ? 1 : 2, side = top == 3 || top == 4 ? 1 : 3;
  const int counts[] = {top, front, side, 7 - side, 7 - front, 7 - top};
  const float turn = float(turnsLeft);
  // With no turns left the inner rotation is only about the upright axis, so the first face stays
  // on top and `tilt` then leans it into view. Each turn left adds to all three angles, which
  // makes the die tumble.
  const Quaternion pose = FromEuler({tilt, 0, 0}) * FromEuler({turn * 21, -32 + turn * 9, turn * 33});
  auto seen = [&](const Face& face, Vector2 on) {
    const Vector3 at = Turn(pose, face.normal + face.right * on.x + face.up * on.y);
    // Depth is dropped and y is turned round, as it runs down the page. A corner of the cube is at
    // most 47 * 1.732 = 81.4 from the middle, so the die fits the sheet of 200 in any pose.
    return Vector2{100 + at.x * SIZE, 100 - at.y * SIZE};
  };
  auto square = [&](const Face& face, float half) {
    return std::vector{seen(face, {-half, -half}), seen(face, {half, -half}), seen(face, {half, half}),
                       seen(face, {-half, half})};
  };
  // An undercoat of all six faces, hidden ones too: it fills the seams which the smaller, rounded
  // faces leave at the edges.
  for (auto& face : FACES) SoftPolygon(p, square(face, .94f), 7, Rgb(226, 210, 244));
  for (size_t i = 0; i < std::size(FACES); ++i) {
    const Vector3 normal = Turn(pose, FACES[i].normal);
    // Faces turned away, or seen almost from the side, are left out. As the visible faces of a
    // cube do not overlap, no sorting is needed.
    if (normal.z < .12f) continue;
    // The light comes from above, from the front and a little from the left. A face looking
    // straight up gets .45 + .6 and is cut to 1.
    const float light = std::clamp(.45f + normal.y * .6f + normal.z * .25f - normal.x * .2f, 0.f, 1.f);
    SoftPolygon(p, square(FACES[i], INSET), 4, Mix(Rgb(224, 206, 244), WHITE, light));
    const float radius = counts[i] == 1 ? .42f : .2f;
    for (Vector2 pip : PipsOf(counts[i])) {
      std::vector<Vector2> round;
      // The circle is made on the face and then turned with it, so a pip flattens as its face
      // leans away.
      for (float angle = 0; angle < 6.28f; angle += .3f)
        round.push_back(seen(FACES[i], pip + Vector2{std::cos(angle), std::sin(angle)} * radius));
      p.Fill(Path().Polygon(round), Light(counts[i] == 1 ? Rgb(255, 70, 130) : DUSK, (1 - light) * .7f));
    }
  }
}
Picture Die(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  // The clamp keeps the counts of the faces within 1 to 6; a top of 0 would put 7 pips on the
  // bottom.
  PaintDie(p, std::clamp(o.Number(0), 1, 6), o.Number(1), 62);
  return Outlined(p, 3);
}
Picture DiceIcon(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  PaintDie(p, 1, 0, 36);
  return Outlined(p, 4);
}

// ---- tokens: a sign on a round badge
Sketch Badge(const ArtOrder& o, Ink c) {
  Sketch p = o.Sheet(200, 200);
  // The white disc is 11 wider than the coloured one and shows as a ring. The sheet is returned
  // without an outline, as the caller first adds its sign and then closes it with Outlined.
  Spot(p, {100, 100}, 92, WHITE);
  p.Fill(Path().Ellipse(100, 100, 81, 81), Down(Light(c, .35f), 20, Dark(c, .06f), 180));
  return p;
}
Picture Again(const ArtOrder& o) {
  Sketch p = Badge(o, AQUA);
  std::vector<Vector2> bow;
  // Runs clockwise on the page, from the lower right through the left to the upper right, and
  // leaves a gap on the right. The triangle below covers the last point, near (124, 65).
  for (float angle = .5f; angle < 5.4f; angle += .2f)
    bow.push_back({100 + 44 * std::cos(angle), 102 + 44 * std::sin(angle)});
  Rod(p, bow, 19, WHITE);
  SoftPolygon(p, {{136, 46}, {150, 88}, {106, 86}}, 4, WHITE);
  return Outlined(p, 4);
}
Picture Forward(const ArtOrder& o) {
  Sketch p = Badge(o, SKY);
  p.Fill(Path().Round(52, 52, 96, 96, 22), WHITE);
  for (Vector2 pip : PipsOf(6)) Spot(p, {100 + pip.x * 44, 100 + pip.y * 54}, 10.5f, Dark(SKY, .3f));
  return Outlined(p, 4);
}
Picture Surprise(const ArtOrder& o) {
  Sketch p = Badge(o, ROSE);
  GiftBox({p, {100, 132}}, 24, 52, WHITE, SUN);
  Sparkle(p, 48, 70, 17, WHITE), Sparkle(p, 152, 66, 14, WHITE);
  return Outlined(p, 4);
}
Picture Magnet(const ArtOrder& o) {
  Sketch p = Badge(o, SUN);
  auto shoe = CurvePoints({68, 104}, {68, 156}, {132, 156}, {132, 104});
  // The legs extend the curve straight up to 72; the white tips, centred on them at 68 and 132,
  // cover the ends.
  shoe.insert(shoe.begin(), {68, 72}), shoe.push_back({132, 72});
  Rod(p, shoe, 30, Rgb(244, 78, 104));
  for (float x : {53.f, 117.f}) p.Fill(Path().Round(x, 50, 30, 30, 4), WHITE);
  return Outlined(p, 4);
}
Picture Bomb(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  Rod(p, CurvePoints({122, 66}, {130, 40}, {146, 56}, {160, 36}), 8, IVORY);
  Rod(p, {{112, 84}, {124, 64}}, 32, Light(DUSK, .3f));
  p.Fill(Path().Ellipse(92, 126, 64, 64), Wash::Radial(70, 100, 90, Light(LILAC, .3f), DUSK));
  p.Fill(Path().Heart(92, 128, 28), WHITE), p.Fill(Path().Star(162, 32, 25, 7, .5f), SUN);
  return Outlined(p, 4);
}
Picture Flag(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  p.Fill(Path().Move(48, 28).Curve(90, 4, 130, 56, 184, 30).Line(184, 112).Curve(130, 138, 90, 86, 48, 110),
         Rgb(244, 78, 104));
  p.Fill(Path().Star(116, 72, 26), WHITE);
  // The pole comes after the cloth, to cover its straight edge.
  Rod(p, {{44, 24}, {44, 186}}, 11, IVORY), Spot(p, {44, 19}, 12, SUN);
  return Outlined(p, 4);
}
Picture Ticket(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  // Pranks are number 2 here, but number 1 for the Gate among the buildings.
  const bool isForPranks = o.Number(0) == 2;
  const Ink c = isForPranks ? LILAC : AQUA;
  SoftPolygon(p, {{18, 76}, {164, 38}, {184, 120}, {38, 158}}, 9, Down(Light(c, .35f), 40, c, 150));
  // Six holes in a line parallel to the left edge, which also goes 20 across and 82 down.
  for (float t = 0; t < 1.1f; t += .2f) Spot(p, {52 + 20 * t, 66 + 82 * t}, 3.6f, WHITE);
  p.Fill(isForPranks ? Path().Star(120, 94, 36, 5, .52f) : Path().Heart(120, 94, 30), WHITE);
  return Outlined(p, 4);
}
Picture Balloon(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  Rod(p, {{100, 138}, {92, 162}, {104, 190}}, 5, SKY);
  SoftPolygon(p, {{100, 120}, {86, 150}, {114, 150}}, 4, Dark(ROSE, .12f));
  p.Fill(Path().Ellipse(100, 74, 58, 64), Down(Light(ROSE, .35f), 10, ROSE, 138));
  p.Fill(Path().Ellipse(78, 50, 13, 19), Faint(WHITE, .7f));
  return Outlined(p, 3);
}
Picture Disguise(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  p.Fill(Path().Round(52, 22, 96, 70, 30), LILAC), p.Fill(Path().Round(52, 62, 96, 16, 2), ROSE);
  p.Fill(Path().Ellipse(100, 88, 86, 16), Dark(LILAC, .12f));
  Rod(p, {{16, 126}, {184, 126}}, 9, SUN);
  for (float x : {58.f, 142.f}) {
    p.Fill(Path().Round(x - 36, 116, 72, 58, 24), SUN), p.Fill(Path().Round(x - 29, 123, 58, 44, 18), DUSK);
    Rod(p, {{x - 16, 148}, {x - 4, 133}}, 5, Faint(WHITE, .7f));
  }
  return Outlined(p, 3);
}
Picture Arrow(const ArtOrder& o) {
  Sketch p = Badge(o, ROSE);
  Rod(p, {{54, 100}, {120, 100}}, 26, WHITE);
  SoftPolygon(p, {{104, 58}, {152, 100}, {104, 142}}, 6, WHITE);
  return Outlined(p, 4);
}
Picture Burst(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  for (auto [r, c] : {std::pair(96.f, PEACH), {74.f, SUN}, {46.f, WHITE}})
    p.Fill(Path().Star(100, 100, r, 11, .66f, r), c);
  return p.Done();
}
Picture Dust(const ArtOrder& o) {
  Sketch p = o.Sheet(130, 80);
  Cloud(p, 62, 50, .55f, Faint(WHITE, .9f));
  return p.Done();
}

// ---- the staff, with their feet at 235
void Person(Sketch& p, Ink clothes, Ink hair) {
  // The figure is centred on x = 95, for sheets 190 wide. What belongs behind it has to be painted
  // before the call, and hats, aprons and things in front after it. The raised hand is at (156,
  // 132).
  const Ink skin = Rgb(255, 228, 210);
  for (float side : {-1.f, 1.f}) {
    Rod(p, {{95 + side * 13, 196}, {95 + side * 13, 226}}, 18, Dark(clothes, .25f));
    p.Fill(Path().Ellipse(95 + side * 15, 232, 14, 8), DUSK);
  }
  Rod(p, {{68, 146}, {56, 180}}, 17, clothes), Spot(p, {54, 188}, 9, skin);
  Rod(p, {{122, 146}, {148, 138}}, 17, clothes), Spot(p, {156, 132}, 9, skin);
  SoftPolygon(p, {{74, 138}, {116, 138}, {122, 196}, {68, 196}}, 8, clothes);
  // Hair, face, then the fringe: the first ellipse is larger than the face and remains as a rim of
  // hair around it.
  p.Fill(Path().Ellipse(95, 84, 55, 52), hair);
  p.Fill(Path().Ellipse(95, 94, 47, 41), skin);
  p.Fill(Path().Move(44, 88).Curve(40, 24, 150, 24, 146, 88).Bend(124, 80, 112, 62).Bend(84, 86, 44, 88),
         hair);
  for (float side : {-1.f, 1.f}) {
    p.Fill(Path().Ellipse(95 + side * 20, 99, 6.5f, 9.5f), DUSK), Spot(p, {93 + side * 20, 95}, 2.8f, WHITE);
    p.Fill(Path().Ellipse(95 + side * 32, 113, 8, 5), Light(ROSE, .4f));
  }
  Rod(p, CurvePoints({88, 116}, {92, 122}, {98, 122}, {102, 116}), 2.6f, Dark(PEACH, .3f));
}
Picture Guard(const ArtOrder& o) {
  Sketch p = o.Sheet(190, 250);
  const Ink navy = Rgb(84, 116, 204);
  // Painted before the figure, so that the hand closes over the lower end of the stick.
  Rod(p, {{158, 126}, {168, 70}}, 12, Rgb(255, 90, 100));
  Person(p, navy, Rgb(110, 84, 84));
  p.Fill(Path().Polygon({{84, 136}, {106, 136}, {95, 158}}), WHITE), Rod(p, {{95, 142}, {95, 164}}, 6, DUSK);
  Rod(p, {{66, 186}, {124, 186}}, 7, WHITE), Spot(p, {95, 186}, 6, SUN);
  p.Fill(Path().Ellipse(95, 40, 62, 27), Down(Light(navy, .25f), 14, navy, 60));
  p.Fill(Path().Round(46, 50, 98, 17, 6), WHITE), p.Fill(Path().Ellipse(95, 69, 46, 10), DUSK);
  p.Fill(Path().Star(95, 39, 15), SUN);
  return Outlined(p);
}
Picture Clerk(const ArtOrder& o) {
  Sketch p = o.Sheet(190, 250);
  const Ink hair = Rgb(226, 150, 96);
  // The buns go behind the head and therefore come before the figure; the gift comes last and
  // rests on the hand.
  for (float x : {44.f, 146.f}) Spot(p, {x, 50}, 22, hair);
  Person(p, AQUA, hair);
  SoftPolygon(p, {{82, 148}, {108, 148}, {116, 200}, {74, 200}}, 5, WHITE);
  p.Fill(Path().Heart(95, 178, 11), ROSE);
  Rod(p, CurvePoints({56, 54}, {70, 30}, {120, 30}, {134, 54}), 11, WHITE);
  GiftBox({p, {160, 120}}, 11, 24, ROSE, SUN);
  return Outlined(p);
}

// As with the buildings, each size keeps the proportions of its sheet: 285 by 375 is one and a
// half times 190 by 250.
REGISTER ArtPainter("fanmeet_sky", 1920, 1080, Sky);
REGISTER ArtPainter("fanmeet_island", 1200, 720, Island);
REGISTER ArtPainter("fanmeet_tile", 264, 160, Tile);
REGISTER ArtPainter("fanmeet_shadow", 150, 56, Shadow);
REGISTER ArtPainter("fanmeet_barrier", 230, 103, Barrier);
REGISTER ArtPainter("fanmeet_die_", 240, 240, Die);
REGISTER ArtPainter("fanmeet_icon_dice", 192, 192, DiceIcon);
REGISTER ArtPainter("fanmeet_icon_again", 128, 128, Again);
REGISTER ArtPainter("fanmeet_icon_forward", 128, 128, Forward);
REGISTER ArtPainter("fanmeet_icon_change", 128, 128, Surprise);
REGISTER ArtPainter("fanmeet_icon_magnet", 128, 128, Magnet);
REGISTER ArtPainter("fanmeet_icon_bomb", 180, 180, Bomb);
REGISTER ArtPainter("fanmeet_icon_flag", 180, 180, Flag);
REGISTER ArtPainter("fanmeet_ticket", 128, 128, Ticket);
REGISTER ArtPainter("item_8240001", 192, 192, Balloon);
REGISTER ArtPainter("item_8240002", 192, 192, Disguise);
REGISTER ArtPainter("fanmeet_arrow", 128, 128, Arrow);
REGISTER ArtPainter("fanmeet_burst", 360, 360, Burst);
REGISTER ArtPainter("fanmeet_dust", 130, 80, Dust);
REGISTER ArtPainter("fanmeet_guard", 285, 375, Guard);
REGISTER ArtPainter("fanmeet_clerk", 285, 375, Clerk);
}  // namespace
