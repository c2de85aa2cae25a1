// Backgrounds, banners, stills and other large pictures. They are drawn in a space 1920 wide.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolPictures.h"
#include "Sample/Art/Places.h"
#include "Sample/Art/Shapes.h"
#include "Sample/Server/Content.h"

using namespace Engine;
using namespace Brushes;

namespace {
// ---- places
void Studio(Sketch& p, Chance& r, bool isRaining = false) {  // a bright room to practise in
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
      p.Fill(Path().Round(x + 18 + float(k) * 38, 656 - h, std::min(w, 366 - 18 - float(k) * 38), h, 3),
             Faint(Rgb(142, 172, 226), .5f));
    }
    for (int k = 0; isRaining && k < 46; ++k) {
      const float left = x + r.Real(40, 350), top = r.Real(90, 560), length = r.Real(30, 90);
      p.Fill(Path().Stroke({{left, top}, {left - length / 5, top + length}}, 4, 2), Faint(WHITE, .75f));
    }
    p.Fill(Path().Round(x + 186, 84, 8, 572, .1f).Round(x + 14, 350, 352, 8, .1f), WHITE);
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
    p.Fill(Path().Round(x - 30, 44, 440, 16, 8), Rgb(236, 198, 160));
  }
  p.Fill(Path().Polygon({{0, 760}, {1920, 760}, {1920, 1080}, {0, 1080}}),
         Down(Rgb(250, 218, 196), 760, Rgb(232, 180, 168), 1080));
  for (int i = -8; i < 18; ++i) {
    float k = float(i - 5);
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
  p.Fill(Path()
             .Move(452, 122)
             .Curve(300, 120, 290, 300, 430, 306)
             .Curve(486, 306, 516, 270, 520, 240)
             .Curve(430, 280, 370, 180, 452, 122),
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
void Hall(Sketch& p, Chance& r) {  // a concert hall before the show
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
  p.Fill(Path().Ellipse(960, 820, 1250, 250), Down(Rgb(98, 54, 160), 600, Rgb(36, 18, 70), 1080));
  for (int i = 0; i < 5; ++i) {
    float x = 360 + float(i) * 300;
    p.Fill(Path().Ellipse(x, 760, 150, 30),
           Wash::Radial(x, 760, 150, Faint(Rgb(255, 240, 255), .5f), Faint(Rgb(255, 200, 255), 0)), true);
  }
  Bokeh(p, r, 40, 1920, 700, {WHITE, Rgb(255, 180, 220), Rgb(160, 200, 255)}, 3, 12, .35f);
  for (int row = 0; row < 3; ++row)
    for (int i = 0; i < 54; ++i) {
      float x = float(i) * 37 + r.Real(-10, 16), y = 930 + float(row) * 60 + r.Real(0, 24),
            t = r.Real(-.35f, .35f);
      Ink c = CampColor(1 + r.Of(7));
      Vector2 a{x, y}, b{x + 64 * std::sin(t), y - 64 * std::cos(t)};
      p.Fill(Path().Stroke({a, b}, 24), Faint(c, .22f));
      p.Fill(Path().Stroke({a, b}, 9), Light(c, .45f));
      p.Fill(Path().Ellipse(x - 4, y + 40, 30, 34), Rgb(22, 12, 48));
    }
}
void Dream(Sketch& p, Chance& r, Ink a,
           Ink b) {  // soft colours with stars: behind menus and drawings of lots
  p.Cover(Wash::Linear(0, 0, Light(a, .35f), 1920, 1080, Light(b, .25f)));
  Rays(p, {960, 620}, 14, 1800, Faint(WHITE, .13f));
  for (int i = 0; i < 9; ++i)
    Cloud(p, r.Real(0, 1920), r.Real(840, 1060), r.Real(1.6f, 3), Faint(WHITE, .35f));
  Bokeh(p, r, 40, 1920, 1080, {WHITE, Light(a, .5f), Light(b, .5f)}, 10, 80, .2f);
  for (int i = 0; i < 46; ++i)
    Sparkle(p, r.Real(0, 1920), r.Real(0, 1000), r.Real(6, 26), Faint(WHITE, r.Real(.4f, .95f)));
}
void Menu(Sketch& p, Chance& r, Ink a, Ink b) {  // quiet: texts lie on it
  p.Cover(Wash::Linear(0, 0, Light(a, .86f), 1920, 1080, Light(b, .78f)));
  for (int i = 0; i < 22; ++i) {
    float x = float(i) * 120 - 400;
    p.Fill(Path().Polygon({{x, 1080}, {x + 46, 1080}, {x + 446, 0}, {x + 400, 0}}), Faint(WHITE, .28f));
  }
  for (int i = 0; i < 18; ++i) {
    float x = r.Real(0, 1920), y = r.Real(0, 1080), s = r.Real(18, 60);
    if (i % 2)
      p.Fill(Path().Star(x, y, s, 5, .52f, r.Real(0, 6)), Faint(Light(a, .5f), .22f));
    else
      p.Fill(Path().Heart(x, y, s * .7f), Faint(Light(b, .45f), .2f));
  }
}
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
  p.Fill(Path().Round(x - 290, top - 6, 580, 26, 10), Light(wood, .3f));
  p.Fill(Path().Polygon({{x - 70, top - 16}, {x + 56, top - 16}, {x + 84, top - 2}, {x - 96, top - 2}}),
         WHITE);
  p.Fill(Path().Round(x + 130, top - 44, 36, 40, 8), cup);
  p.Fill(
      Path().Stroke(
          CurvePoints({x + 164, top - 36}, {x + 186, top - 36}, {x + 186, top - 14}, {x + 164, top - 14}), 7),
      cup);
  p.Fill(Path().Round(x - 226, top - 14, 76, 10, 5).Round(x - 192, top - 90, 8, 80, 4), brass);
  Glow(p, {x - 188, top - 70}, 120, Rgb(255, 236, 170, .5f));
  p.Fill(
      Path().Polygon({{x - 212, top - 134}, {x - 164, top - 134}, {x - 136, top - 80}, {x - 240, top - 80}}),
      Rgb(255, 226, 140));
}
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
void Room(Sketch& p, Chance& r) {  // a cosy room in the evening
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
  for (size_t i = 2; i < cord.size(); i += 6)
    p.Fill(Path().Ellipse(cord[i].x, cord[i].y + 12, 9, 12), Rgb(255, 226, 120));
  Bokeh(p, r, 20, 1920, 800, {Rgb(255, 230, 180)}, 10, 60, .2f);
}

void Place(Sketch& p, const ArtOrder& o) {
  Chance r(o.name);
  int n = o.Number(0);
  Ink a = CampColor(n % 7 + 1), b = CampColor(n % 7 % 2 ? 5 : 1);
  // Strong colours go over into a neighbour of the colour circle: halfway to an opposite one lies grey.
  static constexpr int NEIGHBOURS[] = {6, 3, 1, 6, 1, 1, 4};
  const Ink neighbour = CampColor(NEIGHBOURS[n % 7]);
  if (o.Has("dream") || o.Has("gacha"))
    return Dream(p, r, o.Has("gacha") && !n ? Rgb(255, 120, 190) : a,
                 o.Has("gacha") && !n ? Rgb(130, 120, 255) : neighbour);
  if (o.Has("partyedit")) return Hall(p, r);
  if (o.Has("menu") || o.Has("party") || o.Has("guild") || o.Has("list")) return Menu(p, r, a, b);
  if (o.Has("arena") || o.Has("battle") || o.Has("stage") || o.Has("live")) return Hall(p, r);
  if (o.Has("field") || o.Has("map") || o.Has("quest")) return Meadow(p, r);
  if (o.Has("hotel") || o.Has("dorm") || o.Has("room")) return Room(p, r);
  if (o.Has("night") || o.Has("title")) return NightCity(p, r);
  if (o.Has("passersby")) {
    NightCity(p, r);
    return Places::Passersby(p, r);
  }
  if (o.Has("dawn")) return Dawn(p, r);
  if (o.Has("street")) return Places::Street(p, r, !o.Has("closed"));
  if (o.Has("seaside")) return Places::Seaside(p, r);
  if (o.Has("forest")) return Places::Forest(p, r);
  if (o.Has("rainy") || o.Has("tuto_chara_bg02")) return Studio(p, r, true);  // the second girl loves rain
  if (o.Has("home") || o.Has("lesson")) return Studio(p, r);
  switch (n % 7) {
    case 1:
      return Studio(p, r);
    case 2:
      return Menu(p, r, Rgb(255, 120, 180), Rgb(140, 150, 255));
    case 3:
      return Meadow(p, r);
    case 4:
      return NightCity(p, r);
    case 5:
      return Room(p, r);
    case 6:
      return Hall(p, r);
    default:
      return Dream(p, r, a, neighbour);
  }
}
Sketch Wide(const ArtOrder& o) {  // fills the whole picture, cut where the sides differ
  Sketch p(o.width, o.height);
  float zoom = std::max(float(o.width) / 1920, float(o.height) / 1080), w = float(o.width) / zoom,
        h = float(o.height) / zoom;
  p.Show((1920 - w) / 2, (1080 - h) / 2, w, h);
  return p;
}
Picture Background(const ArtOrder& o) {
  Sketch p = Wide(o);
  Place(p, o);
  return p.Done();
}
int Someone(Chance& r, int camp = 0) {  // of a label, or of any
  std::vector<int> idols;
  for (auto& idol : Sample::Content::Table("MstCharacter"))
    if (!camp || idol["camp_id"] == camp) idols.push_back(idol["default_unit_id"].Or(0));
  return idols[r.Of(int(idols.size()))];
}
std::vector<int> WhoRemembers(const char* key, int number) {  // those of a series, or of a single memory
  std::vector<int> idols;
  for (auto& memory : Sample::Content::Table("MstMemory"))
    if (memory[key] == number)
      idols.push_back(Sample::Content::Find("MstCharacter", "character_id", memory["character_id"])
                          ->Get("default_unit_id")
                          .Or(0));
  return idols;
}
// Side by side on one floor, each with a size and a mood of her own.
void Crowd(Sketch& p, const std::vector<int>& idols, float top, float height, int scene) {
  struct Mood {
    const char *face, *pose;
    float tall;
  };
  static constexpr Mood MOODS[][4] = {
      {{"joy", "wave", .97f}, {"wink", "akimbo", 1.05f}, {"shine", "heart", .92f}, {"happy", "hail", 1}},
      {{"wink", "behind", 1.03f}, {"joy", "heart", .91f}, {"shine", "hail", 1}, {"happy", "akimbo", .96f}}};
  constexpr float FLOOR = 1976;
  for (size_t i = idols.size(); i-- > 0;) {  // a hand lies over the next one's shoulder
    const Mood& mood = MOODS[scene % 2][i % 4];
    Guest(p, idols[i], (float(i) + .5f) / float(idols.size()), FLOOR - (FLOOR - top) / mood.tall,
          height / mood.tall, mood.face, mood.pose);
  }
}

Picture Banner(const ArtOrder& o) {
  Sketch p(o.width, o.height);
  Chance r(o.name);
  float w = 200 * float(o.width) / float(o.height);
  p.Show(0, 0, w, 200);
  int camp = o.Number(0) % 6 + 1;
  Ink c = CampColor(camp), d = CampColor(camp % 6 + 1);
  p.Cover(Wash::Linear(0, 0, Light(c, .15f), w, 200, d));
  for (int i = 0; i * 80 < int(w) + 160; ++i) {
    float x = float(i) * 80;
    p.Fill(Path().Polygon({{x - 60, 0}, {x - 20, 0}, {x - 120, 200}, {x - 160, 200}}), Faint(WHITE, .10f));
  }
  Bokeh(p, r, 16, w, 200, {WHITE}, 4, 26, .25f);
  if (w > 420) Guest(p, Someone(r, camp % 6 + 1), .60f, 150, 760, "wink");
  Guest(p, Someone(r, camp), w > 300 ? .82f : .5f, 120, 700, "happy");
  for (int i = 0; i < 8; ++i) Sparkle(p, r.Real(0, w), r.Real(10, 190), r.Real(8, 20), Faint(WHITE, .9f));
  return p.Done();
}
Picture Still(const ArtOrder& o) {  // a scene with one or two idols
  Sketch p = Wide(o);
  // The pictures of a series of memories (large, small, grey) all show the same scene.
  const bool isMemory = o.Has("memorystill");
  const int number = o.Has("secret") ? o.Number(0) / 100 : o.Number(0);
  Chance r(isMemory ? "memory" + std::to_string(number) : o.name);
  ArtOrder place = o;
  // Other pictures are called after their places, as "still_forest_1".
  auto* series = isMemory ? Sample::Content::Find("MstMemorySeries", "series_id", number) : nullptr;
  place.address = series                         ? Places::NamedIn(series->Get("name").ToText())
                  : o.name.starts_with("still_") ? o.name
                                                 : "scene";
  static constexpr int PLACES_OF_DUNGEONS[] = {3, 1, 4, 6, 0, 1};  // as their names say
  place.numbers = {o.Has("dungeon") ? PLACES_OF_DUNGEONS[(number + 5) % 6] : number + (isMemory ? 2 : 1)};
  Place(p, place);
  p.Blur(std::max(1, o.width / 500));
  Bokeh(p, r, 24, 1920, 1080, {WHITE, Rgb(255, 220, 180)}, 10, 70, .2f);
  static const char* faces[] = {"happy", "joy", "wink", "shine", "cool"};
  // Each stands in the part of the scene that her own memory uncovers.
  const auto friends = isMemory ? WhoRemembers("series_id", number) : std::vector<int>{};
  if (!friends.empty()) {
    Crowd(p, friends, -20, 1560, number);
  } else if (r.Of(2)) {
    int camp = 1 + r.Of(6);
    Guest(p, Someone(r, camp), .34f, 40, 1300, faces[r.Of(5)], "hail");
    Guest(p, Someone(r, camp % 6 + 1), .68f, 90, 1240, faces[r.Of(5)], "akimbo");
  } else {
    Guest(p, Someone(r), r.Real(.38f, .62f), 70, 900, faces[r.Of(5)]);
  }
  if (o.Has("secret"))
    for (auto& c : p.pixels) c.r = c.g = c.b = (c.r * .3f + c.g * .6f + c.b * .1f) * .7f;
  return p.Done();
}
Picture KeyVisual(const ArtOrder& o) {  // everybody on the stage: the movie of the title
  Sketch p = Wide(o);
  Chance r("title");
  Hall(p, r);
  p.Blur(std::max(1, o.width / 700));
  Bokeh(p, r, 40, 1920, 1080, {WHITE, Rgb(255, 180, 220), Rgb(190, 200, 255)}, 10, 60, .3f);
  Guest(p, 500501, .13f, 0, 1500, "joy");
  Guest(p, 300301, .87f, 0, 1500, "wink");
  Guest(p, 200201, .30f, 30, 1400, "happy");
  Guest(p, 400401, .70f, 30, 1400, "cool");
  Guest(p, 100101, .50f, 60, 1300, "shine");
  for (int i = 0; i < 40; ++i)
    Sparkle(p, r.Real(0, 1920), r.Real(0, 1080), r.Real(8, 34), Faint(WHITE, .85f));
  return p.Done();
}
Picture Jacket(const ArtOrder& o) {  // of a song or a memory
  Sketch p(o.width, o.height);
  Chance r(o.name);
  p.Show(0, 0, 1000, 1000 * float(o.height) / float(o.width));
  int camp = o.Number(0) % 6 + 1;
  Ink a = CampColor(camp), b = CampColor((camp + 1 + o.Number(0) / 7) % 7 + 1);
  p.Cover(Wash::Linear(0, 0, Light(a, .4f), 1000, 1000, b));
  switch (r.Of(3)) {
    case 0:
      for (int i = 9; i > 0; --i)
        p.Fill(Path().Ellipse(500, 560, float(i) * 74, float(i) * 74),
               i % 2 ? Faint(WHITE, .35f) : Light(a, .2f));
      break;
    case 1:
      for (int i = 0; i < 12; ++i)
        p.Fill(Path().Star(r.Real(0, 1000), r.Real(0, 1000), r.Real(40, 160), 5, .52f, r.Real(0, 6)),
               Faint(i % 2 ? WHITE : b, .3f));
      break;
    default:
      Rays(p, {500, 520}, 12, 1200, Faint(WHITE, .28f));
  }
  const auto friends = o.Has("memory") ? WhoRemembers("memory_id", o.Number(0)) : std::vector<int>{};
  Guest(p, friends.empty() ? Someone(r, camp) : friends.front(), .5f, 110, 860, r.Of(2) ? "wink" : "shine");
  for (int i = 0; i < 14; ++i)
    Sparkle(p, r.Real(0, 1000), r.Real(0, 1000), r.Real(16, 50), Faint(WHITE, .9f));
  return p.Done();
}
Picture Portrait(const ArtOrder& o, Chance& r, const std::vector<int>& idols) {
  static constexpr void (*places[])(Sketch&, Chance&) = {Meadow, NightCity, Hall};
  Sketch p = Wide(o);
  places[o.Number(0) % std::size(places)](p, r);
  p.Blur(std::max(1, o.width / 200));
  Bokeh(p, r, 30, 1920, 1080, {WHITE, Rgb(255, 200, 230)}, 20, 90, .25f);
  for (int i = 0; i < 16; ++i)
    Sparkle(p, r.Real(0, 1920), r.Real(0, 1080), r.Real(14, 44), Faint(WHITE, .9f));
  if (idols.size() == 1)
    Guest(p, idols[0], .5f, 90, 940, "shine");
  else
    Crowd(p, idols, -60, 1800, o.Number(0));
  return p.Done();
}
Picture StageFilm(const ArtOrder& o) {  // those whose numbers it has, in a concert hall
  if (o.numbers.empty()) return KeyVisual(o);
  ArtOrder hall = o;
  hall.numbers = {2};
  Chance r(o.name);
  return Portrait(hall, r, o.numbers);
}
Picture StoryPanel(const ArtOrder& o) {  // the idol of a memorial story, before the place where it ends
  Chance r(o.name);
  auto* story = Sample::Content::Find("GalgeStory", "galge_id", o.Number(0));
  return Portrait(o, r, {story ? story->Get("pick_up_unit_id").Or(0) : Someone(r)});
}
Picture Trial(const ArtOrder& o) {  // who can be tried: the idol of a trial's story, or all of a dungeon
  std::vector<int> idols;
  for (auto& idol : Sample::Content::Table("EventTrialIdol"))
    if (idol[o.Has("dungeon") ? "dungeon_id" : "event_unit_id"] == o.Number(0))
      idols.push_back(idol["unit_id"].Or(0));
  Chance r(o.name);
  return Portrait(o, r, idols);
}
Picture Stamp(const ArtOrder& o) {  // a face in a round sticker
  Sketch p(o.width, o.height);
  int n = o.Number(0);
  static const char* faces[] = {"happy", "joy", "sad", "angry", "surprise", "wink", "cool", "shine"};
  p.Show(130, 60, 740, 740 * float(o.height) / float(o.width));
  auto& idols = Sample::Content::Table("MstCharacter");
  PaintIdol(p, UnitLook(idols[size_t(n) % idols.size()]["default_unit_id"].Or(0)), faces[n % 8]);
  p.Outline(WHITE, float(o.width) / 40);
  return p.Done();
}

REGISTER ArtPainter("movie/", 1920, 1080, KeyVisual);
REGISTER ArtPainter("movie/vision", 1920, 1080, StageFilm);
REGISTER ArtPainter("bg/", 1920, 1080, Background);
REGISTER ArtPainter("bg_", 1920, 1080, Background);
REGISTER ArtPainter("_bg", 1920, 1080, Background);
REGISTER ArtPainter("background", 1920, 1080, Background);
REGISTER ArtPainter("vignette", 960, 540, Still);
REGISTER ArtPainter("banner", 900, 300, Banner);
REGISTER ArtPainter("event_top_img", 1280, 720, Still);
REGISTER ArtPainter("event_trialidol", 1280, 720, Still);
REGISTER ArtPainter("giftpack/", 900, 300, Banner);
REGISTER ArtPainter("shop_paylist_9", 1920, 1080, Background);
REGISTER ArtPainter("still_", 1280, 720, Still);
REGISTER ArtPainter("still_memory", 1920, 1080, Still);
REGISTER ArtPainter("still_memory_s", 480, 270, Still);
REGISTER ArtPainter("memory_secret", 480, 270, Still);
REGISTER ArtPainter("icon_memory", 256, 256, Jacket);
REGISTER ArtPainter("jacket", 512, 512, Jacket);
REGISTER ArtPainter("lesson_poster", 420, 594, Jacket);
REGISTER ArtPainter("panel_galge", 508, 520, StoryPanel);
REGISTER ArtPainter("thumbnail_galge", 640, 360, StoryPanel);
REGISTER ArtPainter("img_stamp", 300, 300, Stamp);
REGISTER ArtPainter("img_content_release", 900, 420, Still);
REGISTER ArtPainter("img_dungeon_top", 900, 420, Still);
REGISTER ArtPainter("img_dungeon_top_00006", 1476, 940, Trial);  // its window is that of the large events
REGISTER ArtPainter("thumbnail_trial", 640, 360, Trial);
REGISTER ArtPainter("tutorial", 1280, 720, Still);
}  // namespace
