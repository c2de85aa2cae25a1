// The marks of the makers, and that of the game.
#include <cmath>

#include "Sample/Art/Brushes.h"

using namespace Engine;
using namespace Brushes;

namespace {
// Paints the makers' marks and the game's title from vector shapes and text. The REGISTER lines at
// the end tie each name and size to a painter that takes an ArtOrder and returns a finished
// Picture. Maker serves two of them, which differ only in name and ink. Title builds stars, name
// and ribbon on separate sketches, so that each gets its own outlines before it is laid over the
// rest.
Picture Maker(const ArtOrder& order, const char* name, Ink ink) {
  Sketch sketch = order.Sheet(900, 500);
  sketch.Fill(Path().Star(450, 130, 96, 5, .52f), Down(Light(ink, .3f), 40, ink, 220));
  sketch.Fill(Path().Ellipse(450, 134, 30, 30), Rgb(255, 255, 255));
  return Write(std::move(sketch), {{name, 92, 230, {60, 44, 92}, {0, 0, 0, 0}, 6},
                                   {"GAMES", 34, 380, {140, 124, 170}, {0, 0, 0, 0}, 60}});
}
// The name in big letters on an arch; those in the middle stand highest.
Picture Arch(Picture sheet, const std::string& name, float size, Vector2 top) {
  return Overpaint(std::move(sheet), 2 * top.x, [&](Painter& on) {
    constexpr float ROUND = 4200;
    const TextStyle style{.size = size, .weight = Weight::EXTRA, .wrap = false, .spacing = 1};
    const TextLayout line(name, style, 0);
    // Each letter starts again from this kept transform; multiplying on.at by itself would add up
    // the turns of the letters before it.
    const Affine whole = on.at;
    for (auto& letter : line.characters) {
      // The distance of the letter's middle from the line's middle, over the radius, is its angle:
      // 300 units to the right give .071 radians and a drop of 4200 * (1 - cos .071), about 11.
      const float turn = (letter.x + letter.advance / 2 - line.size.w / 2) / ROUND;
      const Affine upright{std::cos(turn),
                           std::sin(turn),
                           -std::sin(turn),
                           std::cos(turn),
                           {top.x + ROUND * std::sin(turn), top.y + ROUND * (1 - std::cos(turn))}};
      on.at = whole * upright;
      TextLayout(std::string(1, char(letter.code)), style, 0)
          .Paint(on, {-letter.advance / 2, 0}, {.color = Palette::WHITE});
    }
  });
}
Picture Title(const ArtOrder& order) {
  constexpr float MIDDLE = 450;
  const Ink plum = Rgb(112, 30, 140), pink = Rgb(255, 92, 164), white = Rgb(255, 255, 255);
  Sketch sketch = order.Sheet(2 * MIDDLE, 460);
  for (int i = -4; i <= 4; ++i) {  // lights of a stage behind the name
    const float x = float(i), size = i % 2 ? 26 : 40;
    sketch.Fill(Path().Star(MIDDLE + 88 * x, 138 + 2.6f * x * x, size, 5, .52f, -1.57f + .16f * x),
                Down(Rgb(255, 240, 150), 100, Rgb(255, 184, 40), 180));
  }
  sketch.Outline(white, 6 * sketch.sx);

  Sketch name = sketch.Blank();
  name.Over(FromPicture(Arch(name.Done(), "HALCYON ROSTER", 86, {MIDDLE, 158})));
  // Tint first, outlines after: Cover colours only the letters, then each outline goes round what
  // the layer holds by then, plum inmost and white outmost.
  name.Inside([&](Sketch& on) { on.Cover(Down(white, 196, Rgb(255, 190, 224), 276)); });
  name.Outline(plum, 7 * name.sx);
  name.Outline(pink, 6 * name.sx);
  name.Outline(white, 6 * name.sx);
  sketch.Over(name);

  Sketch ribbon = sketch.Blank();
  ribbon.Fill(Path().Polygon({{158, 306}, {742, 306}, {718, 332}, {742, 358}, {158, 358}, {182, 332}}), plum);
  ribbon.Fill(Path().Round(200, 290, 500, 60, 17), Down(pink, 290, Rgb(196, 64, 214), 350));
  ribbon.Outline(white, 5 * ribbon.sx);
  sketch.Over(ribbon);
  return Write(std::move(sketch), {{"ときめきライブステージ", 37, 294, {255, 255, 255}, {112, 30, 140}, 6}});
}
REGISTER ArtPainter("zeffogames_logo", 900, 500,
                    [](const ArtOrder& o) { return Maker(o, "ZEFFO", Rgb(70, 140, 235)); });
REGISTER ArtPainter("developer_logo", 900, 500,
                    [](const ArtOrder& o) { return Maker(o, "ORREL", Rgb(50, 190, 150)); });
REGISTER ArtPainter("cmn_logo_title", 900, 460, Title);
}  // namespace
