#include "Sample/Art/ItemDrawings.h"

#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolLook.h"

using namespace Engine;
using Brushes::WHITE;

namespace {
const Ink GOLD = Rgb(255, 208, 84), LINE = Rgb(84, 52, 96);

void Glint(Sketch& p, float x, float y, float r) { Brushes::Sparkle(p, x, y, r, WHITE); }
void Shine(Sketch& p, float x, float y, float r) {
  p.Fill(Path().Ellipse(x, y, r, r * .55f, -.7f), Faint(WHITE, .75f));
}

void Gem(Sketch& p, Ink a) {
  const Ink b = Rgb(150, 110, 255);
  p.Fill(Path().Polygon({{54, 30}, {146, 30}, {184, 80}, {100, 180}, {16, 80}}),
         Wash::Linear(20, 30, a, 180, 180, b));
  p.Fill(Path().Polygon({{54, 30}, {72, 80}, {16, 80}}), Light(a, .55f));
  p.Fill(Path().Polygon({{54, 30}, {146, 30}, {128, 80}, {72, 80}}), Light(a, .78f));
  p.Fill(Path().Polygon({{146, 30}, {184, 80}, {128, 80}}), Light(b, .35f));
  p.Fill(Path().Polygon({{72, 80}, {128, 80}, {100, 180}}), Faint(WHITE, .38f));
  p.Fill(Path().Polygon({{16, 80}, {72, 80}, {100, 180}}), Faint(Dark(a, .4f), .18f));
  Glint(p, 150, 40, 26);
}
enum Mark { STAR, HEART, CROWN, SPARK, PAW, FISH };
template <Mark mark>
void Coin(Sketch& p, Ink ink) {
  const Ink a = Light(ink, .45f), b = ink;
  p.Fill(Path().Ellipse(100, 108, 80, 80), Dark(b, .28f));
  p.Fill(Path().Ellipse(100, 98, 80, 80), Down(Light(a, .35f), 20, b, 180));
  p.Fill(Path().Ellipse(100, 98, 62, 62), Down(b, 40, a, 160));
  Ink c = Light(a, .72f);
  if (mark == STAR) p.Fill(Path().Star(100, 100, 46, 5, .52f), c);
  if (mark == HEART) p.Fill(Path().Heart(100, 100, 42), c);
  if (mark == CROWN)
    p.Fill(Path().Polygon({{62, 126}, {62, 74}, {82, 96}, {100, 62}, {118, 96}, {138, 74}, {138, 126}}), c);
  if (mark == SPARK) p.Fill(Path().Star(100, 98, 48, 4, .38f), c);
  if (mark == PAW) {
    p.Fill(Path().Ellipse(100, 116, 27, 21), c);
    for (float x : {-34.f, -13.f, 13.f, 34.f})
      p.Fill(Path().Ellipse(100 + x, 66 + std::abs(x) * .7f, 10, 13), c);
  }
  if (mark == FISH) {
    p.Fill(Path().Ellipse(90, 98, 38, 25).Polygon({{116, 98}, {146, 74}, {146, 122}}), c);
    p.Fill(Path().Ellipse(72, 93, 5, 5), b);
  }
  p.Fill(Path().Stroke(CurvePoints({38, 84}, {46, 50}, {70, 34}, {96, 30}), 7, 4), Faint(WHITE, .8f));
}
void Flask(Sketch& p, Ink c) {
  p.Fill(Path()
             .Move(80, 24)
             .Line(120, 24)
             .Line(120, 66)
             .Curve(170, 90, 176, 180, 100, 182)
             .Curve(24, 180, 30, 90, 80, 66),
         Down(Light(c, .85f), 24, Light(c, .5f), 180));
  p.Fill(
      Path().Move(36, 118).Bend(70, 104, 100, 116).Bend(132, 128, 163, 114).Curve(168, 178, 32, 178, 36, 118),
      Down(Light(c, .2f), 110, Dark(c, .1f), 176));
  p.Fill(Path().Round(72, 12, 56, 24, 8), Down(Rgb(226, 180, 140), 12, Rgb(176, 120, 92), 36));
  for (int i = 0; i < 4; ++i)
    p.Fill(Path().Ellipse(70 + float(i) * 20, 150 - float(i % 2) * 18, 5 + float(i % 3), 5 + float(i % 3)),
           Faint(WHITE, .55f));
  Shine(p, 58, 100, 14);
}
void Ticket(Sketch& p, Ink c) {
  Path t;
  t.Move(16, 54)
      .Line(184, 54)
      .Line(184, 84)
      .Curve(164, 88, 164, 112, 184, 116)
      .Line(184, 146)
      .Line(16, 146)
      .Line(16, 116)
      .Curve(36, 112, 36, 88, 16, 84);
  p.Fill(t, Wash::Linear(16, 54, Light(c, .35f), 184, 146, c));
  p.Fill(Path().Round(46, 66, 108, 68, 8), Faint(WHITE, .3f));
  p.Fill(Path().Star(100, 102, 33, 5, .52f), Rgb(255, 250, 220));
  for (float x : {38.f, 162.f})
    for (int i = 0; i < 6; ++i)
      p.Fill(Path().Ellipse(x, 64 + float(i) * 14.5f, 2.6f, 2.6f), Faint(WHITE, .8f));
}
void Note(Sketch& p, Ink c) {
  Wash w = Down(Light(c, .3f), 30, c, 180);
  p.Fill(Path().Stroke({{68, 62}, {68, 148}}, 14), w);
  p.Fill(Path().Stroke({{148, 44}, {148, 130}}, 14), w);
  p.Fill(Path().Polygon({{61, 48}, {155, 26}, {155, 62}, {61, 84}}), w);
  p.Fill(Path().Ellipse(48, 150, 30, 23, -.3f), w);
  p.Fill(Path().Ellipse(128, 132, 30, 23, -.3f), w);
  Shine(p, 40, 142, 9);
}
void Gift(Sketch& p, Ink c) {
  p.Fill(Path().Round(30, 76, 140, 104, 14), Down(Light(c, .25f), 76, Dark(c, .06f), 180));
  p.Fill(Path().Round(22, 56, 156, 38, 11), Light(c, .5f));
  p.Fill(Path().Round(86, 56, 28, 124, 2), Rgb(255, 244, 210));
  for (float k : {-1.f, 1.f})
    p.Fill(Path()
               .Move(100, 56)
               .Curve(100 + k * 20, 10, 100 + k * 72, 16, 100 + k * 60, 44)
               .Curve(100 + k * 50, 62, 100 + k * 20, 60, 100, 56),
           Down(Rgb(255, 240, 180), 14, Rgb(255, 200, 110), 60));
  p.Fill(Path().Ellipse(100, 54, 13, 12), Rgb(255, 226, 140));
}
void Book(Sketch& p, Ink c) {
  p.Fill(Path().Round(36, 24, 128, 156, 10), Dark(c, .2f));
  p.Fill(Path().Round(48, 152, 112, 20, 4), Rgb(255, 250, 240));
  p.Fill(Path().Round(36, 20, 124, 136, 10), Down(Light(c, .25f), 20, c, 156));
  p.Fill(Path().Round(36, 20, 20, 136, 6), Dark(c, .16f));
  p.Fill(Path().Star(108, 84, 38, 5, .52f), GOLD);
}
void Story(Sketch& p, Ink c) {  // an open book
  p.Fill(Path().Round(10, 46, 180, 126, 12), Down(Light(c, .15f), 46, c, 172));
  for (float k : {-1.f, 1.f}) {
    p.Fill(Path()
               .Move(100, 50)
               .Curve(100 + k * 24, 28, 100 + k * 60, 28, 100 + k * 80, 38)
               .Line(100 + k * 80, 154)
               .Curve(100 + k * 60, 144, 100 + k * 24, 144, 100, 164),
           Wash::Linear(100, 0, Rgb(226, 214, 236), 100 + k * 40, 0, Rgb(255, 252, 246)));
    for (int i = 0; i < 3; ++i)
      p.Fill(Path().Stroke({{100 + k * 18, 100 + float(i) * 18}, {100 + k * 64, 90 + float(i) * 18}}, 6),
             Faint(LINE, .3f));
  }
  p.Fill(Path().Star(54, 62, 17), GOLD);
  p.Fill(Path().Heart(146, 64, 13), c);
}
void Microphone(Sketch& p, Ink c) {
  p.Fill(Path().Stroke({{122, 84}, {44, 172}}, 26, 18),
         Wash::Linear(40, 80, Light(c, .2f), 130, 180, Dark(c, .15f)));
  p.Fill(Path().Stroke({{104, 92}, {120, 108}}, 12), GOLD);
  p.Fill(Path().Ellipse(134, 66, 42, 42), Wash::Radial(122, 52, 66, Rgb(250, 250, 255), Rgb(156, 150, 184)));
  for (int i = -2; i <= 2; ++i) {
    p.Fill(Path().Stroke({{134 + float(i) * 15, 32}, {134 + float(i) * 15, 100}}, 1.6f),
           Faint(Rgb(110, 100, 140), .35f));
    p.Fill(Path().Stroke({{100, 66 + float(i) * 15}, {168, 66 + float(i) * 15}}, 1.6f),
           Faint(Rgb(110, 100, 140), .35f));
  }
}
void Shoes(Sketch& p, Ink c) {
  for (float dx : {-26.f, 22.f})
    p.Fill(Path()
               .Move(60 + dx, 46)
               .Line(112 + dx, 46)
               .Line(112 + dx, 110)
               .Curve(150 + dx, 120, 168 + dx, 136, 166 + dx, 160)
               .Line(60 + dx, 160),
           Down(Light(c, dx > 0 ? .35f : .1f), 46, c, 160));
  p.Fill(Path().Round(78, 152, 114, 16, 8), WHITE);
  for (int i = 0; i < 3; ++i)
    p.Fill(Path().Stroke({{92, 72 + float(i) * 20}, {126, 66 + float(i) * 20}}, 6), WHITE);
}
void DressUp(Sketch& p, Ink c) {
  p.Fill(Path()
             .Move(72, 26)
             .Bend(100, 50, 128, 26)
             .Line(140, 80)
             .Curve(150, 120, 178, 140, 184, 172)
             .Bend(100, 196, 16, 172)
             .Curve(22, 140, 50, 120, 60, 80),
         Down(Light(c, .35f), 26, c, 180));
  p.Fill(Path().Round(58, 78, 84, 14, 6), WHITE);
  for (int i = -4; i <= 4; ++i)
    p.Fill(Path().Ellipse(100 + float(i) * 19, 178 - float(i * i) * .5f, 12, 9), WHITE);
  p.Fill(Path().Star(100, 58, 14, 5, .5f), GOLD);
}
void Ring(Sketch& p, Ink c) {
  p.Fill(Path().Ellipse(100, 122, 60, 60).Hole(Path().Ellipse(100, 122, 42, 42).shapes[0]),
         Down(Light(GOLD, .5f), 60, Dark(GOLD, .18f), 182));
  p.Fill(Path().Polygon({{70, 22}, {130, 22}, {150, 48}, {100, 96}, {50, 48}}),
         Down(Light(c, .5f), 22, c, 96));
  p.Fill(Path().Polygon({{84, 48}, {116, 48}, {100, 96}}), Faint(WHITE, .5f));
  Glint(p, 138, 24, 20);
}
void Crystal(Sketch& p, Ink c) {
  for (auto [x, h, w, l] :
       {std::tuple{54.f, 70.f, 22.f, .1f}, {146.f, 60.f, 22.f, .05f}, {100.f, 20.f, 32.f, .3f}}) {
    p.Fill(
        Path().Polygon(
            {{x, h}, {x + w, h + w * 1.2f}, {x + w * .8f, 168}, {x - w * .8f, 168}, {x - w, h + w * 1.2f}}),
        Down(Light(c, .4f + l), h, c, 170));
    p.Fill(Path().Polygon({{x, h},
                           {x + w * .3f, h + w * 1.4f},
                           {x + w * .2f, 168},
                           {x - w * .8f, 168},
                           {x - w, h + w * 1.2f}}),
           Faint(WHITE, .3f));
  }
  p.Fill(Path().Ellipse(100, 172, 76, 14), Dark(c, .35f));
}
void Charm(Sketch& p, Ink c) {
  p.Fill(Path().Stroke(CurvePoints({76, 50}, {70, 4}, {130, 4}, {124, 50}), 7), GOLD);
  p.Fill(Path().Move(62, 46).Line(138, 46).Line(158, 72).Line(152, 180).Line(48, 180).Line(42, 72),
         Down(Light(c, .25f), 46, c, 180));
  p.Fill(Path().Round(70, 76, 60, 88, 8), Rgb(255, 248, 232));
  p.Fill(Path().Heart(100, 118, 22), c);
}
void CandyStar(Sketch& p, Ink c) {
  p.Fill(Path().Star(100, 106, 90, 5, .56f), Down(Light(c, .45f), 20, c, 190));
  p.Fill(Path().Star(100, 106, 58, 5, .56f), Light(c, .62f));
  Shine(p, 76, 74, 14);
}
void Spool(Sketch& p, Ink c) {  // of thread
  const Ink wood = Rgb(226, 178, 132);
  p.Fill(Path().Round(60, 44, 80, 112, 6), Wash::Linear(60, 0, Light(c, .4f), 140, 0, Dark(c, .08f)));
  for (int i = 0; i < 8; ++i) {
    const float y = 54 + float(i) * 13;
    p.Fill(Path().Stroke({{64, y}, {136, y - 8}}, 3), Faint(Dark(c, .35f), .4f));
  }
  p.Fill(Path().Stroke(CurvePoints({132, 130}, {176, 130}, {150, 172}, {186, 176}), 6), c);
  for (float y : {22.f, 152.f})
    p.Fill(Path().Round(42, y, 116, 26, 12), Down(Light(wood, .4f), y, wood, y + 26));
}
void Drop(Sketch& p, Ink c) {
  p.Fill(Path()
             .Move(100, 12)
             .Curve(126, 68, 162, 98, 162, 132)
             .Curve(162, 168, 134, 190, 100, 190)
             .Curve(66, 190, 38, 168, 38, 132)
             .Curve(38, 98, 74, 68, 100, 12),
         Down(Light(c, .6f), 30, c, 180));
  p.Fill(Path().Stroke(CurvePoints({62, 136}, {64, 158}, {80, 170}, {96, 172}), 10, 5), Faint(WHITE, .8f));
  Shine(p, 82, 92, 13);
}
void Jar(Sketch& p, Ink c) {  // of powder
  p.Fill(Path().Round(36, 58, 128, 128, 32), Down(Rgb(244, 250, 255), 58, Rgb(206, 220, 242), 186));
  p.Fill(Path()
             .Move(46, 116)
             .Bend(74, 92, 104, 108)
             .Bend(130, 118, 154, 102)
             .Line(154, 150)
             .Bend(154, 176, 128, 176)
             .Line(72, 176)
             .Bend(46, 176, 46, 150),
         Down(Light(c, .35f), 100, c, 176));
  for (auto [x, y, r] : {std::tuple{76.f, 138.f, 11.f}, {122.f, 130.f, 14.f}, {104.f, 160.f, 9.f}})
    Glint(p, x, y, r);
  p.Fill(Path().Round(48, 26, 104, 36, 10), Down(Rgb(238, 192, 150), 26, Rgb(196, 140, 104), 62));
  p.Fill(Path().Stroke({{52, 80}, {52, 108}}, 9), Faint(WHITE, .9f));
}
void Pouch(Sketch& p, Ink c) {
  p.Fill(Path().Polygon({{62, 18}, {82, 32}, {100, 16}, {118, 32}, {138, 18}, {124, 64}, {76, 64}}),
         Light(c, .3f));
  p.Fill(Path().Move(76, 62).Curve(16, 96, 8, 184, 60, 186).Line(140, 186).Curve(192, 184, 184, 96, 124, 62),
         Down(Light(c, .25f), 62, Dark(c, .06f), 186));
  p.Fill(Path().Round(66, 54, 68, 16, 8), GOLD);
  p.Fill(Path().Star(100, 128, 34, 5, .52f), Rgb(255, 246, 210));
}
void Clock(Sketch& p, Ink c) {
  for (float k : {-1.f, 1.f}) p.Fill(Path().Ellipse(100 + k * 52, 34, 28, 20, k * .7f), Light(c, .2f));
  p.Fill(Path().Ellipse(100, 108, 80, 80), Down(Light(c, .3f), 28, c, 188));
  p.Fill(Path().Ellipse(100, 108, 60, 60), Rgb(255, 252, 244));
  for (int i = 0; i < 12; ++i) {
    const float angle = float(i) * .5236f;
    p.Fill(Path().Ellipse(100 + 50 * std::cos(angle), 108 + 50 * std::sin(angle), 4, 4), Dark(c, .2f));
  }
  p.Fill(Path().Stroke({{100, 108}, {100, 70}}, 9).Stroke({{100, 108}, {126, 122}}, 9), LINE);
}
void Envelope(Sketch& p, Ink c) {  // with a seal
  p.Fill(Path().Round(14, 44, 172, 120, 14), Down(Rgb(255, 255, 252), 44, Light(c, .72f), 164));
  p.Fill(Path().Stroke({{20, 156}, {78, 106}}, 5).Stroke({{180, 156}, {122, 106}}, 5), Light(c, .4f));
  p.Fill(Path().Move(16, 50).Line(184, 50).Line(112, 118).Bend(100, 128, 88, 118), Light(c, .45f));
  p.Fill(Path().Ellipse(100, 112, 30, 30), Down(Light(c, .1f), 82, Dark(c, .12f), 142));
  p.Fill(Path().Heart(100, 112, 15), WHITE);
}
void Paper(Sketch& p, Ink c) {  // a list on a board
  p.Fill(Path().Round(34, 24, 132, 162, 14), Down(Light(c, .2f), 24, c, 186));
  p.Fill(Path().Round(46, 42, 108, 132, 6), Rgb(255, 253, 246));
  p.Fill(Path().Round(72, 12, 56, 30, 10), GOLD);
  for (int i = 0; i < 4; ++i) {
    const float y = 66 + float(i) * 25;
    p.Fill(Path().Star(64, y, 9, 5, .5f), c);
    p.Fill(Path().Round(80, y - 5, i % 2 ? 48 : 62, 10, 5), Faint(LINE, .35f));
  }
}
void Pattern(Sketch& p, Ink c) {  // of a costume, cut from paper
  p.Fill(Path().Polygon({{22, 18}, {158, 18}, {180, 40}, {180, 184}, {22, 184}}),
         Down(Rgb(255, 253, 246), 18, Rgb(240, 230, 216), 184));
  p.Fill(Path().Polygon({{158, 18}, {180, 40}, {158, 40}}), Rgb(218, 206, 192));
  p.Fill(Path().Move(80, 46).Bend(100, 62, 120, 46).Line(126, 92).Line(156, 160).Line(44, 160).Line(74, 92),
         Light(c, .55f));
  const std::vector<Vector2> edge{{80, 46}, {74, 92}, {44, 160}, {156, 160}, {126, 92}, {120, 46}};
  for (size_t i = 0; i + 1 < edge.size(); ++i)
    for (float t = .1f; t < 1; t += .25f)
      p.Fill(Path().Stroke(
                 {edge[i] + (edge[i + 1] - edge[i]) * t, edge[i] + (edge[i + 1] - edge[i]) * (t + .12f)}, 5),
             c);
}
void Lace(Sketch& p, Ink c) {
  p.Fill(Path().Star(100, 100, 92, 14, .84f), Down(WHITE, 10, Light(c, .6f), 190));
  for (int i = 0; i < 14; ++i) {
    const float angle = float(i) * .4488f;
    p.Fill(Path().Ellipse(100 + 66 * std::cos(angle), 100 + 66 * std::sin(angle), 8, 8), c);
    p.Fill(Path().Ellipse(100 + 42 * std::cos(angle + .22f), 100 + 42 * std::sin(angle + .22f), 5, 5), c);
  }
  p.Fill(Path().Ellipse(100, 100, 25, 25), Light(c, .3f));
  p.Fill(Path().Heart(100, 101, 13), WHITE);
}
void Brilliant(Sketch& p, Ink c) {  // a round cut stone
  auto corner = [](int i, float reach) {
    const float angle = float(i) * .7854f + .3927f;
    return Vector2{100 + reach * std::cos(angle), 100 + reach * std::sin(angle)};
  };
  for (int i = 0; i < 8; ++i) {
    p.Fill(Path().Polygon({corner(i, 88), corner(i + 1, 88), corner(i + 1, 46), corner(i, 46)}),
           Light(c, .1f + .22f * float((i * 3 + 2) % 4)));
    p.Fill(Path().Polygon({{100, 100}, corner(i, 48), corner(i + 1, 48)}),
           Light(c, .62f - .12f * float(i % 2)));
  }
  Glint(p, 148, 46, 26);
}
void Stamp(Sketch& p, Ink c) {
  p.Fill(Path().Round(82, 52, 36, 80, 12), Rgb(190, 134, 100));
  p.Fill(Path().Ellipse(100, 46, 36, 34), Down(Rgb(246, 204, 164), 12, Rgb(200, 144, 108), 80));
  p.Fill(Path().Round(38, 116, 124, 42, 14), Down(Light(c, .3f), 116, c, 158));
  p.Fill(Path().Round(48, 156, 104, 20, 4), LINE);
  p.Fill(Path().Star(100, 137, 16, 5, .52f), WHITE);
}
void Shard(Sketch& p, Ink c) {  // broken off something that shone
  p.Fill(Path().Polygon({{58, 40}, {128, 12}, {172, 78}, {136, 186}, {72, 164}, {30, 104}}),
         Wash::Linear(30, 20, Light(c, .35f), 170, 186, c));
  p.Fill(Path().Polygon({{58, 40}, {128, 12}, {98, 84}}), Light(c, .8f));
  p.Fill(Path().Polygon({{58, 40}, {98, 84}, {30, 104}}), Light(c, .5f));
  p.Fill(Path().Polygon({{98, 84}, {172, 78}, {136, 186}}), Faint(Dark(c, .3f), .22f));
  Glint(p, 150, 36, 24);
}
void Cog(Sketch& p, Ink c) {
  p.Fill(Path().Star(100, 100, 90, 9, .8f), Down(Light(c, .45f), 10, c, 190));
  p.Fill(Path().Ellipse(100, 100, 46, 46), Light(c, .7f));
  p.Fill(Path().Heart(100, 102, 27), c);
}
void Buckle(Sketch& p, Ink c) {
  p.Fill(Path().Round(24, 42, 152, 116, 32).Hole(Path().Round(48, 66, 104, 68, 16).shapes[0]),
         Down(Light(c, .65f), 42, Dark(c, .1f), 158));
  p.Fill(Path().Round(88, 30, 24, 140, 10), Down(Light(c, .3f), 30, c, 170));
  p.Fill(Path().Stroke({{100, 100}, {172, 100}}, 16, 11), Light(c, .55f));
  Glint(p, 52, 52, 22);
}
void Chest(Sketch& p, Ink c) {
  p.Fill(Path().Move(22, 98).Curve(22, 26, 178, 26, 178, 98), Down(Light(c, .4f), 40, c, 98));
  p.Fill(Path().Round(22, 94, 156, 84, 12), Down(c, 94, Dark(c, .22f), 178));
  for (float x : {44.f, 138.f}) p.Fill(Path().Round(x, 50, 18, 128, 4), GOLD);
  p.Fill(Path().Round(18, 88, 164, 16, 6), GOLD);
  p.Fill(Path().Round(80, 80, 40, 46, 10), Light(GOLD, .4f));
  p.Fill(Path().Ellipse(100, 100, 8, 8).Round(96, 100, 8, 16, 3), LINE);
}
void Medal(Sketch& p, Ink c) {
  p.Fill(Path().Polygon({{44, 10}, {84, 10}, {116, 88}, {84, 96}}), Light(c, .1f));
  p.Fill(Path().Polygon({{156, 10}, {116, 10}, {84, 88}, {116, 96}}), Dark(c, .12f));
  p.Fill(Path().Ellipse(100, 128, 60, 60), Down(Light(GOLD, .5f), 68, Dark(GOLD, .14f), 188));
  p.Fill(Path().Ellipse(100, 128, 45, 45), GOLD);
  p.Fill(Path().Star(100, 130, 34, 5, .52f), Rgb(255, 250, 220));
}
void Trophy(Sketch& p, Ink c) {
  for (float k : {-1.f, 1.f})
    p.Fill(Path().Stroke(
               CurvePoints({100 + k * 46, 36}, {100 + k * 104, 26}, {100 + k * 88, 98}, {100 + k * 34, 100}),
               12),
           Dark(c, .1f));
  p.Fill(Path().Polygon({{90, 120}, {110, 120}, {114, 160}, {86, 160}}), Dark(c, .12f));
  p.Fill(Path().Move(42, 20).Line(158, 20).Curve(158, 92, 134, 126, 100, 126).Curve(66, 126, 42, 92, 42, 20),
         Wash::Linear(42, 0, Light(c, .55f), 158, 0, c));
  p.Fill(Path().Round(56, 156, 88, 30, 8), Down(Light(LINE, .3f), 156, LINE, 186));
  p.Fill(Path().Star(100, 68, 30, 5, .52f), WHITE);
}
void Shield(Sketch& p, Ink c) {
  p.Fill(Path()
             .Move(100, 14)
             .Bend(140, 40, 176, 38)
             .Curve(182, 118, 150, 166, 100, 190)
             .Curve(50, 166, 18, 118, 24, 38)
             .Bend(60, 40, 100, 14),
         Down(Light(GOLD, .4f), 14, GOLD, 190));
  p.Fill(Path()
             .Move(100, 34)
             .Bend(134, 54, 160, 53)
             .Curve(164, 112, 138, 150, 100, 170)
             .Curve(62, 150, 36, 112, 40, 53)
             .Bend(66, 54, 100, 34),
         Down(Light(c, .3f), 34, c, 170));
  p.Fill(Path().Star(100, 102, 38, 5, .52f), WHITE);
}
void PenLight(Sketch& p, Ink c) {
  p.Fill(Path().Stroke({{112, 92}, {160, 28}}, 52), Faint(Light(c, .5f), .55f));
  p.Fill(Path().Stroke({{108, 98}, {158, 32}}, 32), Wash::Linear(108, 98, c, 158, 32, Light(c, .6f)));
  p.Fill(Path().Stroke({{114, 84}, {150, 36}}, 8), Faint(WHITE, .85f));
  p.Fill(Path().Stroke({{44, 180}, {92, 118}}, 34), Rgb(246, 242, 252));
  p.Fill(Path().Stroke({{88, 106}, {108, 122}}, 14), Dark(c, .15f));
  p.Fill(Path().Heart(66, 150, 12), c);
}
void Fruit(Sketch& p, Ink c) {
  p.Fill(Path()
             .Move(100, 58)
             .Curve(140, 28, 186, 56, 180, 110)
             .Curve(176, 160, 140, 192, 100, 180)
             .Curve(60, 192, 24, 160, 20, 110)
             .Curve(14, 56, 60, 28, 100, 58),
         Down(Light(c, .35f), 44, Dark(c, .05f), 188));
  p.Fill(Path().Stroke(CurvePoints({100, 62}, {98, 44}, {104, 30}, {114, 18}), 9), Rgb(150, 104, 80));
  p.Fill(Path().Move(108, 44).Curve(120, 14, 150, 10, 168, 18).Curve(158, 42, 136, 52, 108, 44),
         Rgb(110, 196, 96));
  Shine(p, 56, 92, 16);
}
void Pen(Sketch& p, Ink c) {
  p.Fill(Path().Stroke({{74, 132}, {156, 40}}, 36),
         Wash::Linear(80, 60, Light(c, .35f), 150, 130, Dark(c, .08f)));
  p.Fill(Path().Polygon({{58, 116}, {90, 144}, {26, 182}}), Rgb(255, 236, 206));
  p.Fill(Path().Polygon({{40, 152}, {56, 166}, {26, 182}}), LINE);
  p.Fill(Path().Stroke({{128, 48}, {150, 68}}, 9), GOLD);
  Shine(p, 104, 84, 11);
}
void Bell(Sketch& p, Ink c) {
  p.Fill(Path().Ellipse(100, 170, 17, 16), Dark(c, .3f));
  p.Fill(Path()
             .Move(100, 28)
             .Curve(156, 30, 150, 112, 178, 148)
             .Bend(178, 162, 164, 162)
             .Line(36, 162)
             .Bend(22, 162, 22, 148)
             .Curve(50, 112, 44, 30, 100, 28),
         Down(Light(c, .55f), 28, c, 162));
  p.Fill(Path().Round(26, 138, 148, 13, 6), Light(c, .6f));
  for (float k : {-1.f, 1.f}) p.Fill(Path().Ellipse(100 + k * 23, 24, 22, 14, k * .4f), Rgb(255, 110, 150));
  p.Fill(Path().Ellipse(100, 26, 9, 9), Rgb(255, 200, 214));
  Shine(p, 74, 78, 13);
}
void Bookmark(Sketch& p, Ink c) {  // with a clover
  p.Fill(Path().Stroke(CurvePoints({100, 36}, {90, 4}, {130, 0}, {148, 20}), 6), Rgb(255, 120, 160));
  p.Fill(Path().Move(56, 26).Line(144, 26).Line(144, 188).Line(100, 160).Line(56, 188),
         Down(Rgb(255, 253, 240), 26, Light(c, .65f), 188));
  p.Fill(Path().Stroke(CurvePoints({100, 100}, {100, 118}, {104, 130}, {114, 138}), 6), Dark(c, .15f));
  for (int i = 0; i < 4; ++i) {
    const float angle = float(i) * 1.5708f + .7854f;
    p.Fill(Path().Ellipse(100 + 19 * std::cos(angle), 90 + 19 * std::sin(angle), 17, 17), c);
  }
}
void Armband(Sketch& p, Ink c) {
  p.Fill(Path().Ellipse(100, 56, 78, 26), Dark(c, .35f));
  p.Fill(Path().Move(22, 56).Curve(22, 92, 178, 92, 178, 56).Line(178, 132).Curve(178, 176, 22, 176, 22, 132),
         Wash::Linear(22, 0, Light(c, .3f), 178, 0, Dark(c, .08f)));
  p.Fill(Path().Star(100, 122, 32, 5, .52f), WHITE);
}
void PaperFan(Sketch& p, Ink c) {  // folded, and loud
  for (int i = 0; i < 7; ++i) {
    auto tip = [](int k) {
      return Vector2{100 + 112 * std::sin((float(k) - 3.5f) * .21f),
                     150 - 132 * std::cos((float(k) - 3.5f) * .21f)};
    };
    p.Fill(Path().Polygon({{100, 150}, tip(i), tip(i + 1)}), i % 2 ? Rgb(226, 226, 240) : WHITE);
  }
  p.Fill(Path().Round(84, 128, 32, 62, 8), Down(Light(c, .2f), 128, c, 190));
}
void RoundFan(Sketch& p, Ink c) {
  p.Fill(Path().Round(90, 120, 20, 72, 8), Rgb(240, 206, 160));
  p.Fill(Path().Ellipse(100, 80, 84, 72), Down(Light(c, .25f), 8, Dark(c, .1f), 152));
  p.Fill(Path().Star(100, 82, 42, 5, .52f), Rgb(255, 246, 200));
  for (auto [x, y, r] : {std::tuple{48.f, 62.f, 13.f}, {150.f, 56.f, 15.f}, {142.f, 112.f, 11.f}})
    Glint(p, x, y, r);
}
void Ribbon(Sketch& p, Ink c) {
  for (float k : {-1.f, 1.f}) {
    p.Fill(
        Path().Polygon(
            {{100, 92}, {100 + k * 30, 92}, {100 + k * 66, 176}, {100 + k * 38, 166}, {100 + k * 20, 186}}),
        Dark(c, .1f));
    p.Fill(Path()
               .Move(100, 84)
               .Curve(100 + k * 40, 20, 100 + k * 104, 22, 100 + k * 88, 84)
               .Curve(100 + k * 104, 140, 100 + k * 40, 146, 100, 84),
           Down(Light(c, .35f), 36, c, 134));
  }
  p.Fill(Path().Round(80, 62, 40, 46, 14), Light(c, .45f));
}
void Record(Sketch& p, Ink c) {
  p.Fill(Path().Ellipse(92, 108, 80, 80), Down(Rgb(92, 72, 132), 28, Rgb(52, 38, 84), 188));
  for (float r : {68.f, 56.f}) p.Fill(Path().Ellipse(92, 108, r, r), Faint(WHITE, .1f));
  p.Fill(Path().Ellipse(92, 108, 36, 36), c);
  p.Fill(Path().Ellipse(92, 108, 8, 8), WHITE);
  const Ink note = Rgb(255, 208, 84);
  p.Fill(Path().Ellipse(122, 84, 20, 15, -.3f).Ellipse(172, 74, 20, 15, -.3f), note);
  p.Fill(Path().Polygon(
             {{132, 84}, {132, 22}, {192, 10}, {192, 74}, {180, 74}, {180, 34}, {144, 41}, {144, 84}}),
         note);
}

struct Look {
  std::string_view name;
  void (*draw)(Sketch&, Ink);
};
constexpr Look LOOKS[] = {{"armband", Armband},
                          {"bell", Bell},
                          {"book", Book},
                          {"bookmark", Bookmark},
                          {"brilliant", Brilliant},
                          {"buckle", Buckle},
                          {"candy_star", CandyStar},
                          {"charm", Charm},
                          {"chest", Chest},
                          {"clock", Clock},
                          {"cog", Cog},
                          {"coin", Coin<STAR>},
                          {"crown_coin", Coin<CROWN>},
                          {"crystal", Crystal},
                          {"dress", DressUp},
                          {"drop", Drop},
                          {"envelope", Envelope},
                          {"fish_coin", Coin<FISH>},
                          {"flask", Flask},
                          {"fruit", Fruit},
                          {"gem", Gem},
                          {"gift", Gift},
                          {"heart_coin", Coin<HEART>},
                          {"jar", Jar},
                          {"lace", Lace},
                          {"medal", Medal},
                          {"microphone", Microphone},
                          {"note", Note},
                          {"paper", Paper},
                          {"paper_fan", PaperFan},
                          {"pattern", Pattern},
                          {"paw_coin", Coin<PAW>},
                          {"pen", Pen},
                          {"penlight", PenLight},
                          {"pouch", Pouch},
                          {"record", Record},
                          {"ribbon", Ribbon},
                          {"ring", Ring},
                          {"round_fan", RoundFan},
                          {"shard", Shard},
                          {"shield", Shield},
                          {"shoes", Shoes},
                          {"spark_coin", Coin<SPARK>},
                          {"spool", Spool},
                          {"stamp", Stamp},
                          {"story", Story},
                          {"ticket", Ticket},
                          {"trophy", Trophy}};
}  // namespace

void DrawItem(Sketch& on, std::string_view look, Ink ink) {
  const Look* found = std::ranges::find(LOOKS, look, &Look::name);
  (found == std::end(LOOKS) ? Gift : found->draw)(on, ink);
}
Ink InkOf(int number) { return CampColor(int(uint32_t(number) * 2654435761u >> 9) % 7 + 1); }
