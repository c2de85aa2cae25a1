// What stories and tutorials show beside the idols: emotion marks, petals, and the arrow.
#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"

using namespace Engine;
using Brushes::WHITE;

namespace {
// Coordinates are on a sheet 100 wide and 100 high. Sticker makes the gradient from ink and draws
// the rim itself, so neither belongs in a shape.
struct Sign {
  Path shape;
  Ink ink;
};
Path Flower() {
  Path petals;
  for (int i = 0; i < 5; ++i) {
    // Taking off a quarter turn puts the first petal straight up, at (50, 31), since y goes down.
    // The same angle turns each ellipse, so its longer radius points away from the middle.
    const float angle = TURN * (float(i) / 5 - .25f);
    petals.Ellipse(50 + 21 * std::cos(angle), 52 + 21 * std::sin(angle), 17, 13, angle);
  }
  return petals;
}
// One curve for each pair of signs. With x and y both 1 it runs from (60, 82) round a corner to
// (82, 60), and the others mirror it about (50, 50).
Path Vein() {
  Path arcs;
  for (float x : {-1, 1})
    for (float y : {-1, 1})
      arcs.Stroke(CurvePoints({50 + 10 * x, 50 + 32 * y}, {50 + 10 * x, 50 + 16 * y},
                              {50 + 16 * x, 50 + 10 * y}, {50 + 32 * x, 50 + 10 * y}),
                  10);
  return arcs;
}
// The first test that holds returns, so an order that fits two words gets the earlier one. An
// order that fits none gets Vein.
Sign SignOf(const ArtOrder& o) {
  if (o.Has("heart")) return {Path().Heart(50, 52, 36), Rgb(255, 90, 140)};
  if (o.Has("note"))
    return {Path()
                .Ellipse(38, 72, 17, 13, -.3f)
                .Stroke({{51, 68}, {51, 16}}, 8)
                .Stroke(CurvePoints({51, 17}, {58, 30}, {78, 30}, {74, 52}), 11, 6),
            Rgb(255, 150, 50)};
  if (o.Has("surprise"))
    return {Path().Stroke({{53, 22}, {49, 58}}, 22, 10).Ellipse(47, 80, 9, 9), Rgb(255, 110, 60)};
  if (o.Has("question"))
    return {Path()
                .Stroke(CurvePoints({31, 33}, {32, 10}, {70, 10}, {69, 33}), 12)
                .Stroke(CurvePoints({69, 33}, {68, 48}, {50, 46}, {50, 62}), 12)
                .Ellipse(50, 82, 8, 8),
            Rgb(90, 150, 255)};
  if (o.Has("sweat"))
    return {Path()
                .Move(50, 12)
                .Curve(58, 32, 74, 48, 74, 64)
                .Curve(74, 96, 26, 96, 26, 64)
                .Curve(26, 48, 42, 32, 50, 12),
            Rgb(90, 190, 255)};
  if (o.Has("sparkle"))
    return {Path().Star(42, 56, 34, 4, .32f).Star(76, 24, 16, 4, .32f), Rgb(255, 200, 60)};
  if (o.Has("flower")) return {Flower(), Rgb(255, 130, 180)};
  if (o.Has("sleep"))
    return {Path()
                .Stroke({{18, 52}, {48, 52}, {18, 84}, {48, 84}}, 9)
                .Stroke({{60, 18}, {82, 18}, {60, 42}, {82, 42}}, 7),
            Rgb(130, 120, 220)};
  return {Vein(), Rgb(240, 80, 60)};
}
Picture Sticker(const ArtOrder& o, const Sign& sign, Ink rim) {
  Sketch sketch = o.Sheet(100, 100);
  sketch.Fill(sign.shape, Down(Light(sign.ink, .35f), 10, sign.ink, 90));
  // The rim grows with the picture: a width of 192 gives 8, and 96 gives 4.
  sketch.Outline(rim, float(o.width) / 24);
  return sketch.Done();
}

Picture Emotion(const ArtOrder& o) { return Sticker(o, SignOf(o), WHITE); }
Picture Arrow(const ArtOrder& o) {
  const Path left = Path().Polygon({{9, 50}, {50, 12}, {50, 34}, {90, 34}, {90, 66}, {50, 66}, {50, 88}});
  return Sticker(o, {left, Rgb(255, 196, 40)}, WHITE);
}
Picture Petal(const ArtOrder& o) {
  Sketch sketch = o.Sheet(100, 100);
  // The line down to (50, 22) and up again cuts the notch between the two lobes.
  sketch.Fill(
      Path().Move(50, 94).Curve(8, 62, 18, 16, 40, 8).Line(50, 22).Line(60, 8).Curve(82, 16, 92, 62, 50, 94),
      Down(Rgb(255, 226, 238), 0, Rgb(255, 160, 198), 100));
  return sketch.Done();
}

REGISTER ArtPainter("adv_emotion_", 192, 192, Emotion);
REGISTER ArtPainter("tutorial_arrow", 192, 192, Arrow);
REGISTER ArtPainter("adv_petal", 64, 64, Petal);
}  // namespace
