// Grounds, blanks and signatures of the pages about idols.

#include "Engine/Data/Text.h"
#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolLook.h"
#include "Sample/Server/Content.h"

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
// Her first name in a sweeping hand, a flourish below it and a heart.
static Picture Signature(const ArtOrder& order) {
  constexpr float WIDTH = 660, LARGEST = 170, LEFT = 90;
  constexpr Color EDGE{236, 64, 140};
  const auto* character = Sample::Content::Find("MstCharacter", "character_id", order.Number(0));
  const std::string full = character ? character->At("short_name").ToText() : "",
                    reading = character ? Split(character->At("furigana").ToText(), " ").back() : "";
  // Their first names are kana, as long as the reading. She signs as she is written.
  const std::string name = Cut(full, LengthOf(full) - LengthOf(reading));
  const float size = std::min(LARGEST, 500 / float(std::max(LengthOf(name), 1)));
  const TextLayout word(name, {.size = size, .weight = Weight::BOLD, .wrap = false, .spacing = -6}, 0);
  const float end = LEFT + word.size.w;
  Sketch sketch = order.Sheet(WIDTH, 330);
  sketch.Fill(Path().Stroke(
                  CurvePoints({70, 290}, {LEFT + end * .3f, 256}, {end * .7f, 262}, {end + 30, 254}), 12, 3),
              Brushes::WHITE);
  sketch.Fill(Path().Heart(end + 36, 190 - end * .12f, 38), Brushes::WHITE);
  sketch.Outline(Rgb(EDGE.r, EDGE.g, EDGE.b), 5 * sketch.sx);
  return Brushes::Overpaint(sketch.Done(), WIDTH, [&](Painter& on) {
    on.at = on.at * Affine{1, -.12f, -.28f, 1, {LEFT, 90 + (LARGEST - size) / 2}};
    word.Paint(on, {0, 0}, {.outline = EDGE, .outlineWidth = 5});
  });
}

REGISTER ArtPainter("sign/unit_sign", 660, 330, Signature);
REGISTER ArtPainter("book_chr_bg", 230, 224, CampGround);
REGISTER ArtPainter("lesson_blank_icon", 140, 140, AnyCrystal);
