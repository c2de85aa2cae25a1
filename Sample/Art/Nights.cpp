// Places under the sky between dusk and dawn.
#include "Sample/Art/IdolPictures.h"
#include "Sample/Art/Places.h"
#include "Sample/Art/Shapes.h"

using namespace Engine;
using namespace Brushes;

namespace Places {
// Paints outdoor pictures on a Sketch in measures of 1920 by 1080, from back to front: first a
// Cover for the sky, then stars or a sun, houses and ground, so that what comes later hides the
// feet of what stands behind. Positions come from the Chance that is handed in, and each step goes
// on drawing from it, so a draw added or left out early moves what follows. Passersby builds on
// NightCity and Station, and Chronicle on SleepingCastle, which takes its own size.
static constexpr float WIDTH = 1920, HEIGHT = 1080;
static Path Disc(float x, float y, float radius) { return Path().Ellipse(x, y, radius, radius); }

void NightCity(Sketch& p, Chance& r) {
  p.Cover(Down(Rgb(26, 20, 74), 0, Rgb(236, 112, 170), 860));
  for (int i = 0; i < 160; ++i)
    Sparkle(p, r.Real(0, 1920), r.Real(0, 520), r.Real(2, 8), Faint(WHITE, r.Real(.3f, .95f)));
  constexpr float MOON = 150;  // beside whoever stands before it
  // Closes a crescent: the first curve swells out to the left and down to (128, 246), the second
  // rounds the foot to the tip at (218, 180), and the third returns inside the first to the start
  // at (150, 62).
  p.Fill(Path()
             .Move(MOON, 62)
             .Curve(MOON - 152, 60, MOON - 162, 240, MOON - 22, 246)
             .Curve(MOON + 34, 246, MOON + 64, 210, MOON + 68, 180)
             .Curve(MOON - 22, 220, MOON - 82, 120, MOON, 62),
         Rgb(255, 246, 220));
  const Ink far = Rgb(92, 52, 142), haze = Light(far, .25f);  // fills the gaps between the houses
  p.Fill(Path().Polygon({{0, 480}, {1920, 480}, {1920, 900}, {0, 900}}),
         Down(Faint(haze, 0), 480, haze, 760));
  Skyline(p, r, 760, 420, far, Rgb(255, 214, 150));
  Skyline(p, r, 900, 380, Rgb(56, 34, 110), Rgb(255, 226, 150));
  // Starts 10 above the 900 given to the near houses, so no gap opens at their feet.
  p.Fill(Path().Polygon({{0, 890}, {1920, 890}, {1920, 1080}, {0, 1080}}),
         Down(Rgb(74, 40, 120), 890, Rgb(28, 18, 66), 1080));
  p.Fill(Path().Round(0, 886, 1920, 10, 2), Rgb(140, 104, 190));  // a quay, and the city's light in the water
  for (int i = 0; i < 120; ++i) {
    const float x = r.Real(0, WIDTH), y = r.Real(906, 1060);
    p.Fill(Path().Stroke({{x, y}, {x + r.Real(20, 90), y}}, 4), Rgb(255, 214, 170, r.Real(.08f, .35f)));
  }
  Bokeh(p, r, 60, 1920, 1080, {Rgb(255, 190, 120), Rgb(255, 140, 190), Rgb(140, 200, 255)}, 8, 44, .22f);
}

void Dawn(Sketch& p, Chance& r) {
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

void Hill(Sketch& p, Chance& r) {
  p.Cover(Down(Rgb(18, 26, 84), 0, Rgb(116, 130, 214), 800));
  for (int i = 0; i < 46; ++i) {  // the milky way
    // A slanting band: its middle lies at 520 on the left edge, at 232 for x = 960 and at -56 on
    // the right edge, so it leaves the picture at the top there.
    const float x = r.Real(0, WIDTH), y = 520 - .3f * x + r.Real(-60, 60), size = r.Real(60, 170);
    Glow(p, {x, y}, size, Rgb(190, 180, 255, .13f));
  }
  for (int i = 0; i < 260; ++i) {
    // The product of two draws crowds the stars near the top and thins them towards 760: the
    // middles of both ranges give .5 * 430 = 215.
    const float x = r.Real(0, WIDTH), y = r.Real(0, 1) * r.Real(100, 760);
    p.Fill(Path().Ellipse(x, y, r.Real(1, 3.4f), r.Real(1, 3.4f)), Faint(WHITE, r.Real(.4f, 1)));
  }
  for (int i = 0; i < 22; ++i)
    Sparkle(p, r.Real(0, WIDTH), r.Real(0, 560), r.Real(9, 20), i % 3 ? WHITE : Rgb(255, 236, 170));
  Glow(p, {WIDTH / 2, 820}, 900, Rgb(255, 190, 170, .4f));
  Skyline(p, r, 810, 110, Rgb(64, 62, 140), Rgb(255, 224, 150));
  // The hill's edge keeps between 760 and about 801, above the 810 given to the houses, so it
  // hides their feet.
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

void Fireworks(Sketch& p, Chance& r) {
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
        // Each ring is turned half a step further than the one inside it, so its streaks point
        // into the gaps. With size 250 the rings end at 83, 167 and 250, and an outermost streak
        // runs from 180 to 250, in the second colour.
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
  // The bank's edge stays at 900 or higher, so it covers the lower edge of the water at 918.
  p.Fill(Path().Move(0, 900).Curve(600, 860, 1300, 930, WIDTH, 880).Line(WIDTH, HEIGHT).Line(0, HEIGHT),
         Rgb(34, 28, 70));
  for (float x = 90; x < WIDTH; x += 290) Lantern(p, {x, 866}, 30, true);
}

// Lays the castle out in u, a hundredth of the height, so it keeps its shape at any size, while w
// spreads the stars, the side hills and the lights. At h = 1080, u is 10.8 and the foot lies at
// 820.8. Its Chance starts from a fixed word, so the picture does not depend on a caller's draws.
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
  // Offset, width and height in u. The stone goes on 5 u below the foot, as the wall's does, and
  // the hill painted later covers that.
  for (auto [at, width, height] : {Tower{-26, 7, 21}, {26, 7, 21}, {-13, 8, 29}, {13, 8, 27}, {0, 11, 38}}) {
    const float middle = x + at * u, half = width * u / 2, top = foot - height * u;
    p.Fill(Path().Round(middle - half, top, 2 * half, foot - top + 5 * u, 0), stone);
    p.Fill(Path().Polygon({{middle - half - u, top}, {middle, top - 2.8f * half}, {middle + half + u, top}}),
           Rgb(96, 58, 150));
    // In the middle tower the windows begin 12 u below the top, since the clock there takes up 2.4
    // to 9.6 u. They follow every 8 u while above foot - 9 u: the tower of 29 gets three, that of
    // 27 two.
    for (float y = top + (at == 0 ? 12 : 3) * u; y < foot - 9 * u; y += 8 * u)
      p.Fill(Path().Round(middle - .9f * u, y, 1.8f * u, 3.6f * u, .9f * u), light);
  }
  const float clock = foot - 32 * u;
  p.Fill(Disc(x, clock, 3.6f * u), light);
  p.Fill(Path().Polygon({{x + .4f * u, clock}, {x - .9f * u, clock - 3 * u}, {x - .4f * u, clock + .3f * u}}),
         stone);
  p.Fill(Path().Round(x - 3.5f * u, foot - 9 * u, 7 * u, 14 * u, 3.5f * u), Rgb(255, 190, 120));
  // So large a disc makes nearly flat ground: its edge lies u above the foot in the middle and
  // about .13 u below it at 26 u, which hides the spare stone and the round lower corners of the
  // gate.
  p.Fill(Disc(x, foot + 299 * u, 300 * u), Rgb(40, 32, 92));
  for (float side : {0.f, w}) p.Fill(Disc(side, foot + 128 * u, 125 * u), Rgb(28, 24, 70));
  Bokeh(p, r, 26, w, h, {light}, u / 3, u, .5f);
}

// With its clock above the doors, and a square before it.
void Station(Sketch& p) {
  const Ink wall = Rgb(84, 62, 140), light = Rgb(255, 226, 160), line = Rgb(52, 34, 100);
  p.Fill(Path().Polygon({{0, 846}, {WIDTH, 846}, {WIDTH, HEIGHT}, {0, HEIGHT}}),
         Down(Rgb(150, 112, 176), 846, Rgb(84, 60, 128), HEIGHT));
  // Paving lines that spread from 130 apart at the far edge to 330 at the near one. Nine to each
  // side run past the picture, so its corners are covered too.
  for (float x = -9; x <= 9; ++x)
    p.Fill(Path().Stroke({{960 + x * 130, 846}, {960 + x * 330, HEIGHT}}, 3, 7), Faint(line, .3f));
  for (float y : {878.f, 926.f, 1000.f}) p.Fill(Path().Round(0, y, WIDTH, 5, 0), Faint(line, .3f));
  p.Fill(Path().Round(500, 590, 920, 262, 8), Down(Light(wall, .2f), 590, wall, 852));
  p.Fill(Path().Polygon({{470, 596}, {800, 596}, {830, 470}, {1090, 470}, {1120, 596}, {1450, 596}}), line);
  for (int i = 0; i < 8; ++i)
    p.Fill(Path().Round(532 + 110 * float(i), 640, 86, 212, 8), Down(light, 640, Rgb(255, 176, 140), 852));
  p.Fill(Disc(960, 536, 48), light);
  p.Fill(Disc(960, 536, 40), WHITE);
  p.Fill(Path().Stroke({{960, 506}, {960, 536}, {947, 558}}, 6), line);
}
void Passersby(Sketch& p, Chance& r) {  // fans and people on their way home, who have stopped to listen
  NightCity(p, r);
  Station(p);
  static constexpr Costume COATS[] = {Costume::COAT, Costume::HOODIE, Costume::CASUAL, Costume::TEE};
  static constexpr const char *FACES[] = {"happy", "joy", "surprise", "wink"},
                              *POSES[] = {"clap", "heart", "hold", "cheer"};
  static const Ink HAIR[] = {Rgb(122, 82, 70), Rgb(74, 60, 84), Rgb(206, 152, 98), Rgb(160, 92, 84),
                             Rgb(98, 92, 130)};
  constexpr Color DUSK{172, 150, 206};
  // The people get a layer of their own, as FillTriangles works on a Picture; Over then lays it on
  // the street.
  Picture people(p.width, p.height);
  for (int row = 0; row < 2; ++row)
    for (int i = 0; i < 8 - row; ++i) {
      // Every third is a known fan. No two of the others wear their hair alike.
      const int number = 8 * row + i, other = 5 * row + i - i / 3 - 1;
      IdolLook look = i % 3 ? IdolLook(1 + r.Of(7), 40 + number) : UnitLook(902001 + 3 * row + i / 3);
      if (i % 3) {
        // Colours repeat after 5 and fronts after 6, so a pair of both would come again only after
        // 30, and there are nine people here.
        look.hair = look.tips = HAIR[other % 5];
        look.back = BackHair(other);
        look.front = FrontHair(other % 6);
        look.costume = COATS[r.Of(4)];
        look.dress = Mix(look.dress, Rgb(120, 112, 150), .5f);
        look.head_wear = HeadWear::NONE;
      }
      const float size = (.26f + .05f * float(row)) * p.sx,
                  x = (float(i) + .5f + r.Real(-.1f, .1f)) * WIDTH / float(8 - row),
                  y = 665 + 95 * float(row);
      const float away = x / WIDTH * 2 - 1;     // all look at those who sing in the middle
      // For the front row, 4 - row leaves out the last entry, so cheer has to stay last in POSES.
      const char* pose = POSES[r.Of(4 - row)];  // raised arms in front would seem to be those of others
      const Figure figure = PosedIdol(look, FACES[r.Of(4)], pose, size, -away);
      std::vector<Vertex> corners;
      // The matrix puts the figure's point (500, 540) at (x, y) of the drawing, in pixels. Both
      // directions scale by size, which holds p.sx, so the figure keeps its proportions even where
      // p.sy differs.
      figure.Triangles(
          corners, {size, 0, 0, size, {p.ox + x * p.sx - 500 * size, p.oy + y * p.sy - 540 * size}}, DUSK);
      FillTriangles(people, figure.model->picture, corners);
    }
  p.Over(FromPicture(people));
}
void Chronicle(Sketch& p, Chance&) { SleepingCastle(p, WIDTH, HEIGHT, 520); }

void Stadium(Sketch& p, Chance& r) {  // where the grand prix is held, with all lights on
  p.Cover(Down(Rgb(20, 26, 86), 0, Rgb(90, 120, 214), 700));
  for (int i = 0; i < 90; ++i) Sparkle(p, r.Real(0, WIDTH), r.Real(0, 420), r.Real(2, 9), Faint(WHITE, .8f));
  // Each beam is 32 wide at its lamp and 300 at the top, and leans 35 percent of the way to the
  // middle: from 200 it points to 466.
  for (float x : {200.f, 620.f, 1300.f, 1720.f})
    p.Fill(Path().Polygon({{x - 16, 560},
                           {x + 16, 560},
                           {x + (960 - x) * .35f + 150, -20},
                           {x + (960 - x) * .35f - 150, -20}}),
           Down(Rgb(255, 246, 200, 0), -20, Rgb(255, 246, 200, .5f), 560), true);
  p.Fill(Path().Ellipse(960, 640, 900, 250), Down(Rgb(236, 240, 255), 390, Rgb(120, 130, 206), 700));
  p.Fill(Path().Ellipse(960, 610, 760, 150), Down(Rgb(255, 220, 140), 460, Rgb(255, 130, 170), 700));
  // This wall and the ground after it hide the lower parts of both ovals, which leaves a roof and
  // a lit inside.
  p.Fill(Path().Round(60, 600, 1800, 240, 40), Down(Rgb(190, 200, 246), 600, Rgb(92, 94, 176), 840));
  for (int i = 0; i < 17; ++i) {
    const float x = 110 + 101 * float(i);
    p.Fill(Path().Round(x, 650, 66, 190, 33), Down(Rgb(255, 244, 200), 650, Rgb(255, 190, 130), 840));
    p.Fill(Path().Stroke({{x + 84, 600}, {x + 84, 500}}, 5), WHITE);
    p.Fill(Path().Polygon({{x + 86, 500}, {x + 130, 516}, {x + 86, 534}}), CampColor(1 + i % 7));
  }
  p.Fill(Path().Round(0, 836, WIDTH, 250, 0), Down(Rgb(130, 120, 196), 836, Rgb(58, 52, 120), HEIGHT));
  p.Fill(Path().Polygon({{820, 836}, {1100, 836}, {1420, HEIGHT}, {500, HEIGHT}}),
         Down(Rgb(255, 128, 160), 836, Rgb(206, 62, 116), HEIGHT));
  Bokeh(p, r, 40, WIDTH, HEIGHT, {Rgb(255, 226, 150), Rgb(255, 170, 210), WHITE}, 6, 34, .25f);
}
}  // namespace Places
