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
  Sketch sketch = order.Sheet(660, 330);
  sketch.Fill(Path().Stroke(CurvePoints({70, 290}, {230, 256}, {400, 262}, {590, 250}), 12, 3),
              Brushes::WHITE);
  sketch.Fill(Path().Heart(590, 120, 40), Brushes::WHITE);
  sketch.Outline(Rgb(236, 64, 140), 5 * sketch.sx);
  const auto* character = Sample::Content::Find("MstCharacter", "character_id", order.Number(0));
  if (!character) return sketch.Done();
  const std::string name = Split(character->At("furigana").ToText(), " ").back();
  return Brushes::Overpaint(sketch.Done(), 660, [&](Painter& on) {
    const float size = std::min(170.f, 560 / float(LengthOf(name)));
    on.at = on.at * Affine{1, -.12f, -.28f, 1, {90, 90 + (170 - size) / 2}};
    TextLayout(name, {.size = size, .weight = Weight::BOLD, .wrap = false, .spacing = -6}, 0)
        .Paint(on, {0, 0}, {.outline = {236, 64, 140}, .outlineWidth = 5});
  });
}

REGISTER ArtPainter("sign/unit_sign", 660, 330, Signature);
REGISTER ArtPainter("book_chr_bg", 230, 224, CampGround);
REGISTER ArtPainter("lesson_blank_icon", 140, 140, AnyCrystal);
