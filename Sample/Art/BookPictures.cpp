// Grounds, blanks and signatures of the pages about idols.

#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolLook.h"

using namespace Engine;

static Picture CampGround(const ArtOrder& order) {
  const Ink colour = CampColor(order.Number(0));
  Sketch sketch = order.Sheet(100, 100);
  sketch.Cover(Down(Light(colour, .8f), 0, Light(colour, .3f), 100));
  for (auto [x, y, size] : {std::array{12.f, 72.f, 7.f}, {86.f, 18.f, 9.f}, {90.f, 62.f, 5.f}})
    sketch.Fill(Path().Star(x, y, size, 4, .35f), Rgb(255, 255, 255, .8f));
  return sketch.Done();
}
static Picture AnyCrystal(const ArtOrder& order) {
  Sketch sketch = order.Sheet(100, 100);
  sketch.Fill(Path().Polygon({{50, 8}, {76, 38}, {50, 92}, {24, 38}}), Rgb(255, 255, 255, .55f));
  sketch.Outline(Rgb(110, 100, 125, .45f), 3 * sketch.sx);
  return sketch.Done();
}
// Loops of uneven height in one stroke, a flourish below them and a heart.
static Picture Signature(const ArtOrder& order) {
  Sketch sketch = order.Sheet(660, 330);
  Brushes::Chance chance(order.name);
  constexpr int LOOPS = 6, STEPS = 24;
  std::vector<Vector2> line;
  for (int loop = 0; loop < LOOPS; ++loop) {
    const float height = loop == 0 ? 190 : chance.Real(50, 140), width = chance.Real(20, 40);
    for (int step = 0; step < STEPS; ++step) {
      const float part = float(step) / STEPS, turn = part * TURN;
      const float lift = height * (1 - std::cos(turn)) / 2;
      line.push_back({40 + 76 * (float(loop) + part) + width * std::sin(turn) + lift * .25f, 230 - lift});
    }
  }
  const Ink ink = Rgb(255, 255, 255);
  sketch.Fill(Path().Stroke(line, 13, 8), ink);
  sketch.Fill(Path().Stroke({{60, 292}, {220, 272}, {400, 266}, {590, 276}}, 12, 3), ink);
  sketch.Fill(Path().Heart(578, 170, 44), ink);
  sketch.Outline(Rgb(236, 64, 140), 5 * sketch.sx);
  return sketch.Done();
}

REGISTER ArtPainter("sign/unit_sign", 660, 330, Signature);
REGISTER ArtPainter("book_chr_bg", 230, 224, CampGround);
REGISTER ArtPainter("lesson_blank_icon", 140, 140, AnyCrystal);
