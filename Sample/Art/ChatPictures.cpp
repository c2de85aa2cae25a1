// The marks that say what a partner in the chat is to the player.
#include "Engine/Draw/Art.h"

using namespace Engine;

// 1: of the player's group, 2: a friend, 3: both.
static Picture RelationMark(const ArtOrder& order) {
  const Ink green = Rgb(24, 176, 144), pink = Rgb(255, 90, 150), white = Rgb(255, 255, 255);
  const int kind = order.Number(0);
  Sketch sketch = order.Sheet(100, 100);
  sketch.Fill(Path().Ellipse(50, 50, 48, 48),
              Down(kind == 1 ? green : pink, 30, kind == 2 ? pink : green, 70));
  sketch.Fill(kind == 1 ? Path().Star(50, 52, 30) : Path().Heart(50, 49, 25), white);
  return sketch.Done();
}
REGISTER ArtPainter("cmn_icon_groupmark", 96, 96, RelationMark);
