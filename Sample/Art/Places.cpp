#include "Sample/Art/Places.h"

#include "Sample/Art/IdolLook.h"
#include "Sample/Art/Shapes.h"

using namespace Engine;
using namespace Brushes;

namespace Places {
namespace {
constexpr float WIDTH = 1920, HEIGHT = 1080;

Path Quad(Vector2 a, Vector2 b, Vector2 c, Vector2 d) { return Path().Polygon({a, b, c, d}); }

// Looks down the middle of the street. Both sides are drawn alike, `side` is -1 or 1.
constexpr float EYE = 540, HALF_STREET = 760, GROUND = -430;
Vector2 Seen(float side, float height, float depth, float inward = 0) {
  return {WIDTH / 2 + side * (HALF_STREET - inward) / depth, EYE - (GROUND + height) / depth};
}
void Shop(Sketch& p, Chance& r, float side, float near, float far, bool isOpen) {
  auto wall = [&](float low, float high, float from, float to, float inward = 0) {  // parts of its front
    const float a = std::lerp(near, far, from), b = std::lerp(near, far, to);
    return Quad(Seen(side, low, a, inward), Seen(side, low, b, inward), Seen(side, high, b, inward),
                Seen(side, high, a, inward));
  };
  const Ink house = Light(CampColor(1 + r.Of(7)), isOpen ? .68f : .6f), shade = Rgb(120, 116, 160);
  auto lit = [&](Ink c) { return isOpen ? c : Mix(c, shade, .38f); };
  p.Fill(wall(0, 1000, 0, 1), lit(house));
  for (float x : {.14f, .58f}) {
    p.Fill(wall(640, 880, x, x + .28f), lit(WHITE));
    p.Fill(wall(660, 860, x + .03f, x + .25f), isOpen ? Rgb(255, 232, 170) : Rgb(128, 140, 186));
  }
  if (isOpen) {
    p.Fill(wall(0, 400, .1f, .9f), Down(Rgb(255, 244, 200), EYE - 100, Rgb(255, 196, 120), EYE + 300));
    for (int shelf = 0; shelf < 3; ++shelf)
      for (int thing = 0; thing < 5; ++thing) {
        const float x = .14f + .15f * float(thing), y = 60 + 100 * float(shelf);
        p.Fill(wall(y, y + r.Real(40, 76), x, x + .11f), CampColor(1 + r.Of(7)));
      }
  } else {
    p.Fill(wall(0, 400, .1f, .9f), Rgb(168, 172, 200));
    for (float y = 24; y < 400; y += 32) p.Fill(wall(y, y + 7, .1f, .9f), Rgb(132, 136, 172));
    p.Fill(wall(170, 270, .42f, .6f), Rgb(236, 236, 246));  // a note on the shutter
  }
  constexpr int STRIPES = 8;
  const Ink cloth = CampColor(1 + r.Of(7));
  for (int i = 0; i < STRIPES; ++i) {
    const float a = std::lerp(near, far, float(i) / STRIPES),
                b = std::lerp(near, far, float(i + 1) / STRIPES);
    p.Fill(Quad(Seen(side, 560, a), Seen(side, 560, b), Seen(side, 420, b, 130), Seen(side, 420, a, 130)),
           lit(i % 2 ? WHITE : cloth));
  }
}
void Lantern(Sketch& p, Vector2 at, float size, bool isLit) {
  const Ink paper = isLit ? Rgb(255, 110, 90) : Rgb(176, 120, 146);
  if (isLit) Glow(p, at, 3 * size, Rgb(255, 220, 130, .5f));
  p.Fill(Path().Ellipse(at.x, at.y, size, 1.2f * size),
         Wash::Radial(at.x, at.y, 1.3f * size, isLit ? Rgb(255, 240, 170) : Light(paper, .2f), paper));
  for (float end : {-1.f, 1.f})
    p.Fill(Path().Round(at.x - size / 2, at.y + end * 1.2f * size - size / 8, size, size / 4, 2),
           Rgb(90, 60, 90));
}

void Street(Sketch& p, Chance& r, bool isOpen) {  // of small shops; closed, it sleeps
  p.Cover(isOpen ? Down(Rgb(120, 120, 220), 0, Rgb(255, 190, 150), 600)
                 : Down(Rgb(168, 184, 222), 0, Rgb(230, 226, 238), 600));
  for (int i = 0; i < 5; ++i)
    Cloud(p, r.Real(600, 1320), r.Real(60, 330), r.Real(.5f, 1), Faint(WHITE, isOpen ? .4f : .7f));
  p.Fill(Path().Round(0, EYE, WIDTH, HEIGHT - EYE, 0),
         isOpen ? Down(Rgb(255, 214, 180), EYE, Rgb(206, 150, 160), HEIGHT)
                : Down(Rgb(206, 206, 224), EYE, Rgb(150, 152, 186), HEIGHT));
  const Ink joint = Faint(Rgb(110, 80, 130), .22f);
  for (int i = -5; i <= 5; ++i)
    p.Fill(Path().Polygon({Seen(float(i) * .2f, 0, 12), Seen(float(i) * .2f - .004f, 0, .7f),
                           Seen(float(i) * .2f + .004f, 0, .7f)}),
           joint);
  for (float depth = .8f; depth < 9; depth *= 1.22f)
    p.Fill(
        Quad(Seen(-1, 0, depth), Seen(1, 0, depth), Seen(1, 0, depth * 1.012f), Seen(-1, 0, depth * 1.012f)),
        joint);
  constexpr float CORNERS[] = {9, 6, 4.1f, 2.9f, 2.05f, 1.45f, 1, .62f};
  for (size_t i = 0; i + 1 < std::size(CORNERS); ++i) {
    for (float side : {-1.f, 1.f}) Shop(p, r, side, CORNERS[i + 1], CORNERS[i], isOpen);
    const float depth = CORNERS[i + 1];
    if (depth < 1) continue;
    const Vector2 left = Seen(-1, 900, depth), right = Seen(1, 900, depth);
    const Vector2 sag{0, 130 / depth};
    const auto rope =
        CurvePoints(left, left + (right - left) * .3f + sag, left + (right - left) * .7f + sag, right);
    p.Fill(Path().Stroke(rope, 5 / depth), Rgb(96, 70, 110));
    for (int k = 1; k < 8; ++k)
      Lantern(p, rope[rope.size() * size_t(k) / 8] + Vector2{0, 46 / depth}, 34 / depth, isOpen);
  }
  if (isOpen) Bokeh(p, r, 34, WIDTH, HEIGHT, {Rgb(255, 226, 150), Rgb(255, 170, 190)}, 6, 34, .25f);
}

void Meadow(Sketch& p, Chance& r) {  // hills under a blue sky, a way through them
  p.Cover(Down(Rgb(96, 184, 255), 0, Rgb(226, 246, 255), 640));
  p.Fill(Path().Ellipse(1560, 190, 96, 96),
         Wash::Radial(1560, 190, 96, Rgb(255, 252, 220), Rgb(255, 236, 160)));
  p.Fill(Path().Ellipse(1560, 190, 260, 260),
         Wash::Radial(1560, 190, 260, Faint(Rgb(255, 246, 200), .6f), Faint(Rgb(255, 246, 200), 0)));
  for (int i = 0; i < 7; ++i)
    Cloud(p, r.Real(60, 1860), r.Real(90, 420), r.Real(.8f, 1.7f), Faint(WHITE, r.Real(.6f, .95f)));
  Skyline(p, r, 600, 170, Rgb(170, 200, 236), WHITE);
  p.Fill(Path()
             .Move(0, 620)
             .Curve(400, 480, 700, 560, 960, 610)
             .Curve(1300, 680, 1600, 520, 1920, 590)
             .Line(1920, 1080)
             .Line(0, 1080),
         Down(Rgb(150, 220, 130), 520, Rgb(98, 186, 106), 900));
  p.Fill(Path().Move(0, 780).Curve(500, 640, 900, 800, 1920, 700).Line(1920, 1080).Line(0, 1080),
         Down(Rgb(176, 232, 124), 680, Rgb(104, 192, 92), 1080));
  p.Fill(Path()
             .Move(760, 1080)
             .Curve(820, 940, 1120, 900, 1040, 790)
             .Curve(1000, 730, 900, 700, 960, 640)
             .Line(990, 640)
             .Curve(960, 700, 1100, 730, 1130, 790)
             .Curve(1200, 900, 1120, 960, 1160, 1080),
         Rgb(255, 238, 200));
  for (int i = 0; i < 16; ++i) {
    float x = r.Real(20, 1900), y = 620 + r.Real(0, 150), s = (y - 520) / 190;
    if (x > 820 && x < 1180) continue;
    p.Fill(Path().Round(x - 6 * s, y - 30 * s, 12 * s, 40 * s, 3), Rgb(150, 108, 86));
    Path leaves;
    leaves.Ellipse(x, y - 74 * s, 42 * s, 46 * s)
        .Ellipse(x - 30 * s, y - 50 * s, 32 * s, 30 * s)
        .Ellipse(x + 30 * s, y - 50 * s, 32 * s, 30 * s);
    p.Fill(leaves, Down(i % 3 ? Rgb(120, 204, 110) : Rgb(255, 176, 206), y - 110 * s,
                        i % 3 ? Rgb(60, 150, 90) : Rgb(240, 130, 176), y - 20 * s));
  }
  for (int i = 0; i < 60; ++i)
    p.Fill(Path().Star(r.Real(0, 1920), r.Real(860, 1070), r.Real(5, 12), 5, .5f),
           r.Of(2) ? Rgb(255, 200, 224) : Rgb(255, 250, 200));
}

void NightCity(Sketch& p, Chance& r) {
  p.Cover(Down(Rgb(26, 20, 74), 0, Rgb(236, 112, 170), 860));
  for (int i = 0; i < 160; ++i)
    Sparkle(p, r.Real(0, 1920), r.Real(0, 520), r.Real(2, 8), Faint(WHITE, r.Real(.3f, .95f)));
  constexpr float MOON = 150;  // beside whoever stands before it
  p.Fill(Path()
             .Move(MOON, 62)
             .Curve(MOON - 152, 60, MOON - 162, 240, MOON - 22, 246)
             .Curve(MOON + 34, 246, MOON + 64, 210, MOON + 68, 180)
             .Curve(MOON - 22, 220, MOON - 82, 120, MOON, 62),
         Rgb(255, 246, 220));
  Skyline(p, r, 760, 420, Rgb(92, 52, 142), Rgb(255, 214, 150));
  Skyline(p, r, 900, 380, Rgb(56, 34, 110), Rgb(255, 226, 150));
  p.Fill(Path().Polygon({{0, 890}, {1920, 890}, {1920, 1080}, {0, 1080}}),
         Down(Rgb(74, 40, 120), 890, Rgb(28, 18, 66), 1080));
  Bokeh(p, r, 60, 1920, 1080, {Rgb(255, 190, 120), Rgb(255, 140, 190), Rgb(140, 200, 255)}, 8, 44, .22f);
}

void Dawn(Sketch& p, Chance& r) {  // the sun comes up behind the town
  p.Cover(Down(Rgb(166, 132, 220), 0, Rgb(255, 194, 132), 700));
  p.Fill(Path().Ellipse(960, 500, 760, 760),
         Wash::Radial(960, 500, 760, Faint(Rgb(255, 240, 180), .9f), Faint(Rgb(255, 190, 150), 0)));
  p.Fill(Path().Ellipse(960, 500, 130, 130),
         Wash::Radial(960, 500, 130, Rgb(255, 253, 230), Rgb(255, 232, 150)));
  for (int i = 0; i < 7; ++i)
    Cloud(p, r.Real(60, 1860), r.Real(90, 400), r.Real(.8f, 1.7f),
          Faint(Rgb(255, 214, 222), r.Real(.5f, .9f)));
  Skyline(p, r, 760, 240, Rgb(226, 150, 176), Rgb(255, 240, 200));
  Skyline(p, r, 900, 270, Rgb(158, 108, 170), Rgb(255, 232, 170));
  p.Fill(Path().Polygon({{0, 890}, {1920, 890}, {1920, 1080}, {0, 1080}}),
         Down(Rgb(250, 190, 170), 890, Rgb(190, 130, 176), 1080));
  Bokeh(p, r, 30, 1920, 1080, {WHITE, Rgb(255, 226, 170)}, 8, 44, .2f);
}

void Seaside(Sketch& p, Chance& r) {  // a small stage at the beach
  p.Cover(Down(Rgb(80, 176, 255), 0, Rgb(226, 248, 255), 560));
  Glow(p, {1500, 170}, 330, Rgb(255, 250, 210, .8f));
  for (int i = 0; i < 6; ++i)
    Cloud(p, r.Real(60, 1860), r.Real(90, 360), r.Real(.8f, 1.6f), Faint(WHITE, .9f));
  p.Fill(Path().Round(0, 540, WIDTH, 300, 0), Down(Rgb(40, 140, 220), 540, Rgb(120, 226, 232), 800));
  for (int i = 0; i < 70; ++i) {
    const float y = r.Real(548, 760), length = (y - 500) * r.Real(.2f, .6f);
    const float x = r.Real(0, WIDTH);
    p.Fill(Path().Stroke({{x, y}, {x + length, y}}, 2 + (y - 540) / 60), Faint(WHITE, .5f));
  }
  auto shore = [](float y) {
    return Path()
        .Move(0, y)
        .Curve(500, y - 60, 900, y + 50, 1300, y)
        .Curve(1600, y - 36, 1800, y, 1920, y - 30)
        .Line(WIDTH, HEIGHT)
        .Line(0, HEIGHT);
  };
  p.Fill(shore(770), Faint(WHITE, .9f));
  p.Fill(shore(790), Down(Rgb(255, 240, 200), 770, Rgb(246, 208, 150), HEIGHT));

  const Ink wood = Rgb(206, 148, 104);
  p.Fill(Path().Round(560, 720, 800, 130, 8), Dark(wood, .25f));
  p.Fill(Path().Polygon({{600, 660}, {1320, 660}, {1380, 730}, {540, 730}}),
         Down(Light(wood, .4f), 660, wood, 730));
  for (float x : {590.f, 1310.f}) p.Fill(Path().Round(x, 250, 20, 420, 4), wood);
  p.Fill(Path().Round(560, 230, 800, 96, 20),
         Wash::Linear(560, 0, Rgb(255, 120, 170), 1360, 0, Rgb(255, 180, 80)));
  for (int i = 0; i < 9; ++i) p.Fill(Path().Star(620 + 85 * float(i), 280, 26), Rgb(255, 250, 220));
  for (int i = 0; i < 12; ++i) {
    const float x = 610 + 58.f * float(i);
    p.Fill(Path().Polygon({{x, 326}, {x + 50, 326}, {x + 25, 376}}), Light(CampColor(i % 7 + 1), .3f));
  }
  for (float x : {250.f, 1660.f}) {  // parasols
    p.Fill(Path().Stroke({{x, 560}, {x + 20, 900}}, 12), WHITE);
    p.Fill(Path().Move(x - 190, 640).Bend(x, 420, x + 190, 640), Rgb(255, 130, 150));
    p.Fill(Path().Move(x - 66, 640).Bend(x, 420, x + 66, 640), WHITE);
  }
  for (int i = 0; i < 26; ++i)
    p.Fill(Path().Star(r.Real(0, WIDTH), r.Real(880, 1070), r.Real(7, 15)),
           Light(CampColor(1 + r.Of(7)), .6f));
}

void Forest(Sketch& p, Chance& r) {  // a clearing into which the light falls
  p.Cover(Down(Rgb(190, 238, 170), 0, Rgb(252, 255, 214), 700));
  auto crown = [&](float x, float y, float size, Ink c) {
    Path leaves;
    for (int i = 0; i < 7; ++i)
      leaves.Ellipse(x + size * std::cos(float(i)), y + .5f * size * std::sin(2.4f * float(i)), .7f * size,
                     .55f * size);
    p.Fill(leaves, Down(Light(c, .22f), y - size, c, y + size));
  };
  for (int row = 0; row < 3; ++row) {  // from the far trees to the near ones, which leave the middle free
    const float near = float(row) / 2, width = 34 + 70 * near, foot = 660 + 130 * near;
    const Ink bark = Mix(Rgb(170, 190, 140), Rgb(140, 96, 84), .3f + .7f * near);
    const Ink leaf = Mix(Rgb(150, 214, 130), Rgb(56, 146, 92), near);
    for (int i = 0; i < 10 - 2 * row; ++i) {
      const float x = (float(i) + r.Real(.2f, .8f)) * WIDTH / float(10 - 2 * row);
      if (std::fabs(x - WIDTH / 2) < 640 * near) continue;
      p.Fill(Path()
                 .Move(x - width / 2, 0)
                 .Line(x + width / 2, 0)
                 .Curve(x + width / 2, 400, x + width / 2, foot - 60, x + width, foot)
                 .Line(x - width, foot)
                 .Curve(x - width / 2, foot - 60, x - width / 2, 400, x - width / 2, 0),
             Wash::Linear(x - width, 0, Light(bark, .15f), x + width, 0, Dark(bark, .2f)));
    }
    for (int i = 0; i < 9; ++i)
      crown(float(i) * 240 + r.Real(-40, 40), 60 + r.Real(-70, 40) - 30 * near, 150 + 50 * near, leaf);
    p.Fill(Path()
               .Move(0, foot - 20)
               .Curve(600, foot - 60, 1300, foot + 30, WIDTH, foot - 30)
               .Line(WIDTH, HEIGHT)
               .Line(0, HEIGHT),
           Down(Mix(Rgb(196, 236, 140), Rgb(128, 204, 110), near), foot, Rgb(84, 170, 96), HEIGHT));
  }
  for (float x : {620.f, 900.f, 1200.f})
    p.Fill(Path().Polygon({{x, 0}, {x + 120, 0}, {x - 60, 1000}, {x - 360, 1000}}),
           Down(Rgb(255, 255, 210, .4f), 0, Rgb(255, 255, 210, 0), 1000));
  for (int i = 0; i < 12; ++i) {
    const float x = r.Real(0, WIDTH), y = r.Real(860, 1050), size = r.Real(14, 30);
    p.Fill(Path().Round(x - size * .3f, y - size, size * .6f, size * 1.3f, 4), Rgb(255, 246, 226));
    p.Fill(Path().Move(x - size, y - size * .8f).Bend(x, y - size * 2.6f, x + size, y - size * .8f),
           Rgb(240, 110, 110));
    p.Fill(Path()
               .Ellipse(x - size * .3f, y - size * 1.2f, size * .16f, size * .14f)
               .Ellipse(x + size * .3f, y - size * 1.1f, size * .14f, size * .12f),
           WHITE);
  }
  Bokeh(p, r, 30, WIDTH, HEIGHT, {Rgb(255, 255, 220), WHITE}, 6, 30, .35f);
}

void Hill(Sketch& p, Chance& r) {  // above the lights of the town, below all stars
  p.Cover(Down(Rgb(18, 26, 84), 0, Rgb(116, 130, 214), 800));
  for (int i = 0; i < 46; ++i) {  // the milky way
    const float x = r.Real(0, WIDTH), y = 520 - .3f * x + r.Real(-60, 60), size = r.Real(60, 170);
    Glow(p, {x, y}, size, Rgb(190, 180, 255, .13f));
  }
  for (int i = 0; i < 260; ++i) {
    const float x = r.Real(0, WIDTH), y = r.Real(0, 1) * r.Real(100, 760);
    p.Fill(Path().Ellipse(x, y, r.Real(1, 3.4f), r.Real(1, 3.4f)), Faint(WHITE, r.Real(.4f, 1)));
  }
  for (int i = 0; i < 22; ++i)
    Sparkle(p, r.Real(0, WIDTH), r.Real(0, 560), r.Real(9, 20), i % 3 ? WHITE : Rgb(255, 236, 170));
  Glow(p, {WIDTH / 2, 820}, 900, Rgb(255, 190, 170, .4f));
  Skyline(p, r, 810, 110, Rgb(64, 62, 140), Rgb(255, 224, 150));
  p.Fill(Path().Move(0, 800).Curve(500, 740, 1100, 860, WIDTH, 760).Line(WIDTH, HEIGHT).Line(0, HEIGHT),
         Down(Rgb(60, 92, 142), 760, Rgb(28, 44, 92), HEIGHT));
  for (int i = 0; i < 150; ++i) {
    const float x = r.Real(0, WIDTH), y = r.Real(830, 1070), bend = r.Real(-8, 8);
    p.Fill(Path().Stroke({{x, y}, {x + bend, y - r.Real(14, 34)}}, 4, 1), Rgb(92, 134, 180));
  }
  for (float x = 60; x < WIDTH; x += 210) {  // a fence with lamps
    p.Fill(Path().Round(x, 770, 12, 90, 3), Rgb(48, 50, 110));
    Glow(p, {x + 6, 762}, 46, Rgb(255, 230, 150, .75f));
    p.Fill(Path().Ellipse(x + 6, 762, 10, 10), Rgb(255, 244, 200));
  }
  p.Fill(Path().Round(0, 800, WIDTH, 9, 2), Rgb(48, 50, 110));
}

void Snow(Sketch& p, Chance& r) {  // falls on a small town
  p.Cover(Down(Rgb(92, 112, 190), 0, Rgb(226, 222, 248), 760));
  Skyline(p, r, 640, 150, Rgb(150, 160, 214), Rgb(255, 236, 190));
  for (int row = 0; row < 2; ++row)
    for (float x = -60 + 90.f * float(row); x < WIDTH;
         x += 300 + 40.f * float(row)) {  // houses under white roofs
      const float w = 210 + 60 * float(row), h = r.Real(110, 170) + 40 * float(row),
                  foot = 740 + 70 * float(row);
      const Ink wall = Mix(CampColor(1 + r.Of(7)), Rgb(150, 130, 180), .55f);
      p.Fill(Path().Round(x, foot - h, w, h, 3), Down(Light(wall, .2f), foot - h, wall, foot));
      for (float k : {.16f, .6f}) {
        Glow(p, {x + w * (k + .12f), foot - h * .5f}, 90, Rgb(255, 226, 150, .5f));
        p.Fill(Path().Round(x + w * k, foot - h * .66f, w * .24f, h * .36f, 4), Rgb(255, 234, 170));
        p.Fill(Path().Round(x + w * (k + .11f), foot - h * .66f, 5, h * .36f, 1), wall);
      }
      p.Fill(Path()
                 .Move(x - 26, foot - h + 8)
                 .Bend(x + w / 2, foot - h * 1.9f, x + w + 26, foot - h + 8)
                 .Curve(x + w, foot - h + 28, x + w * .6f, foot - h - 4, x + w / 2, foot - h + 14)
                 .Curve(x + w * .3f, foot - h + 30, x, foot - h - 2, x - 26, foot - h + 8),
             Down(WHITE, foot - 1.5f * h, Rgb(206, 216, 246), foot - h + 20));
    }
  p.Fill(Path().Move(0, 790).Curve(500, 750, 1300, 840, WIDTH, 780).Line(WIDTH, HEIGHT).Line(0, HEIGHT),
         Down(WHITE, 770, Rgb(196, 208, 244), HEIGHT));
  for (int i = 0; i < 170; ++i) {
    const float size = r.Real(3, 13);
    p.Fill(Path().Ellipse(r.Real(0, WIDTH), r.Real(0, HEIGHT), size, size), Faint(WHITE, r.Real(.5f, .95f)));
  }
}
void Fireworks(Sketch& p, Chance& r) {  // above a river
  p.Cover(Down(Rgb(22, 20, 76), 0, Rgb(110, 70, 150), 720));
  for (auto [x, y, size] : {std::tuple{420.f, 250.f, 250.f},
                            {1480.f, 230.f, 290.f},
                            {950.f, 170.f, 190.f},
                            {130.f, 480.f, 130.f},
                            {1800.f, 520.f, 120.f}}) {
    const Ink c = CampColor(1 + r.Of(7)), tip = CampColor(1 + r.Of(7));
    Glow(p, {x, y}, size * 1.3f, Faint(Light(c, .2f), .5f));
    for (int ring = 1; ring <= 3; ++ring)
      for (int i = 0; i < 26; ++i) {
        const float a = (float(i) + .5f * float(ring)) * TURN / 26, far = size * float(ring) / 3,
                    c0 = std::cos(a), s0 = std::sin(a);
        p.Fill(
            Path().Stroke({{x + c0 * far * .72f, y + s0 * far * .72f}, {x + c0 * far, y + s0 * far}}, 2, 9),
            Light(ring == 3 ? tip : c, .3f));
      }
  }
  Skyline(p, r, 740, 110, Rgb(46, 34, 96), Rgb(255, 214, 140));
  p.Fill(Path().Round(0, 738, WIDTH, 180, 0), Down(Rgb(84, 62, 140), 738, Rgb(40, 32, 92), 918));
  for (int i = 0; i < 110; ++i) {
    const float x = r.Real(0, WIDTH), y = r.Real(744, 910);
    p.Fill(Path().Stroke({{x, y}, {x + r.Real(20, 100), y}}, 4),
           Faint(Light(CampColor(1 + r.Of(7)), .3f), .5f));
  }
  p.Fill(Path().Move(0, 900).Curve(600, 860, 1300, 930, WIDTH, 880).Line(WIDTH, HEIGHT).Line(0, HEIGHT),
         Rgb(34, 28, 70));
  for (float x = 90; x < WIDTH; x += 290) Lantern(p, {x, 866}, 30, true);
}

void Passersby(Sketch& p, Chance& r) {  // who have stopped to listen
  NightCity(p, r);
  for (int row = 0; row < 2; ++row)
    for (int i = 0; i < 9; ++i) {
      const float size = row ? 1.2f : 1, x = (float(i) + .5f * float(row) + r.Real(.1f, .5f)) * WIDTH / 9,
                  y = 600 + 90 * float(row) + r.Real(-24, 24);
      const Ink coat = Mix(Light(CampColor(1 + r.Of(7)), .2f), Rgb(64, 44, 116), row ? .55f : .7f);
      auto at = [&](float dx, float dy) { return Vector2{x + dx * size, y + dy * size}; };
      const float reach = r.Real(-20, 20);
      if (r.Of(2)) {  // with a light in the hand
        const Vector2 hand = at(60 + reach, -50), tip = at(70 + 1.6f * reach, -120);
        const Ink light = Light(CampColor(1 + r.Of(7)), .4f);
        p.Fill(Path().Stroke({at(38, 90), hand}, 24 * size), coat);
        p.Fill(Path().Stroke({hand, tip}, 30 * size), Faint(light, .25f));
        p.Fill(Path().Stroke({hand, tip}, 11 * size), light);
      }
      p.Fill(Path()
                 .Move(x - 20 * size, y + 30 * size)
                 .Curve(x - 74 * size, y + 50 * size, x - 70 * size, y + 90 * size, x - 74 * size, HEIGHT)
                 .Line(x + 74 * size, HEIGHT)
                 .Curve(x + 70 * size, y + 90 * size, x + 74 * size, y + 50 * size, x + 20 * size,
                        y + 30 * size),
             Down(coat, y, Dark(coat, .3f), HEIGHT));
      p.Fill(Path().Ellipse(x, y, 40 * size, 46 * size), Light(coat, .12f));
    }
}

Path Disc(float x, float y, float radius) { return Path().Ellipse(x, y, radius, radius); }
// On the light of day, of the evening, and of the stage.
const Ink NONE = Rgb(255, 255, 255);
constexpr float LEFT = -1, RIGHT = 1;
const Scenery STUDIO{Studio, LEFT, Rgb(255, 250, 236), Rgb(222, 214, 244)},
    RAINY_STUDIO{RainyStudio, LEFT, Rgb(226, 238, 255), Rgb(196, 200, 232)},
    MEADOW{Meadow, RIGHT, Rgb(255, 252, 214), Rgb(206, 222, 246)},
    NIGHT{NightCity, LEFT, Rgb(255, 214, 190), Rgb(168, 150, 224)},
    HILL{Hill, LEFT, Rgb(214, 224, 255), Rgb(150, 156, 226)},
    SNOW{Snow, LEFT, Rgb(255, 255, 255), Rgb(186, 190, 236)},
    FIREWORKS{Fireworks, RIGHT, Rgb(255, 214, 170), Rgb(160, 144, 220)},
    CHRONICLE{[](Sketch& p, Chance&) { SleepingCastle(p, WIDTH, HEIGHT, 520); }, LEFT, Rgb(255, 226, 200),
              Rgb(170, 150, 226)},
    BOOTH{Booth, LEFT, Rgb(255, 226, 180), Rgb(196, 170, 216)},
    PASSERSBY{Passersby, LEFT, Rgb(255, 214, 190), Rgb(168, 150, 224)},
    DAWN{Dawn, RIGHT, Rgb(255, 226, 150), Rgb(214, 180, 226)},
    STREET{[](Sketch& p, Chance& r) { Street(p, r, true); }, RIGHT, Rgb(255, 232, 170), Rgb(220, 196, 236)},
    CLOSED_STREET{[](Sketch& p, Chance& r) { Street(p, r, false); }, RIGHT, NONE, Rgb(200, 204, 232)},
    SEASIDE{Seaside, RIGHT, Rgb(255, 253, 226), Rgb(200, 224, 250)},
    FOREST{Forest, LEFT, Rgb(255, 255, 200), Rgb(186, 220, 200)},
    ROOM{Room, LEFT, Rgb(255, 236, 190), Rgb(236, 200, 216)},
    HALL{Hall, LEFT, Rgb(255, 200, 236), Rgb(176, 150, 232)};
}  // namespace

void SleepingCastle(Sketch& p, float w, float h, float x) {
  Chance r("castle");
  const float u = h / 100, foot = 76 * u;
  p.Cover(Wash::Linear(0, 0, Rgb(26, 20, 78), 0, foot, Rgb(214, 120, 176)));
  for (int i = 0; i < 70; ++i)
    Sparkle(p, r.Real(0, w), r.Real(0, 55 * u), r.Real(.3f, 1.3f) * u, Faint(WHITE, .8f));
  for (float halo : {24.f, 19.f, 15.f})
    p.Fill(Disc(x + 15 * u, 38 * u, halo * u), Faint(Rgb(255, 246, 214), halo > 15 ? .12f : .95f));

  struct Tower {
    float x, width, height;
  };
  const Ink stone = Rgb(58, 42, 116), light = Rgb(255, 214, 130);
  p.Fill(Path().Round(x - 26 * u, foot - 15 * u, 52 * u, 20 * u, 0), stone);
  for (auto [at, width, height] : {Tower{-26, 7, 21}, {26, 7, 21}, {-13, 8, 29}, {13, 8, 27}, {0, 11, 38}}) {
    const float middle = x + at * u, half = width * u / 2, top = foot - height * u;
    p.Fill(Path().Round(middle - half, top, 2 * half, foot - top + 5 * u, 0), stone);
    p.Fill(Path().Polygon({{middle - half - u, top}, {middle, top - 2.8f * half}, {middle + half + u, top}}),
           Rgb(96, 58, 150));
    for (float y = top + (at == 0 ? 12 : 3) * u; y < foot - 9 * u; y += 8 * u)
      p.Fill(Path().Round(middle - .9f * u, y, 1.8f * u, 3.6f * u, .9f * u), light);
  }
  const float clock = foot - 32 * u;
  p.Fill(Disc(x, clock, 3.6f * u), light);
  p.Fill(Path().Polygon({{x + .4f * u, clock}, {x - .9f * u, clock - 3 * u}, {x - .4f * u, clock + .3f * u}}),
         stone);
  p.Fill(Path().Round(x - 3.5f * u, foot - 9 * u, 7 * u, 14 * u, 3.5f * u), Rgb(255, 190, 120));
  p.Fill(Disc(x, foot + 299 * u, 300 * u), Rgb(40, 32, 92));
  for (float side : {0.f, w}) p.Fill(Disc(side, foot + 128 * u, 125 * u), Rgb(28, 24, 70));
  Bokeh(p, r, 26, w, h, {light}, u / 3, u, .5f);
}

const Scenery* In(std::string_view address) {  // the first word counts
  static constexpr std::pair<std::string_view, const Scenery*> WORDS[] = {
      {"hill", &HILL},
      {"booth", &BOOTH},
      {"chronicle", &CHRONICLE},
      {"snow", &SNOW},
      {"fireworks", &FIREWORKS},
      {"partyedit", &HALL},
      {"arena", &HALL},
      {"battle", &HALL},
      {"stage", &HALL},
      {"live", &HALL},
      {"field", &MEADOW},
      {"map", &MEADOW},
      {"quest", &MEADOW},
      {"hotel", &ROOM},
      {"dorm", &ROOM},
      {"room", &ROOM},
      {"night", &NIGHT},
      {"title", &NIGHT},
      {"passersby", &PASSERSBY},
      {"dawn", &DAWN},
      {"street_closed", &CLOSED_STREET},
      {"street", &STREET},
      {"seaside", &SEASIDE},
      {"forest", &FOREST},
      {"rainy", &RAINY_STUDIO},
      {"tuto_chara_bg02", &RAINY_STUDIO},  // the second girl loves rain
      {"home", &STUDIO},
      {"lesson", &STUDIO}};
  for (auto& [word, place] : WORDS)
    if (address.find(word) != address.npos) return place;
  return nullptr;
}
const Scenery& Named(std::string_view word) {
  auto* place = In(word);
  return place ? *place : STUDIO;
}
std::string NamedIn(std::string_view title) {
  static constexpr std::pair<std::string_view, const char*> WORDS[] = {
      {"朝焼け", "dawn"}, {"商店街", "street"},  {"星見坂", "hill"}, {"ラジオ", "booth"},
      {"雨", "rainy"},    {"練習室", "lesson"},  {"海", "seaside"},  {"森", "forest"},
      {"星", "night"},    {"まよなか", "night"}, {"夜", "night"},    {"アリーナ", "stage"}};
  for (auto& [word, place] : WORDS)
    if (title.find(word) != title.npos) return place;
  return "scene";
}
}  // namespace Places
