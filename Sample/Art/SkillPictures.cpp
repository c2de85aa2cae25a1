// Skills: a white sign on a coloured tile.
#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolLook.h"
#include "Sample/Art/ItemDrawings.h"

using namespace Engine;
using Brushes::WHITE;

namespace {
// Paints the icon of a skill from the numbers in its order. Skill lays down the tile and a faint
// sheen, has Sign put one of twelve shapes on them, and may add a gold frame at the end. The sign
// is white, so it needs the coloured tile painted before it.
const Ink GOLD = Rgb(255, 208, 84);

void Sign(Sketch& p, int kind) {
  const Ink c = WHITE;
  // The remainder lets any number from 0 up choose a shape; a negative one could match no case and
  // would draw nothing.
  switch (kind % 12) {
    case 0:
      p.Fill(Path().Star(100, 104, 56, 5, .5f), c);
      break;
    case 1:
      p.Fill(Path().Heart(100, 102, 52), c);
      break;
    case 2:
      p.Fill(Path()
                 .Move(100, 40)
                 .Line(150, 60)
                 .Curve(152, 120, 130, 148, 100, 164)
                 .Curve(70, 148, 48, 120, 50, 60),
             c);
      break;
    case 3:
      p.Fill(Path().Polygon({{112, 34}, {58, 112}, {94, 112}, {82, 168}, {142, 84}, {104, 84}}), c);
      break;
    case 4:
      DrawItem(p, "note", c);
      break;
    case 5:
      // Three chevrons, each 40 lower and a quarter fainter than the one before: opacity 1, .75,
      // .5.
      for (int i = 0; i < 3; ++i)
        p.Fill(Path().Polygon({{100, 36 + float(i) * 40},
                               {150, 76 + float(i) * 40},
                               {150, 96 + float(i) * 40},
                               {100, 58 + float(i) * 40},
                               {50, 96 + float(i) * 40},
                               {50, 76 + float(i) * 40}}),
               Faint(c, 1 - float(i) * .25f));
      break;
    case 6:
      p.Fill(Path().Polygon({{46, 150}, {46, 66}, {76, 100}, {100, 46}, {124, 100}, {154, 66}, {154, 150}}),
             c);
      break;
    case 7:
      p.Fill(Path().Round(84, 42, 32, 118, 8).Round(41, 85, 118, 32, 8), c);
      break;
    case 8:
      for (int i = 0; i < 8; ++i) {
        // .7854 is an eighth of a full turn in radians, so the eight rays close the circle.
        float a = float(i) * .7854f;
        p.Fill(Path().Stroke({{100 + 42 * std::cos(a), 100 + 42 * std::sin(a)},
                              {100 + 62 * std::cos(a), 100 + 62 * std::sin(a)}},
                             12),
               c);
      }
      p.Fill(Path().Ellipse(100, 100, 28, 28), c);
      break;
    case 9:
      p.Fill(Path().Move(100, 38).Curve(160, 110, 146, 164, 100, 164).Curve(54, 164, 40, 110, 100, 38), c);
      break;
    case 10:
      p.Fill(Path()
                 .Ellipse(100, 100, 58, 58)
                 .Hole(Path().Ellipse(100, 100, 42, 42).shapes[0])
                 .Ellipse(100, 100, 22, 22),
             c);
      break;
    case 11:
      p.Fill(Path()
                 .Move(116, 38)
                 .Curve(20, 36, 20, 164, 116, 162)
                 .Curve(140, 160, 154, 146, 160, 130)
                 .Curve(84, 140, 66, 66, 116, 38),
             c);
      break;
  }
}
Picture Skill(const ArtOrder& o) {
  Sketch p = o.Sheet(200, 200);
  // Without a second number the first one serves for both.
  int n = o.Number(0), which = o.Number(1, n);
  const Ink c = o.Has("skill_unit") ? CampColor(n / 100000 % 8) : InkOf(n);
  p.Fill(Path().Round(6, 6, 188, 188, 40), Wash::Linear(0, 0, Light(c, .25f), 200, 200, Dark(c, .22f)));
  p.Fill(Path().Round(16, 14, 168, 84, 34), Faint(WHITE, .16f));
  // For n = 100203 and which = 1 this is 1002 + 5 + 5 = 1012, and 1012 % 12 = 4, the note. As 5
  // and 12 share no factor, twelve successive values of which give twelve different signs.
  Sign(p, n / 100 + which * 5 + n % 7);
  // Cutting the smaller square out of the tile's own outline leaves a frame 12 wide.
  if (o.Has("skill_unit") && which >= 3)
    p.Fill(Path().Round(6, 6, 188, 188, 40).Hole(Path().Round(18, 18, 164, 164, 30).shapes[0]), GOLD);
  return p.Done();
}

REGISTER ArtPainter("icon_skill", 160, 160, Skill);
}  // namespace
