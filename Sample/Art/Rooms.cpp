// Places indoors.
#include "Sample/Art/IdolLook.h"
#include "Sample/Art/Places.h"
#include "Sample/Art/Shapes.h"

using namespace Engine;
using namespace Brushes;

namespace {
// Paints indoor scenes in measures of 1920 by 1080, mostly from back to front: a Cover for the
// wall, then windows with what lies behind them, furniture, floor and lights. Later fills hide
// what they overlap, and many joins count on that, so the order of the fills matters. Desk and
// Sofa take their middle and the floor line they stand on, and Room places them. Studio and
// RainyStudio share PracticeRoom, and Hall ends with Audience. The Chance is drawn from in turn,
// so an extra draw changes what comes after it.
void Desk(Sketch& p, float x, float floor) {  // with a sheet of paper, a cup and a lamp
  const Ink wood = Rgb(206, 142, 104), brass = Rgb(240, 186, 96), cup = Rgb(255, 130, 160);
  const float top = floor - 170;
  p.Fill(Path().Ellipse(x, floor, 300, 18), Faint(Rgb(110, 60, 60), .2f));
  for (float side : {-1.f, 1.f}) {
    const float left = x + side * 196 - 64;
    p.Fill(Path().Round(left, top, 128, 168, 8), Down(wood, top, Dark(wood, .14f), floor));
    for (int i = 0; i < 2; ++i) {
      const float y = top + 34 + 64 * float(i);
      p.Fill(Path().Round(left + 12, y, 104, 54, 6), Light(wood, .16f));
      p.Fill(Path().Ellipse(left + 64, y + 27, 8, 8), brass);
    }
  }
  // Comes after the pedestals to cover their upper edges. It ends at top + 20, clear of the
  // drawers, which begin at top + 34.
  p.Fill(Path().Round(x - 290, top - 6, 580, 26, 10), Light(wood, .3f));
  p.Fill(Path().Polygon({{x - 70, top - 16}, {x + 56, top - 16}, {x + 84, top - 2}, {x - 96, top - 2}}),
         WHITE);
  p.Fill(Path().Round(x + 130, top - 44, 36, 40, 8), cup);
  p.Fill(
      Path().Stroke(
          CurvePoints({x + 164, top - 36}, {x + 186, top - 36}, {x + 186, top - 14}, {x + 164, top - 14}), 7),
      cup);
  // Foot and stem share the middle x - 188. The shade is painted after the glow and covers the
  // upper 10 of the stem.
  p.Fill(Path().Round(x - 226, top - 14, 76, 10, 5).Round(x - 192, top - 90, 8, 80, 4), brass);
  Glow(p, {x - 188, top - 70}, 120, Rgb(255, 236, 170, .5f));
  p.Fill(
      Path().Polygon({{x - 212, top - 134}, {x - 164, top - 134}, {x - 136, top - 80}, {x - 240, top - 80}}),
      Rgb(255, 226, 140));
}
// Builds from back to front: feet, back, cushions, base, seats, arms. This order makes the joins:
// the seats cover the lower edges of the cushions and the upper one of the base, and the arms
// cover the outer ends of the seats.
void Sofa(Sketch& p, float x, float floor) {  // x is its middle
  const Ink cloth = Rgb(146, 190, 232);
  p.Fill(Path().Ellipse(x, floor, 230, 16), Faint(Rgb(110, 60, 60), .2f));
  for (float side : {-1.f, 1.f})
    p.Fill(Path().Round(x + side * 170 - 12, floor - 30, 24, 30, 5), Rgb(150, 98, 80));
  p.Fill(Path().Round(x - 190, floor - 220, 380, 190, 44), Dark(cloth, .08f));
  for (float side : {-1.f, 1.f})
    p.Fill(Path().Round(x + side * 80 - 76, floor - 204, 152, 120, 28),
           Down(Light(cloth, .3f), floor - 204, cloth, floor - 84));
  p.Fill(Path().Round(x - 190, floor - 70, 380, 52, 16), Dark(cloth, .1f));
  for (float side : {-1.f, 1.f})
    p.Fill(Path().Round(x + side * 80 - 79, floor - 108, 158, 54, 20), Light(cloth, .4f));
  for (float side : {-1.f, 1.f})
    p.Fill(Path().Round(x + side * 190 - 32, floor - 154, 64, 138, 30),
           Down(Light(cloth, .34f), floor - 154, cloth, floor - 16));
  p.Fill(Path().Heart(x - 96, floor - 138, 40), Rgb(255, 150, 180));
}
}  // namespace

