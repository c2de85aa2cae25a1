// Grounds and blanks of the pages about idols.
#include "Engine/Draw/Art.h"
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

static const ArtPainter campGround("book_chr_bg", 230, 224, CampGround),
    anyCrystal("lesson_blank_icon", 140, 140, AnyCrystal);
