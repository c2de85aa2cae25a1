// What idols hold, wear or stand by in scenes, in the space of the items: 200 x 200.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolLook.h"
#include "Sample/Art/ItemDrawings.h"
#include "Sample/Art/Scene.h"
#include "Sample/Art/Shapes.h"

using namespace Engine;
using Brushes::WHITE;

namespace {
// Draws small props by name on a sheet of 200 x 200 units. DrawThing looks the name up in THINGS
// and calls the painter found there; a name that is not listed goes on to DrawItem. HandleOf
// answers from a table of its own where a thing is gripped, in the same units, so a painter whose
// grip moves needs its point changed too. Within a painter the order of the fills matters, because
// later shapes cover earlier ones.
const Ink GOLD = Rgb(255, 208, 84), LINE = Rgb(84, 52, 96), WOOD = Rgb(206, 148, 104),
          CRUST = Rgb(214, 140, 64), STEEL = Rgb(176, 180, 206);

void Steam(Sketch& p, float x, float y) {
  // Two wisps, 18 left and 8 right of x, each ending 44 above y. For the can, called with (84,
  // 50), they start at x 66 and 92 and end at y 6, still on the sheet.
  for (float k : {-18.f, 8.f})
    p.Fill(Path().Stroke(CurvePoints({x + k, y}, {x + k - 14, y - 16}, {x + k + 14, y - 28}, {x + k, y - 44}),
                         13, 5),
           WHITE);
}
void Can(Sketch& p, Ink c) {
  // The gradient runs from 46 to 118, which are the two edges of the can (46 + 72), so a can of
  // another width needs other ends here.
  p.Fill(Path().Round(46, 62, 72, 112, 12), Wash::Linear(46, 0, Light(c, .35f), 118, 0, Dark(c, .25f)));
  p.Fill(Path().Ellipse(82, 64, 36, 10), STEEL);
  p.Fill(Path().Ellipse(82, 63, 28, 6), Dark(STEEL, .3f));
  p.Fill(Path().Round(46, 96, 72, 30, 0), Rgb(255, 246, 226));
  p.Fill(Path().Ellipse(82, 111, 12, 9), CRUST);
  Steam(p, 84, 50);
}
void Croquette(Sketch& p, Ink) {  // in its paper, and somebody had a bite
  p.Fill(Path().Ellipse(104, 84, 58, 44, -.6f),
         Wash::Radial(90, 70, 70, Light(CRUST, .35f), Dark(CRUST, .12f)));
  // The remainders scatter the crumbs without any random source, so they lie the same way in every
  // drawing. Crumb 2 has 74 % 72 = 2 and 46 % 54 = 46, which puts it at (72, 102).
  for (int i = 0; i < 14; ++i)
    p.Fill(Path().Ellipse(70 + float(i * 37 % 72), 56 + float(i * 23 % 54), 4, 3), Light(CRUST, .5f));
  // The bite is a pale patch over the crust and not a hole in it; it comes after the crumbs so
  // that none shows on it.
  p.Fill(Path().Ellipse(152, 46, 20, 18), Rgb(255, 236, 190));
  // The paper follows the croquette and hides its lower left part, which makes it stick out of the
  // wrapping.
  p.Fill(Path().Polygon({{38, 84}, {124, 132}, {92, 186}, {30, 160}}),
         Down(WHITE, 84, Rgb(236, 226, 214), 186));
  p.Fill(Path().Polygon({{46, 112}, {110, 146}, {106, 154}, {42, 122}}), Rgb(255, 120, 120));
  Steam(p, 110, 42);
}
void Baton(Sketch& p, Ink) {
  p.Fill(Path().Stroke({{64, 154}, {184, 14}}, 8, 4), WHITE);
  p.Fill(Path().Stroke({{56, 164}, {82, 132}}, 22, 12), WOOD);
  Brushes::Sparkle(p, 182, 16, 16, GOLD);
}
void Cookie(Sketch& p, Ink) {
  p.Fill(Path().Ellipse(92, 104, 56, 54), Wash::Radial(78, 88, 76, Rgb(250, 206, 140), Rgb(222, 152, 84)));
  for (auto [x, y] : {std::pair{70.f, 82.f}, {112.f, 78.f}, {92.f, 112.f}, {122.f, 120.f}, {68.f, 122.f}})
    p.Fill(Path().Ellipse(x, y, 9, 8), Rgb(122, 74, 62));
}
void Bowl(Sketch& p, Ink c) {  // of noodles
  // The sticks come first: their lower ends lie inside the ellipse of the soup, which then covers
  // them, so they seem to stand in it.
  p.Fill(Path().Stroke({{120, 84}, {176, 20}}, 6).Stroke({{132, 88}, {188, 30}}, 6), WOOD);
  p.Fill(Path().Ellipse(100, 96, 84, 26), Rgb(250, 226, 170));
  // The strands shorten from both ends while their bend turns over. Strand 0 runs from x 32 to 164
  // by way of heights 78 and 112, strand 4 from 80 to 132 by way of 106 and 92.
  for (int i = 0; i < 5; ++i)
    p.Fill(Path().Stroke(CurvePoints({32 + 12 * float(i), 94}, {64, 78 + 7 * float(i)},
                                     {110, 112 - 5 * float(i)}, {164 - 8 * float(i), 96}),
                         6),
           Rgb(255, 250, 232));
  p.Fill(Path().Ellipse(74, 92, 20, 9), Rgb(255, 150, 170));
  // The front of the bowl is painted over the soup. Its upper edge sags to y 118 in the middle,
  // while the soup reaches down to 122, so no gap opens between the two.
  p.Fill(Path()
             .Move(14, 96)
             .Bend(100, 140, 186, 96)
             .Curve(184, 150, 150, 184, 100, 184)
             .Curve(50, 184, 16, 150, 14, 96),
         Down(Light(c, .2f), 96, Dark(c, .18f), 184));
  p.Fill(Path().Stroke(CurvePoints({24, 124}, {70, 152}, {130, 152}, {176, 124}), 6), Light(c, .6f));
  Steam(p, 88, 70);
}
void Acorn(Sketch& p, Ink) {  // on a stick, to be shaken
  p.Fill(Path().Stroke({{46, 174}, {104, 104}}, 13), WOOD);
  p.Fill(Path().Ellipse(126, 80, 40, 50, .7f),
         Wash::Radial(112, 70, 62, Rgb(236, 176, 100), Rgb(176, 110, 62)));
  // The cap has to follow the nut, whose upper end it covers.
  p.Fill(Path().Ellipse(148, 54, 30, 46, -.86f), Rgb(130, 92, 72));
  p.Fill(Path().Stroke({{164, 36}, {178, 22}}, 9), Rgb(130, 92, 72));
}
void Bouquet(Sketch& p, Ink c) {
  // The paper comes before the flowers, so that they lie over its upper edge.
  p.Fill(Path().Polygon({{62, 184}, {24, 84}, {168, 60}}), Down(WHITE, 70, Light(c, .55f), 184));
  for (int i = 0; i < 7; ++i) {
    // The flowers stand on an arch, with every second one 14 lower to make two rows: flower 0 is
    // at y 72, flower 2 near 50 and flower 3 near 60. They are 19 apart but 24 in radius, so
    // neighbours overlap.
    const float x = 44 + float(i * 19), y = 72 - 26 * std::sin(float(i) * .52f) + float(i % 2) * 14;
    const Ink petal = i % 3 == 0 ? GOLD : i % 3 == 1 ? c : Light(c, .5f);
    p.Fill(Path().Star(x, y, 24, 6, .72f), petal);
    p.Fill(Path().Ellipse(x, y, 7, 7), Light(GOLD, .5f));
  }
}
void Balloon(Sketch& p, Ink c) {
  // The string goes first, as its upper end at (112, 104) has to vanish beneath the knot. Its
  // lower end is close to the balloon's point in HANDLES.
  p.Fill(Path().Stroke(CurvePoints({70, 150}, {84, 134}, {96, 128}, {112, 104}), 3), WHITE);
  // The knot is a triangle in the same path as the balloon, so one gradient runs over both.
  p.Fill(Path().Ellipse(126, 56, 44, 52, .2f).Polygon({{104, 112}, {120, 112}, {114, 100}}),
         Wash::Radial(112, 38, 76, Light(c, .6f), c));
  p.Fill(Path().Ellipse(108, 36, 9, 14, .5f), Faint(WHITE, .8f));
}
void Umbrella(Sketch& p, Ink c) {  // a large one: three have room below it
  // The pole is drawn before the canopy, which hides its upper part.
  p.Fill(Path().Stroke({{100, 12}, {100, 176}}, 3), STEEL);
  p.Fill(Path().Stroke(CurvePoints({100, 174}, {100, 190}, {88, 190}, {88, 180}), 4), WOOD);
  // The lower edge is six scallops of 32 units each, from 196 back to 4, and their ends all lie at
  // y 70.
  p.Fill(Path()
             .Move(4, 70)
             .Curve(20, 24, 60, 12, 100, 12)
             .Curve(140, 12, 180, 24, 196, 70)
             .Bend(180, 60, 164, 70)
             .Bend(148, 58, 132, 70)
             .Bend(116, 58, 100, 70)
             .Bend(84, 58, 68, 70)
             .Bend(52, 58, 36, 70)
             .Bend(20, 60, 4, 70),
         Down(Light(c, .3f), 12, c, 70));
  // One light panel on each side, mirrored by k. Its lower edge repeats the second scallop from
  // either side, 100 + 32 to 100 + 64 with the same control point at 148, so the canopy's scallops
  // and these numbers must change together.
  for (float k : {-1.f, 1.f}) {
    p.Fill(Path()
               .Move(100, 12)
               .Curve(100 + k * 30, 20, 100 + k * 62, 40, 100 + k * 64, 70)
               .Bend(100 + k * 48, 58, 100 + k * 32, 70)
               .Curve(100 + k * 28, 40, 100 + k * 14, 20, 100, 12),
           Faint(WHITE, .35f));
  }
  p.Fill(Path().Ellipse(100, 10, 3, 5), STEEL);
}
void Telescope(Sketch& p, Ink c) {
  // The three legs start from one point, (96, 104), which the gold disc at the end covers as a
  // pivot.
  for (float x : {50.f, 100.f, 146.f}) p.Fill(Path().Stroke({{96, 104}, {x, 196}}, 7, 5), WOOD);
  // The tube widens from 34 to 44 towards its upper end. The gradient's direction, (28, 34), is
  // all but square to the tube's, (100, -80), so the shading goes round the tube and not along it.
  p.Fill(Path().Stroke({{58, 124}, {158, 44}}, 34, 44),
         Wash::Linear(90, 70, Light(c, .45f), 118, 104, Dark(c, .2f)));
  p.Fill(Path().Stroke({{28, 146}, {62, 120}}, 18), Dark(STEEL, .25f));
  p.Fill(Path().Stroke({{142, 36}, {172, 72}}, 12), GOLD);
  p.Fill(Path().Ellipse(96, 104, 12, 12), GOLD);
}
void Hat(Sketch& p, Ink) {  // upside down, with the first three coins
  p.Fill(Path().Move(40, 96).Curve(46, 170, 60, 176, 100, 176).Curve(140, 176, 154, 170, 160, 96),
         Down(Rgb(120, 90, 140), 96, Rgb(72, 52, 100), 176));
  const Ink brim = Rgb(140, 108, 160);
  p.Fill(Path().Ellipse(100, 96, 88, 22), brim);
  p.Fill(Path().Ellipse(100, 96, 60, 13), Rgb(60, 42, 84));
  // The coins follow the dark opening so that they show in it. A disc of 17 on one of 20 leaves a
  // rim of 3, and the shading is measured from each coin's own y, so all three look alike.
  for (auto [x, y] : {std::pair{99.f, 74.f}, {76.f, 82.f}, {121.f, 84.f}}) {
    p.Fill(Path().Ellipse(x, y, 20, 20), Dark(STEEL, .35f));
    p.Fill(Path().Ellipse(x, y, 17, 17), Down(WHITE, y - 17, Light(STEEL, .3f), y + 17));
    p.Fill(Path().Star(x, y, 10), Dark(STEEL, .1f));
  }
  p.Fill(Path().Move(12, 96).Bend(100, 140, 188, 96).Line(160, 96).Bend(100, 122, 40, 96), brim);
  p.Fill(Path().Move(43, 116).Bend(100, 138, 157, 116).Line(155, 132).Bend(100, 154, 45, 132),
         Rgb(255, 110, 160));
}
void Change(Sketch& p, Ink) {  // three coins of 100
  const Ink ink = Rgb(104, 108, 140);
  for (auto [x, y] : {std::pair{48.f, 84.f}, {152.f, 84.f}, {100.f, 122.f}}) {
    p.Fill(Path().Ellipse(x, y, 46, 46), Dark(STEEL, .3f));
    p.Fill(Path().Ellipse(x, y, 42, 42), Down(WHITE, y - 42, Light(STEEL, .1f), y + 42));
    // The figures stand above the middle of the coin, which keeps them largely clear of the third
    // coin where it overlaps the first two.
    p.Fill(Path().Stroke({{x - 22, y - 18}, {x - 22, y + 4}}, 6), ink);
    // Each zero is an ellipse with a smaller one cut out; Hole wants a bare outline, hence the
    // first shape of a path made just for that.
    for (float zero : {-4.f, 18.f})
      p.Fill(
          Path().Ellipse(x + zero, y - 7, 9.5f, 14).Hole(Path().Ellipse(x + zero, y - 7, 4, 8.5f).shapes[0]),
          ink);
  }
}
void MusicStand(Sketch& p, Ink) {  // made of a mushroom
  // The stem is drawn first, the cap hides its top, and the sheet of music lies over both.
  p.Fill(Path()
             .Move(88, 110)
             .Line(112, 110)
             .Curve(114, 160, 122, 180, 128, 196)
             .Line(72, 196)
             .Curve(78, 180, 86, 160, 88, 110),
         Rgb(255, 246, 226));
  p.Fill(Path().Move(14, 118).Curve(16, 40, 184, 40, 186, 118).Bend(100, 138, 14, 118),
         Down(Rgb(255, 140, 130), 50, Rgb(222, 70, 80), 130));
  for (auto [x, y] : {std::pair{40.f, 96.f}, {164.f, 98.f}, {66.f, 70.f}})
    p.Fill(Path().Ellipse(x, y, 11, 9), WHITE);
  p.Fill(Path().Polygon({{60, 30}, {148, 30}, {156, 106}, {52, 106}}), WHITE);
  // One note sits on each line, with its place taken from a remainder: x is 76, 105, 134 and 101,
  // all within the line's 64 to 144.
  for (int i = 0; i < 4; ++i) {
    const float y = 46 + 14 * float(i);
    p.Fill(Path().Stroke({{64, y}, {144, y}}, 1.6f), LINE);
    p.Fill(Path().Ellipse(76 + float(i * 29 % 62), y, 5, 4), LINE);
  }
}
void Socks(Sketch& p, Ink c) {  // on a line
  p.Fill(Path().Stroke(CurvePoints({0, 30}, {60, 46}, {140, 46}, {200, 30}), 3), WOOD);
  // The socks begin at x 22, 80 and 138. A foot stays within 54 units of its start, so a step of
  // 58 keeps neighbours apart. The odd one in the middle is the lighter.
  for (int i = 0; i < 3; ++i) {
    const float x = 22 + 58 * float(i);
    const Ink ink = i % 2 ? Light(c, .6f) : c;
    p.Fill(Path()
               .Move(x, 42)
               .Line(x + 30, 42)
               .Line(x + 30, 104)
               .Curve(x + 52, 110, x + 54, 134, x + 34, 134)
               .Curve(x + 10, 134, x, 128, x, 104),
           Down(Light(ink, .3f), 42, ink, 134));
    p.Fill(Path().Round(x, 42, 30, 13, 2), WHITE);
    // The peg is centred on the leg (11 + 4 is half of 30) and reaches from above the sock's edge
    // to below it, so it must come last.
    p.Fill(Path().Round(x + 11, 32, 8, 20, 2), GOLD);
  }
}
void FoggedGlass(Sketch& p, Ink) {  // on which a finger has drawn
  // The fog thins to nothing at 96 units from the middle, so the pane shows no hard border.
  p.Fill(Path().Ellipse(100, 100, 96, 92), Wash::Radial(100, 100, 96, Faint(WHITE, .8f), Faint(WHITE, 0)));
  const Ink clear = Rgb(120, 150, 206, .75f);
  // The drawn lines are not cut out of the fog: they are a bluish tint laid over it.
  p.Fill(Path().Stroke(CurvePoints({62, 96}, {64, 152}, {136, 152}, {138, 96}), 9), clear);
  for (float x : {78.f, 122.f}) p.Fill(Path().Stroke({{x, 58}, {x, 78}}, 10), clear);
}
void Headphones(Sketch& p, Ink c) {  // round a head whose middle is that of the drawing
  // The control points lie above the sheet at y -8, but the curve itself only climbs to about 21.
  // Its ends disappear under the cups that follow.
  p.Fill(Path().Stroke(CurvePoints({26, 108}, {20, -8}, {180, -8}, {174, 108}), 11), c);
  for (float k : {-1.f, 1.f}) {
    p.Fill(Path().Round(100 + k * 80 - 14, 86, 28, 52, 13), Down(Light(c, .4f), 86, Dark(c, .2f), 138));
    p.Fill(Path().Heart(100 + k * 80, 112, 8), WHITE);
  }
}
void RadioDesk(Sketch& p, Ink c) {  // before whoever speaks; the microphone hangs from an arm
  // The desk starts at -10 and is 220 wide, so its rounded corners fall outside the sheet and it
  // seems to go on at both sides.
  p.Fill(Path().Round(-10, 120, 220, 90, 4), Down(Light(WOOD, .2f), 120, Dark(WOOD, .2f), 200));
  p.Fill(Path().Round(-10, 114, 220, 12, 4), Light(WOOD, .45f));
  p.Fill(Path().Round(118, 98, 70, 20, 4), Rgb(84, 72, 116));
  // Six sliders, 10 apart, with knobs at different heights: i * 5 % 9 gives 0, 5, 1, 6, 2, 7,
  // which keeps every knob on its slot, between y 102 and 115.
  for (int i = 0; i < 6; ++i) {
    p.Fill(Path().Round(124 + 10 * float(i), 102, 4, 13, 2), Rgb(130, 120, 164));
    p.Fill(Path().Ellipse(126 + 10 * float(i), 104 + float(i * 5 % 9), 4, 3), i % 2 ? GOLD : c);
  }
  p.Fill(Path().Stroke({{24, 116}, {34, 66}, {62, 84}}, 4), STEEL);
  p.Fill(Path().Round(54, 76, 20, 32, 9), Down(Light(STEEL, .6f), 76, Dark(STEEL, .2f), 108));
  p.Fill(Path().Round(54, 90, 20, 4, 1), c);
}
void Blanket(Sketch& p, Ink c) {  // round somebody's shoulders
  p.Fill(Path()
             .Move(60, 10)
             .Curve(26, 20, 10, 60, 0, 200)
             .Line(74, 200)
             .Curve(80, 110, 88, 60, 100, 36)
             .Curve(112, 60, 120, 110, 126, 200)
             .Line(200, 200)
             .Curve(190, 60, 174, 20, 140, 10)
             .Bend(100, 44, 60, 10),
         Down(Light(c, .35f), 10, c, 200));
  // The bars run over the whole square, past the blanket's outline, so they go through Inside and
  // not straight onto the sheet. The clasp comes later and stays free of them.
  p.Inside([&](Sketch& on) {
    for (float x = 6; x < 200; x += 34) on.Fill(Path().Round(x, 0, 9, 200, 0), Faint(WHITE, .3f));
    for (float y = 20; y < 200; y += 34) on.Fill(Path().Round(0, y, 200, 9, 0), Faint(WHITE, .3f));
  });
  p.Fill(Path().Ellipse(100, 34, 11, 11), GOLD);
}
void Lights(Sketch& p, Ink) {  // held up by those who stand before the stage
  constexpr int MANY = 11;     // and the first of them once more, where the next drawing begins
  const Ink dark = Rgb(40, 24, 74), hand = Rgb(116, 74, 118);
  // The drawing can be set side by side with itself. Person 11 stands at x 210, which is person 0
  // at x 10 moved on by the full 200, so what the left edge cuts off appears at the right edge.
  for (int i = 0; i <= MANY; ++i) {
    // Height, lean and colour must all depend on who and not on i, or the repeated person would
    // differ from the first and the seam would show.
    const int who = i % MANY;
    // Steps of 37 and 29 mix the values: y stays within 112 to 133 and the lean within -7 to 7.
    // Person 0 leans by -7, person 1 by 7.
    const float x = 10 + 200 * float(i) / MANY, y = 112 + float(who * 37 % 22),
                lean = float((who * 29 + 15) % 15) - 7;
    const Ink c = CampColor(1 + who * 3 % 7);
    // A wide coloured stroke with a thin, nearly white one inside it makes the stick seem to glow.
    p.Fill(Path().Stroke({{x, y}, {x + lean, y - 26}}, 5.5f), Light(c, .3f));
    p.Fill(Path().Stroke({{x, y - 2}, {x + lean, y - 25}}, 2.2f), Light(c, .8f));
    p.Fill(Path().Stroke({{x, y + 5}, {x + 3, y + 34}}, 5), dark);
    p.Fill(Path().Ellipse(x, y + 3, 3.4f, 4), hand);
    p.Fill(Path().Ellipse(x - 7, y + 32, 9.5f, 11).Round(x - 20, y + 42, 27, 60, 10), dark);
  }
}
void Wall(Sketch& p, Ink c) {  // a low one, before whoever leans on it
  p.Fill(Path().Round(-10, 40, 220, 170, 0), Down(Light(c, .25f), 40, Dark(c, .3f), 200));
  // Odd rows start 12 further left, so the joints do not line up. Bricks of 23 x 11 on a grid of
  // 25 x 13 leave joints of 2. The opacity has four steps, .06 to .30; in row 0 the first brick
  // gets 12 / 12 = 1, hence .14. Adding 14 to x keeps the remainder from going negative, as -14 is
  // the smallest x.
  for (int row = 0; row < 8; ++row)
    for (float x = row % 2 ? -14.f : -2.f; x < 204; x += 25)
      p.Fill(Path().Round(x, 49 + 13 * float(row), 23, 11, 2),
             Faint(WHITE, .06f + .08f * float((row * 5 + int(x + 14) / 12) % 4)));
  p.Fill(Path().Round(-10, 34, 220, 12, 2), Down(Light(c, .75f), 34, Light(c, .3f), 46));
}
void ShootingStar(Sketch& p, Ink) {
  // The tail comes first, so that the star covers its thick end.
  p.Fill(Path().Stroke({{150, 60}, {10, 130}}, 14, 1), Faint(Light(GOLD, .6f), .6f));
  p.Fill(Path().Star(156, 56, 30), Light(GOLD, .55f));
}
// Every painter has this one signature, so those with fixed colours leave the ink unnamed.
struct Look {
  std::string_view name;
  void (*draw)(Sketch& p, Ink ink);
};
// The name is the key that callers use and may differ from the painter's own, as with fog. The
// search goes from the front, so the order is free, but of two equal names only the first would be
// found.
constexpr Look THINGS[] = {{"acorn", Acorn},
                           {"balloon", Balloon},
                           {"baton", Baton},
                           {"blanket", Blanket},
                           {"bouquet", Bouquet},
                           {"bowl", Bowl},
                           {"can", Can},
                           {"change", Change},
                           {"cookie", Cookie},
                           {"croquette", Croquette},
                           {"fog", FoggedGlass},
                           {"hat", Hat},
                           {"headphones", Headphones},
                           {"lights", Lights},
                           {"music_stand", MusicStand},
                           {"radio_desk", RadioDesk},
                           {"shooting_star", ShootingStar},
                           {"socks", Socks},
                           {"telescope", Telescope},
                           {"umbrella", Umbrella},
                           {"wall", Wall}};
// This table is separate from THINGS: it also has names that THINGS lacks, such as pen, and lacks
// some that THINGS has, such as hat.
constexpr std::pair<std::string_view, Vector2> HANDLES[] = {
    {"acorn", {70, 146}}, {"balloon", {70, 146}},   {"baton", {70, 146}},      {"bouquet", {64, 160}},
    {"can", {82, 146}},   {"croquette", {70, 146}}, {"microphone", {70, 146}}, {"paper_fan", {100, 168}},
    {"pen", {90, 118}},   {"penlight", {70, 146}},  {"round_fan", {100, 190}}};
}  // namespace

// Anything from the first # on is ignored, so "baton#2" gives the point of "baton", (70, 146).
// Without a # find returns npos and substr keeps the whole name. A thing with no entry gives an
// empty optional, which the caller has to check before using the point.
std::optional<Vector2> HandleOf(std::string_view thing) {
  thing = thing.substr(0, thing.find('#'));
  for (auto& [look, at] : HANDLES)
    if (look == thing) return at;
  return {};
}
// The name is compared whole here: unlike HandleOf this cuts nothing off at a #, so a name with
// such an ending matches no entry and goes to DrawItem as it is.
void DrawThing(Sketch& on, std::string_view look, Ink ink) {
  const Look* found = std::ranges::find(THINGS, look, &Look::name);
  found == std::end(THINGS) ? DrawItem(on, look, ink) : found->draw(on, ink);
}
