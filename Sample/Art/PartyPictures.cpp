// The plates of the party screen, and the dots below pages.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolLook.h"

using namespace Engine;
using namespace Brushes;

namespace {
constexpr float PLATE_WIDTH = 176, PLATE_HEIGHT = 352;

Picture Plate(const ArtOrder& order) {
  const bool isPlayer = order.Number(0) == 1;
  const Ink ink = isPlayer ? Rgb(110, 170, 255) : Rgb(240, 70, 140);
  Sketch sketch = order.Sheet(PLATE_WIDTH, PLATE_HEIGHT);
  sketch.Fill(Path().Round(0, 0, PLATE_WIDTH, PLATE_HEIGHT, 22),
              Down(Faint(Light(ink, .4f), .3f), 0, Faint(ink, .6f), PLATE_HEIGHT));
  return sketch.Done();
}
// There is one frame for every two ranks, the first for N and R. Its colour is that of an icon's frame.
Picture RankFrame(const ArtOrder& order) {
  constexpr float WIDE = 6, ROUND = 20;
  const int frame = order.Number(0);
  const Ink ink = frame ? RankColor(frame + 1) : Faint(WHITE, .35f);
  Sketch sketch = order.Sheet(PLATE_WIDTH, PLATE_HEIGHT);
  sketch.Fill(Path()
                  .Round(0, 0, PLATE_WIDTH, PLATE_HEIGHT, ROUND)
                  .Hole(Path()
                            .Round(WIDE, WIDE, PLATE_WIDTH - 2 * WIDE, PLATE_HEIGHT - 2 * WIDE, ROUND - WIDE)
                            .shapes[0]),
              ink);
  return sketch.Done();
}
Picture PageDot(const ArtOrder& order) {
  const Color color = order.Has("_on") ? Color{255, 84, 150} : Color{206, 198, 222};
  const float side = float(order.width), radius = side / 2;
  return Overpaint(Sketch(order.width, order.height).Done(), side, [&](Painter& on) {
    on.Box({1, 1, side - 2, side - 2},
           {.top = color, .bottom = color, .radius = radius, .border = radius / 4, .line = {255, 255, 255}});
  });
}

REGISTER ArtPainter("partyedit_chr_plate", 176, 352, Plate);
REGISTER ArtPainter("partyedit_chr_rarity_plate", 176, 352, RankFrame);
REGISTER ArtPainter("cmn_plate_page01", 44, 44, PageDot);
}  // namespace