namespace Places {
// Both practice rooms have the same windows and floor; isRaining picks the colours and adds the
// streaks. These take draws of their own, so even with an equal Chance the windows after the first
// differ in clouds and houses between the two rooms.
static void PracticeRoom(Sketch& p, Chance& r, bool isRaining) {
  const Ink sky = isRaining ? Rgb(92, 108, 158) : Rgb(112, 188, 255),
            horizon = isRaining ? Rgb(186, 200, 226) : Rgb(236, 248, 255),
            cloud = isRaining ? Rgb(150, 162, 200, .9f) : Faint(WHITE, .85f);
  p.Cover(Down(Rgb(214, 226, 255), 0, Rgb(255, 226, 240), 760));
  for (int i = 0; i < 4; ++i) {
    float x = 120 + float(i) * 440;
    p.Fill(Path().Round(x - 8, 64, 396, 616, 22), Faint(Rgb(120, 110, 170), .16f));
    p.Fill(Path().Round(x, 70, 380, 600, 18), WHITE);
    p.Fill(Path().Round(x + 14, 84, 352, 572, 10), Down(sky, 84, horizon, 656));
    for (int k = 0; k < 2; ++k)
      Cloud(p, x + 110 + r.Real(0, 150), 170 + float(k) * 170 + r.Real(0, 50), r.Real(.55f, .9f), cloud);
    for (int k = 0; k < 9; ++k) {
      float w = r.Real(26, 56), h = r.Real(50, 190);
      // The pane ends at x + 366. For the last house, k = 8, that leaves 366 - 18 - 304 = 44, so a
      // drawn width of 56 is cut to 44; the houses before it have at least 82.
      p.Fill(Path().Round(x + 18 + float(k) * 38, 656 - h, std::min(w, 366 - 18 - float(k) * 38), h, 3),
             Faint(Rgb(142, 172, 226), .5f));
    }
    // A streak leans left by a fifth of its length, at most 18. It starts at x + 40 or further
    // right and at 560 or higher, so it stays within the pane, which begins at x + 14 and ends at
    // 656.
    for (int k = 0; isRaining && k < 46; ++k) {
      const float left = x + r.Real(40, 350), top = r.Real(90, 560), length = r.Real(30, 90);
      p.Fill(Path().Stroke({{left, top}, {left - length / 5, top + length}}, 4, 2), Faint(WHITE, .75f));
    }
    p.Fill(Path().Round(x + 186, 84, 8, 572, .1f).Round(x + 14, 350, 352, 8, .1f), WHITE);
    // One shape, mirrored by k: -1 is the left curtain, 1 the right. On the left c is x - 6, and
    // the cloth reaches x + 64 at the top, narrows to x + 8 at 470 and widens to x + 24 at the
    // hem.
    for (float k : {-1.f, 1.f}) {  // curtains
      float c = k < 0 ? x - 6 : x + 386;
      p.Fill(Path()
                 .Move(c, 56)
                 .Line(c - k * 70, 56)
                 .Curve(c - k * 54, 260, c - k * 20, 380, c - k * 14, 470)
                 .Curve(c - k * 30, 560, c - k * 34, 640, c - k * 30, 700)
                 .Line(c + k * 6, 700),
             Wash::Linear(c - k * 70, 0, Rgb(255, 214, 232), c, 0, Rgb(255, 170, 206)));
    }
    // As long as the distance from window to window, so the four rails meet in one line. It comes
    // after the curtains to cover their upper edge.
    p.Fill(Path().Round(x - 30, 44, 440, 16, 8), Rgb(236, 198, 160));
  }
  p.Fill(Path().Polygon({{0, 760}, {1920, 760}, {1920, 1080}, {0, 1080}}),
         Down(Rgb(250, 218, 196), 760, Rgb(232, 180, 168), 1080));
  for (int i = -8; i < 18; ++i) {
    float k = float(i - 5);
    // The lines are 130 apart at the wall and 260 at the near edge, so they aim at one point,
    // (960, 440). With k from -13 to 12 they run well past both sides.
    p.Fill(Path().Polygon(
               {{960 + k * 130, 760}, {963 + k * 130, 760}, {964 + k * 260, 1080}, {958 + k * 260, 1080}}),
           Faint(Rgb(196, 130, 130), .35f));
  }
  p.Fill(Path().Polygon({{0, 736}, {1920, 736}, {1920, 764}, {0, 764}}), Rgb(255, 250, 252));
  for (int i = 0; i < 4; ++i) {
    float x = 120 + float(i) * 440;
    p.Fill(Path().Polygon({{x, 764}, {x + 380, 764}, {x + 300, 1080}, {x - 200, 1080}}), Faint(WHITE, .22f));
  }
  Bokeh(p, r, 26, 1920, 1080, {WHITE, Rgb(255, 200, 226)}, 8, 46, .16f);
}

void Studio(Sketch& p, Chance& r) { PracticeRoom(p, r, false); }
void RainyStudio(Sketch& p, Chance& r) { PracticeRoom(p, r, true); }

// Goes over what is already painted, so Hall calls it last. The nearer rows are lower and come
// later, so their dark shapes cover the lights of those behind.
void Audience(Sketch& p, Chance& r) {
  for (int row = 0; row < 3; ++row)
    for (int i = 0; i < 54; ++i) {
      float x = float(i) * 37 + r.Real(-10, 16), y = 930 + float(row) * 60 + r.Real(0, 24),
            t = r.Real(-.35f, .35f);
      Ink c = CampColor(1 + r.Of(7));
      // The lean from upright is t: at .35 the tip of the stick lies 22 to the right and 60 up.
      Vector2 a{x, y}, b{x + 64 * std::sin(t), y - 64 * std::cos(t)};
      // Three strokes of falling width lie on each other, so the glow is strongest next to the
      // stick.
      for (float halo : {40.f, 28.f, 18.f})
        p.Fill(Path().Stroke({a, b}, halo), Faint(Light(c, .15f), .14f), true);
      p.Fill(Path().Stroke({a, b}, 9), Light(c, .6f));
      p.Fill(Path().Ellipse(x - 4, y + 40, 30, 34), Rgb(22, 12, 48));
    }
}

void Hall(Sketch& p, Chance& r) {
  p.Cover(Down(Rgb(24, 14, 62), 0, Rgb(118, 36, 132), 1080));
  for (int i = 0; i < 10; ++i) {
    float x = 100 + float(i) * 190, d = r.Real(-350, 350);
    Ink c = CampColor(1 + r.Of(7));
    p.Fill(Path().Move(x - 8, -20).Line(x + 8, -20).Line(x + d + 130, 820).Line(x + d - 130, 820),
           Down(Faint(Light(c, .3f), .42f), 0, Faint(c, 0), 820), true);
  }
  p.Fill(Path().Round(500, 110, 920, 450, 22),
         Wash::Linear(500, 110, Rgb(150, 90, 230), 1420, 560, Rgb(255, 120, 180)));
  p.Fill(Path().Round(520, 130, 880, 410, 12),
         Wash::Linear(520, 120, Rgb(78, 40, 150), 1400, 540, Rgb(228, 70, 150)));
  for (int i = 0; i < 26; ++i) {
    // Between 40 and 340, so a bar, which stands on 520, ends at 180 or lower, within the screen
    // that begins at 130.
    float h = 40 + 300 * std::fabs(std::sin(float(i) * .9f + r.Real()));
    p.Fill(Path().Round(540 + float(i) * 33, 520 - h, 20, h, 8), Faint(WHITE, .16f));
  }
  p.Fill(Path().Star(960, 330, 130, 5, .52f), Faint(Rgb(255, 240, 200), .75f));
  for (float x : {340.f, 1440.f}) {
    p.Fill(Path().Round(x, 60, 140, 560, 26), Down(Rgb(96, 60, 180), 60, Rgb(40, 24, 90), 620));
    for (int i = 0; i < 7; ++i)
      p.Fill(Path().Star(x + 70, 120 + float(i) * 74, 24, 5, .52f), Faint(Rgb(255, 220, 150), .8f));
  }
  p.Fill(Path().Ellipse(960, 800, 1250, 250), Down(Rgb(255, 196, 230), 560, Rgb(126, 60, 170), 900));
  // Lies 20 lower than the oval before it, which stays visible as a bright rim along the edge of
  // the stage.
  p.Fill(Path().Ellipse(960, 820, 1250, 250), Down(Rgb(98, 54, 160), 600, Rgb(36, 18, 70), 1080));
  for (int i = 0; i < 5; ++i) {
    float x = 360 + float(i) * 300;
    p.Fill(Path().Ellipse(x, 760, 150, 30),
           Wash::Radial(x, 760, 150, Faint(Rgb(255, 240, 255), .5f), Faint(Rgb(255, 200, 255), 0)), true);
  }
  Bokeh(p, r, 40, 1920, 700, {WHITE, Rgb(255, 180, 220), Rgb(160, 200, 255)}, 3, 12, .35f);
  Audience(p, r);
}

void Room(Sketch& p, Chance& r) {
  p.Cover(Down(Rgb(255, 232, 214), 0, Rgb(255, 214, 208), 760));
  for (int i = 0; i < 24; ++i)
    p.Fill(
        Path().Polygon(
            {{float(i) * 84, 0}, {float(i) * 84 + 42, 0}, {float(i) * 84 + 42, 760}, {float(i) * 84, 760}}),
        Faint(Rgb(255, 190, 200), .2f));
  p.Fill(Path().Round(700, 90, 520, 470, 30), WHITE);
  p.Fill(Path().Round(722, 112, 476, 426, 18), Down(Rgb(255, 166, 140), 112, Rgb(255, 226, 180), 538));
  p.Fill(Path().Ellipse(960, 430, 70, 70), Rgb(255, 246, 214));
  Cloud(p, 840, 260, .9f, Faint(WHITE, .6f));
  p.Fill(Path().Round(954, 112, 12, 426, 1).Round(722, 318, 476, 12, 1), WHITE);
  p.Fill(Path().Polygon({{0, 770}, {1920, 770}, {1920, 1080}, {0, 1080}}),
         Down(Rgb(226, 170, 130), 770, Rgb(196, 132, 104), 1080));
  p.Fill(Path().Ellipse(960, 944, 560, 80), Rgb(255, 236, 240));
  p.Fill(Path().Ellipse(960, 944, 500, 66), Rgb(255, 190, 210));
  p.Fill(Path().Round(90, 400, 330, 400, 14), Rgb(190, 126, 96));
  for (int i = 0; i < 3; ++i) {
    p.Fill(Path().Round(108, 420 + float(i) * 122, 294, 104, 6), Rgb(150, 94, 76));
    for (int k = 0; k < 8; ++k) {
      // The books stand on 522 in a shelf that begins at 420, so 92 at most leaves room above
      // them. The eighth ends at 384, before the shelf's side at 402.
      float h = r.Real(60, 92);
      p.Fill(Path().Round(118 + float(k) * 34, 522 + float(i) * 122 - h, 28, h, 3),
             Light(CampColor(1 + r.Of(7)), .25f));
    }
  }
  Desk(p, 960, 826);
  Sofa(p, 1650, 816);
  std::vector<Vector2> cord;  // a chain of lights
  for (float x = 0; x <= 1920; x += 16) cord.push_back({x, 48 + 24 * std::sin(x / 115)});
  p.Fill(Path().Stroke(cord, 4), Rgb(196, 140, 130));
  // The cord has 121 points, 16 apart. Taking every sixth from the third on gives 20 bulbs, 96
  // apart, each 12 below the cord.
  for (size_t i = 2; i < cord.size(); i += 6)
    p.Fill(Path().Ellipse(cord[i].x, cord[i].y + 12, 9, 12), Rgb(255, 226, 120));
  Bokeh(p, r, 20, 1920, 800, {Rgb(255, 230, 180)}, 10, 60, .2f);
}

void Booth(Sketch& p, Chance& r) {
  p.Cover(Down(Rgb(122, 92, 150), 0, Rgb(92, 66, 124), 1080));
  for (int row = 0; row < 6; ++row)  // walls that swallow the noise
    for (int i = 0; i < 11; ++i) {
      const float x = float(i) * 180 - 30, y = float(row) * 180;
      const Ink foam = (row + i) % 2 ? Rgb(140, 106, 168) : Rgb(112, 84, 142);
      // Four ribs of 40, 45 apart, upright in the odd fields and lying in the even ones. The
      // gradient runs across each rib, which makes it look round.
      for (int k = 0; k < 4; ++k)
        (row + i) % 2
            ? p.Fill(Path().Round(x + 45 * float(k), y, 40, 176, 8),
                     Wash::Linear(x + 45 * float(k), 0, Light(foam, .12f), x + 45 * float(k) + 40, 0,
                                  Dark(foam, .16f)))
            : p.Fill(Path().Round(x, y + 45 * float(k), 176, 40, 8),
                     Down(Light(foam, .12f), y + 45 * float(k), Dark(foam, .16f), y + 45 * float(k) + 40));
    }
  p.Fill(Path().Round(290, 130, 1340, 560, 34), Rgb(250, 232, 214));
  p.Fill(Path().Round(318, 158, 1284, 504, 18), Down(Rgb(26, 24, 88), 158, Rgb(150, 90, 176), 662));
  for (int i = 0; i < 60; ++i)
    Sparkle(p, r.Real(330, 1590), r.Real(170, 420), r.Real(2, 9), Faint(WHITE, .8f));
  for (float x = 330; x < 1560; x += 74) {
    const float h = r.Real(70, 250);
    p.Fill(Path().Round(x, 662 - h, 68, h, 3), Rgb(64, 46, 122));
    // The windows start 18 below the roof and stop before 640. Being 15 high, the lowest ends
    // above 655 and so above the foot of the house at 662.
    for (float y = 680 - h; y < 640; y += 28)
      for (float k : {12.f, 38.f})
        if (r.Of(3)) p.Fill(Path().Round(x + k, y, 14, 15, 2), Faint(Rgb(255, 222, 140), r.Real(.4f, 1)));
  }
  p.Fill(Path().Polygon({{420, 158}, {600, 158}, {400, 662}, {318, 662}, {318, 420}}), Faint(WHITE, .08f));
  p.Fill(Path().Round(770, 24, 380, 84, 20), Rgb(70, 46, 96));
  Glow(p, {960, 66}, 330, Rgb(255, 80, 110, .5f));
  p.Fill(Path().Round(784, 36, 352, 60, 14), Down(Rgb(255, 130, 140), 36, Rgb(240, 50, 90), 96));
  for (int i = 0; i < 5; ++i) p.Fill(Path().Star(820 + 70 * float(i), 66, 20), Rgb(255, 244, 226));
  Glow(p, {180, 260}, 460, Rgb(255, 214, 150, .5f));
  p.Fill(Path().Round(172, 0, 8, 200, 1), Rgb(70, 46, 96));
  p.Fill(Path().Polygon({{130, 196}, {222, 196}, {258, 268}, {94, 268}}), Rgb(255, 190, 120));
  p.Fill(Path().Ellipse(176, 270, 40, 16), Rgb(255, 248, 214));
}

void Shop(Sketch& p, Chance& r) {
  p.Cover(Down(Rgb(255, 236, 220), 0, Rgb(255, 206, 214), 800));
  for (int i = 0; i < 24; ++i) p.Fill(Path().Round(float(i) * 84, 0, 42, 800, 0), Faint(WHITE, .35f));
  for (int unit = 0; unit < 3; ++unit) {  // shelves full of presents
    const float x = 80 + 620 * float(unit);
    p.Fill(Path().Round(x, 150, 520, 660, 22), Rgb(222, 164, 130));
    for (int shelf = 0; shelf < 3; ++shelf) {
      const float floor = 350 + 210 * float(shelf);
      p.Fill(Path().Round(x + 20, floor - 180, 480, 186, 8),
             Down(Rgb(176, 116, 104), floor - 180, Rgb(206, 146, 120), floor));
      // The step stands at the end of the body, as it depends on the drawn width. The last present
      // starts before x + 400 and is at most 104 wide, so it ends before x + 504, within the 520
      // of the unit.
      for (float k = x + 34; k < x + 400;) {
        const float w = r.Real(58, 104), h = r.Real(60, 140);
        const Ink c = Light(CampColor(1 + r.Of(7)), .25f), bow = Light(CampColor(1 + r.Of(7)), .6f);
        p.Fill(Path().Round(k, floor - h, w, h, 7), Down(Light(c, .3f), floor - h, c, floor));
        p.Fill(Path().Round(k + w / 2 - 6, floor - h, 12, h, 0), bow);
        for (float side : {-1.f, 1.f})
          p.Fill(Path().Ellipse(k + w / 2 + side * 14, floor - h - 6, 15, 9, side * .5f), bow);
        k += w + 10;
      }
      p.Fill(Path().Round(x + 8, floor, 504, 18, 6), Rgb(244, 196, 160));
    }
  }
  for (int i = 0; i < 16; ++i)
    p.Fill(Path().Round(float(i) * 120, 0, 120, 84, 0).Ellipse(float(i) * 120 + 60, 84, 60, 34),
           i % 2 ? WHITE : Rgb(255, 130, 170));
  p.Fill(Path().Round(0, 810, 1920, 270, 0), Down(Rgb(250, 214, 196), 810, Rgb(226, 160, 156), 1080));
  for (int row = 0; row < 3; ++row)
    for (int i = row % 2; i < 17; i += 2)
      p.Fill(Path().Round(float(i) * 120, 812 + 90 * float(row), 120, 90, 0), Faint(WHITE, .22f));
  for (float x : {390.f, 1010.f, 1630.f}) Glow(p, {x, 130}, 300, Rgb(255, 240, 190, .55f));
}

void Foyer(Sketch& p, Chance& r) {  // where the best are honoured
  p.Cover(Down(Rgb(94, 58, 142), 0, Rgb(226, 140, 176), 800));
  // The box and the oval on its upper edge are one path, so a single gradient runs through the
  // arch, whose top lies at 450 - 360 = 90.
  p.Fill(Path().Round(560, 450, 800, 390, 0).Ellipse(960, 450, 400, 360),
         Down(Rgb(255, 222, 170), 90, Rgb(255, 166, 176), 800));
  Rays(p, {960, 420}, 16, 900, Faint(WHITE, .14f));
  p.Fill(Path().Star(960, 400, 190), Down(Rgb(255, 250, 220), 210, Rgb(255, 206, 100), 590));
  p.Fill(Path().Star(960, 400, 110), Faint(WHITE, .6f));
  const Ink marble = Rgb(250, 238, 246), gold = Rgb(255, 208, 110);
  for (float x : {60.f, 360.f, 1410.f, 1710.f}) {
    p.Fill(Path().Round(x, 60, 150, 780, 4),
           Wash::Linear(x, 0, marble, x + 150, 0, Mix(marble, Rgb(150, 110, 190), .5f)));
    for (float k = 22; k < 140; k += 28)
      p.Fill(Path().Round(x + k, 110, 8, 660, 4), Faint(Rgb(140, 100, 180), .22f));
    for (float y : {50.f, 780.f})
      p.Fill(Path().Round(x - 20, y, 190, 56, 12), Down(Light(gold, .4f), y, gold, y + 56));
  }
  for (float x : {212.f, 1562.f}) {  // curtains between them
    // Spans the gap between two columns with 2 to spare on each side: for x = 212 it goes from 208
    // to 362, while the columns end at 210 and begin again at 360.
    p.Fill(Path().Move(x - 4, 60).Line(x + 150, 60).Curve(x + 120, 400, x + 60, 520, x - 4, 560),
           Down(Rgb(236, 84, 140), 60, Rgb(160, 40, 110), 560));
    p.Fill(Path().Ellipse(x + 4, 556, 20, 14), gold);
  }
  p.Fill(Path().Round(0, 838, 1920, 250, 0), Down(Rgb(214, 160, 200), 838, Rgb(120, 76, 150), 1080));
  p.Fill(Path().Polygon({{700, 838}, {1220, 838}, {1560, 1080}, {360, 1080}}),
         Down(Rgb(255, 110, 140), 838, Rgb(206, 46, 100), 1080));
  // Mirrors a gold edge that lies just within the carpet and widens with it, from 16 at the far
  // end to 40 at the near one.
  for (float side : {-1.f, 1.f})
    p.Fill(Path().Polygon({{960 + side * 260, 838},
                           {960 + side * 244, 838},
                           {960 + side * 560, 1080},
                           {960 + side * 600, 1080}}),
           gold);
  Bokeh(p, r, 40, 1920, 1080, {Rgb(255, 236, 180), WHITE}, 6, 40, .22f);
}

void Train(Sketch& p, Chance& r) {  // along the coast
  p.Cover(Down(Rgb(255, 246, 232), 0, Rgb(240, 222, 224), 1080));
  for (int i = 0; i < 3; ++i) {
    const float x = 70 + 610 * float(i);
    p.Fill(Path().Round(x - 22, 128, 604, 564, 64), Rgb(196, 204, 226));
    p.Fill(Path().Round(x, 150, 560, 520, 46), Down(Rgb(110, 190, 255), 150, Rgb(230, 246, 255), 440));
    // The first box has the round corners of the pane. The square one over its upper 100 fills the
    // upper two, so the horizon at 430 is straight while the lower corners still follow the pane.
    p.Fill(Path().Round(x, 430, 560, 240, 46).Round(x, 430, 560, 100, 0),
           Down(Rgb(60, 160, 230), 430, Rgb(130, 226, 236), 670));
    p.Fill(Path().Move(x, 470).Bend(x + 130, 360 + r.Real(-30, 30), x + 330, 440).Line(x, 440),
           Rgb(120, 196, 140));
    Cloud(p, x + r.Real(170, 400), r.Real(230, 320), .9f, Faint(WHITE, .95f));
    for (int k = 0; k < 16; ++k) {
      // Starts at x + 420 at most and runs 110 at most, so a glint ends before the pane does at x
      // + 560.
      const float at = x + r.Real(20, 420), y = r.Real(450, 640);
      p.Fill(Path().Stroke({{at, y}, {at + r.Real(30, 110), y}}, 5), Faint(WHITE, .6f));
    }
    p.Fill(Path().Polygon({{x + 90, 150}, {x + 210, 150}, {x + 60, 670}, {x, 670}, {x, 460}}),
           Faint(WHITE, .2f));
    p.Fill(Path().Round(x, 150, 560, 30, 10), Rgb(255, 190, 130));
  }
  p.Fill(Path().Round(0, 70, 1920, 16, 6), Rgb(176, 182, 208));
  for (float x = 110; x < 1920; x += 190) {  // to hold on to
    p.Fill(Path().Round(x - 5, 80, 10, 74, 3), Rgb(255, 250, 240));
    // The ring begins at 146 and so overlaps the strap, which ends at 154. The inner oval is cut
    // out, so the wall shows through.
    p.Fill(Path().Ellipse(x, 178, 32, 32).Hole(Path().Ellipse(x, 178, 20, 20).shapes[0]), Rgb(255, 130, 150));
  }
  p.Fill(Path().Round(0, 730, 1920, 210, 40), Down(Rgb(92, 186, 180), 730, Rgb(48, 136, 144), 940));
  for (float x = 0; x < 1920; x += 240) p.Fill(Path().Round(x + 232, 740, 8, 190, 3), Faint(WHITE, .3f));
  p.Fill(Path().Round(0, 920, 1920, 170, 0), Down(Rgb(214, 190, 186), 920, Rgb(170, 146, 160), 1080));
}
}  // namespace Places
