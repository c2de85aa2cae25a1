// The marks of the makers, and that of the game.
#include "Sample/Art/Brushes.h"

using namespace Engine;
using namespace Brushes;

namespace {
Picture Maker(const ArtOrder& order, const char* name, Ink ink) {
  Sketch sketch = order.Sheet(900, 500);
  sketch.Fill(Path().Star(450, 130, 96, 5, .52f), Down(Light(ink, .3f), 40, ink, 220));
  sketch.Fill(Path().Ellipse(450, 134, 30, 30), Rgb(255, 255, 255));
  return Write(std::move(sketch), {{name, 92, 230, {60, 44, 92}, {0, 0, 0, 0}, 6},
                                   {"GAMES", 34, 380, {140, 124, 170}, {0, 0, 0, 0}, 60}});
}
Picture Title(const ArtOrder& order) {
  Sketch sketch = order.Sheet(900, 460);
  for (int i = 0; i < 9; ++i) {  // lights of a stage behind the name
    float x = 90 + 90 * float(i), y = 118 + 56 * std::abs(float(i) / 4 - 1);
    sketch.Fill(Path().Star(x, y, 26 + 8 * float(i % 3), 5, .5f, float(i)), Faint(Rgb(255, 232, 130), .9f));
  }
  sketch.Fill(Path().Round(70, 150, 760, 190, 95), Down(Rgb(255, 110, 170), 150, Rgb(190, 70, 220), 340));
  sketch.Fill(Path().Round(86, 164, 728, 70, 35), Faint(Rgb(255, 255, 255), .22f));
  sketch.Outline(Rgb(255, 255, 255), 9);
  return Write(std::move(sketch), {{"HALCYON ROSTER", 70, 197, {255, 255, 255}, {110, 30, 130}, 2},
                                   {"ときめきライブステージ", 40, 352, {255, 255, 255}, {110, 30, 130}, 10}});
}
REGISTER ArtPainter("mirvogames_logo", 900, 500,
                    [](const ArtOrder& o) { return Maker(o, "MIRVO", Rgb(255, 80, 150)); });
REGISTER ArtPainter("zeffogames_logo", 900, 500,
                    [](const ArtOrder& o) { return Maker(o, "ZEFFO", Rgb(70, 140, 235)); });
REGISTER ArtPainter("developer_logo", 900, 500,
                    [](const ArtOrder& o) { return Maker(o, "ORREL", Rgb(50, 190, 150)); });
REGISTER ArtPainter("cmn_logo_title", 900, 460, Title);
}  // namespace
