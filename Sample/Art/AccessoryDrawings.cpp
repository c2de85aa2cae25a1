#include "Sample/Art/Brushes.h"
#include "Sample/Art/ItemDrawings.h"

using namespace Engine;
using Brushes::WHITE;

namespace {
const Ink GOLDEN = Rgb(255, 208, 84), SEAM = Rgb(84, 52, 96, .3f);

Wash Fabric(Ink c) { return Down(Light(c, .35f), 20, c, 184); }
template <class F>
void OnBothSides(F draw) {
  for (float k : {-1.f, 1.f}) draw(k);
}

void StageMicrophone(Sketch& p, Ink c) { DrawItem(p, "microphone", c); }
void Jacket(Sketch& p, Ink c) {
  OnBothSides([&](float k) {
    p.Fill(Path().Polygon({{100 + k * 46, 30},
                           {100 + k * 74, 44},
                           {100 + k * 94, 146},
                           {100 + k * 62, 152},
                           {100 + k * 44, 80}}),
           Down(Light(c, .2f), 30, Dark(c, .1f), 150));
  });
  p.Fill(Path().Polygon({{54, 30}, {146, 30}, {152, 178}, {48, 178}}), Fabric(c));
  p.Fill(Path().Polygon({{76, 24}, {124, 24}, {100, 104}}), WHITE);
  OnBothSides([&](float k) {
    p.Fill(Path().Polygon({{100 + k * 26, 20}, {100 + k * 50, 38}, {100 + k * 40, 74}, {100, 112}}),
           Dark(c, .35f));
  });
  p.Fill(Path().Stroke({{100, 112}, {100, 178}}, 4), SEAM);
  for (float y : {126.f, 152.f}) p.Fill(Path().Ellipse(112, y, 6, 6), GOLDEN);
}
void Wristband(Sketch& p, Ink c) {
  p.Fill(Path().Ellipse(100, 66, 76, 32), Dark(c, .4f));
  p.Fill(
      Path().Move(24, 66).Curve(30, 110, 170, 110, 176, 66).Line(176, 128).Curve(170, 178, 30, 178, 24, 128),
      Fabric(c));
  for (float y : {0.f, 50.f})
    p.Fill(Path().Stroke(CurvePoints({28, 82 + y}, {50, 112 + y}, {150, 112 + y}, {172, 82 + y}), 9), WHITE);
  p.Fill(Path().Star(100, 130, 20), GOLDEN);
}
void Boots(Sketch& p, Ink c) {
  for (float x : {-34.f, 30.f}) {
    p.Fill(Path()
               .Move(66 + x, 26)
               .Line(116 + x, 26)
               .Line(112 + x, 122)
               .Curve(146 + x, 130, 158 + x, 144, 156 + x, 166)
               .Line(64 + x, 166),
           Down(Light(c, x > 0 ? .3f : .1f), 26, c, 166));
    p.Fill(Path().Round(62 + x, 22, 58, 20, 8), WHITE);
    p.Fill(Path().Round(62 + x, 162, 96, 14, 5), Dark(c, .55f));
    p.Fill(Path().Stroke({{70 + x, 108}, {110 + x, 108}}, 9), GOLDEN);
  }
}

void Earphones(Sketch& p, Ink c) {
  p.Fill(Path().Stroke(CurvePoints({62, 92}, {50, 190}, {150, 190}, {138, 92}), 7), Rgb(110, 100, 134));
  OnBothSides([&](float k) {
    const float x = 100 + k * 46;
    p.Fill(Path().Ellipse(x - k * 28, 56, 15, 19, k * .4f), Rgb(226, 222, 238));
    p.Fill(Path().Ellipse(x, 68, 32, 38, k * .4f), Down(Light(c, .5f), 30, c, 106));
    p.Fill(Path().Star(x + k * 3, 70, 15), WHITE);
  });
}
void Vest(Sketch& p, Ink c) {
  p.Fill(Path()
             .Move(58, 22)
             .Line(84, 22)
             .Line(100, 94)
             .Line(116, 22)
             .Line(142, 22)
             .Curve(140, 62, 146, 82, 164, 92)
             .Line(160, 166)
             .Line(118, 182)
             .Line(100, 162)
             .Line(82, 182)
             .Line(40, 166)
             .Line(36, 92)
             .Curve(54, 82, 60, 62, 58, 22),
         Fabric(c));
  p.Fill(Path().Stroke({{100, 94}, {100, 162}}, 4), SEAM);
  OnBothSides([&](float k) {
    p.Fill(Path().Stroke({{100 + k * 16, 24}, {100, 94}}, 8), Light(c, .7f));
    p.Fill(Path().Round(100 + k * 38 - 14, 126, 28, 7, 3), Dark(c, .35f));
  });
  for (float y : {108.f, 130.f, 152.f}) p.Fill(Path().Ellipse(110, y, 6, 6), GOLDEN);
}
void Glove(Sketch& p, Ink c) {
  Path hand;
  hand.Round(58, 84, 84, 72, 22);
  for (auto [x, y] : {Vector2{69, 44}, {90, 28}, {111, 32}, {131, 50}}) hand.Stroke({{x, y}, {x, 100}}, 20);
  p.Fill(hand.Stroke({{134, 122}, {164, 84}}, 22), Fabric(c));
  for (float x : {80.f, 100.5f, 121.f}) p.Fill(Path().Stroke({{x, 66}, {x, 96}}, 3), SEAM);
  p.Fill(Path().Round(54, 146, 92, 34, 12), WHITE);
  p.Fill(Path().Heart(100, 120, 16), Light(c, .75f));
}
void Sneakers(Sketch& p, Ink c) {
  for (Vector2 at : {Vector2{0, 0}, {24, 62}}) {
    const float x = at.x, y = at.y;
    p.Fill(Path()
               .Move(x + 14, y + 44)
               .Bend(x + 40, y + 62, x + 66, y + 34)
               .Curve(x + 92, y + 70, x + 112, y + 76, x + 136, y + 80)
               .Curve(x + 158, y + 86, x + 160, y + 98, x + 158, y + 108)
               .Line(x + 12, y + 108),
           Down(Light(c, .35f), y + 34, c, y + 108));
    p.Fill(Path().Round(x + 8, y + 100, 154, 17, 8), WHITE);
    for (float i : {0.f, 17.f, 34.f})
      p.Fill(Path().Stroke({{x + 66 + i, y + 68 + i * .5f}, {x + 82 + i, y + 50 + i * .55f}}, 6), WHITE);
    p.Fill(Path().Star(x + 40, y + 84, 14), GOLDEN);
  }
}

void Wand(Sketch& p, Ink c) {
  p.Fill(Path().Stroke({{44, 180}, {112, 88}}, 14), Down(WHITE, 80, Light(c, .4f), 180));
  OnBothSides([&](float k) {
    p.Fill(Path()
               .Move(104, 100)
               .Curve(104 + k * 30, 78, 104 + k * 56, 96, 104 + k * 44, 120)
               .Bend(110, 122, 104, 100),
           Light(c, .2f));
  });
  p.Fill(Path().Star(128, 64, 54), Down(Light(GOLDEN, .5f), 14, GOLDEN, 110));
  p.Fill(Path().Ellipse(128, 66, 17, 17), Wash::Radial(122, 60, 20, Light(c, .6f), c));
}
void Cape(Sketch& p, Ink c) {
  p.Fill(Path()
             .Move(74, 34)
             .Curve(50, 60, 30, 120, 16, 166)
             .Bend(40, 186, 62, 168)
             .Bend(82, 188, 100, 170)
             .Bend(118, 188, 138, 168)
             .Bend(160, 186, 184, 166)
             .Curve(170, 120, 150, 60, 126, 34),
         Fabric(c));
  OnBothSides([&](float k) {
    p.Fill(Path().Stroke(
               CurvePoints({100 + k * 12, 60}, {100 + k * 22, 100}, {100 + k * 34, 130}, {100 + k * 40, 164}),
               4),
           SEAM);
  });
  p.Fill(Path().Round(62, 20, 76, 32, 15), WHITE);
  p.Fill(Path().Ellipse(100, 56, 14, 14), GOLDEN);
}
void Brooch(Sketch& p, Ink c) {
  OnBothSides([&](float k) {
    p.Fill(
        Path().Polygon(
            {{100, 110}, {100 + k * 20, 186}, {100 + k * 38, 170}, {100 + k * 58, 176}, {100 + k * 30, 100}}),
        Light(c, .25f));
  });
  for (int i = 0; i < 10; ++i)
    p.Fill(Path().Ellipse(100 + 56 * std::cos(float(i) * TURN / 10), 82 + 50 * std::sin(float(i) * TURN / 10),
                          18, 18),
           Down(Light(GOLDEN, .5f), 20, Dark(GOLDEN, .1f), 144));
  p.Fill(Path().Ellipse(100, 82, 50, 44), Wash::Radial(86, 66, 66, Light(c, .6f), c));
  p.Fill(Path().Ellipse(82, 64, 15, 8, -.5f), Faint(WHITE, .85f));
}
void Heels(Sketch& p, Ink c) {
  for (Vector2 at : {Vector2{-14, -26}, {14, 26}}) {
    p.Fill(Path().Polygon({{at.x + 24, at.y + 76},
                           {at.x + 44, at.y + 84},
                           {at.x + 36, at.y + 146},
                           {at.x + 26, at.y + 146}}),
           Dark(c, .35f));
    p.Fill(Path()
               .Move(at.x + 22, at.y + 46)
               .Curve(at.x + 50, at.y + 84, at.x + 90, at.y + 96, at.x + 120, at.y + 98)
               .Curve(at.x + 156, at.y + 108, at.x + 172, at.y + 128, at.x + 168, at.y + 146)
               .Line(at.x + 116, at.y + 146)
               .Curve(at.x + 86, at.y + 120, at.x + 50, at.y + 100, at.x + 20, at.y + 90),
           Down(Light(c, .4f), at.y + 46, c, at.y + 146));
    p.Fill(Path().Heart(at.x + 124, at.y + 108, 13), GOLDEN);
  }
}
}  // namespace

void DrawAccessory(Sketch& on, int kind, int place, Ink ink) {
  static constexpr void (*ALL[3][4])(Sketch&, Ink){{StageMicrophone, Jacket, Wristband, Boots},
                                                   {Earphones, Vest, Glove, Sneakers},
                                                   {Wand, Cape, Brooch, Heels}};
  ALL[std::clamp(kind, 1, 3) - 1][std::clamp(place, 1, 4) - 1](on, ink);
}
