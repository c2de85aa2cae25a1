// The plates of the party screen, and the dots below pages.
#include "Sample/Art/Brushes.h"

using namespace Engine;
using namespace Brushes;

namespace {
constexpr float PLATE_WIDTH = 176, PLATE_HEIGHT = 352;

Picture PaintBox(const ArtOrder& order, const BoxStyle& style, float margin = 0) {
  const float width = float(order.width), height = float(order.height);
  return Overpaint(Sketch(order.width, order.height).Done(), width, [&](Painter& on) {
    on.Box({margin, margin, width - 2 * margin, height - 2 * margin}, style);
  });
}
Picture Plate(const ArtOrder& order) {
  const bool isPlayer = order.Number(0) == 1;
  const Ink ink = isPlayer ? Rgb(110, 170, 255) : Rgb(240, 70, 140);
  Sketch sketch = order.Sheet(PLATE_WIDTH, PLATE_HEIGHT);
  sketch.Fill(Path().Round(0, 0, PLATE_WIDTH, PLATE_HEIGHT, 22),
              Down(Faint(Light(ink, .4f), .3f), 0, Faint(ink, .6f), PLATE_HEIGHT));
  return sketch.Done();
}
Picture RankFrame(const ArtOrder& order) {
  static constexpr Color COLORS[]{{255, 255, 255, 90}, {176, 186, 204}, {110, 200, 130}, {86, 160, 250},
                                  {176, 110, 245},     {255, 190, 60},  {255, 84, 150}};
  const Color line = COLORS[size_t(order.Number(0)) % std::size(COLORS)];
  return PaintBox(order,
                  {.top = Color::Clear(), .bottom = Color::Clear(), .radius = 20, .border = 6, .line = line});
}
Picture PageDot(const ArtOrder& order) {
  const Color color = order.Has("_on") ? Color{255, 84, 150} : Color{206, 198, 222};
  const float radius = float(order.width) / 2;
  return PaintBox(
      order, {.top = color, .bottom = color, .radius = radius, .border = radius / 4, .line = {255, 255, 255}},
      1);
}

REGISTER ArtPainter("partyedit_chr_plate", 176, 352, Plate);
REGISTER ArtPainter("partyedit_chr_rarity_plate", 176, 352, RankFrame);
REGISTER ArtPainter("cmn_plate_page01", 44, 44, PageDot);
}  // namespace
