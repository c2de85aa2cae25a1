// The salesman who brings better offers to the agency.
#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"

using namespace Engine;
using namespace Brushes;

namespace {
// Painted back to front, each fill covering the ones before it: the neck hides the top of the tie,
// the hair the top of the head, and the case the lower left of the jacket.
Picture Salesman(const ArtOrder& o) {
  constexpr float MIDDLE = 100;
  const Ink suit = Rgb(82, 98, 168), skin = Rgb(255, 222, 198), hair = Rgb(110, 78, 72),
            pink = Rgb(240, 84, 146), gold = Rgb(255, 200, 70), edge = Rgb(74, 54, 104);
  Sketch p = o.Sheet(200, 220);
  p.Fill(Path().Move(26, 212).Curve(26, 158, 56, 146, MIDDLE, 144).Curve(144, 146, 174, 158, 174, 212),
         Down(Light(suit, .2f), 144, suit, 212));
  p.Fill(Path().Polygon({{74, 143}, {126, 143}, {MIDDLE, 200}}), WHITE);
  p.Fill(Path().Polygon({{93, 152}, {107, 152}, {104, 162}, {110, 188}, {MIDDLE, 200}, {90, 188}, {96, 162}}),
         pink);
  // With side the lapel is mirrored about MIDDLE: its first corner lies at x 74 for -1 and at 126
  // for 1.
  for (float side : {-1.f, 1.f})
    p.Fill(Path().Polygon({{MIDDLE + side * 26, 140},
                           {MIDDLE + side * 42, 166},
                           {MIDDLE + side * 32, 170},
                           {MIDDLE + side * 2, 206}}),
           Dark(suit, .22f));
  p.Fill(Path().Star(148, 176, 9), gold);
  p.Fill(Path().Round(86, 120, 28, 30, 10), Dark(skin, .1f));
  for (float side : {-1.f, 1.f}) p.Fill(Path().Ellipse(MIDDLE + side * 45, 90, 9, 12), skin);
  p.Fill(Path().Ellipse(MIDDLE, 88, 45, 47), skin);
  // The first curve is the crown from x 52 to 148; the bends lead back over the brow and leave the
  // face below them free.
  p.Fill(Path()
             .Move(52, 88)
             .Curve(40, 8, 160, 8, 148, 88)
             .Bend(144, 64, 130, 56)
             .Bend(96, 66, 76, 50)
             .Bend(60, 62, 52, 88),
         Down(Light(hair, .25f), 24, hair, 80));
  for (float side : {-1.f, 1.f}) {
    const float x = MIDDLE + side * 19;
    p.Fill(Path().Stroke({{x - 8, 74}, {x, 71}, {x + 8, 74}}, 3.5f), hair);
    p.Fill(Path().Ellipse(x, 89, 6, 8.5f), edge);
    // The glint sits 2 to the left in both eyes, not mirrored by side, so both catch light from
    // one direction.
    p.Fill(Path().Ellipse(x - 2, 86, 2.2f, 2.8f), WHITE);
    p.Fill(Path().Ellipse(MIDDLE + side * 31, 104, 7, 4), Faint(pink, .35f));
  }
  p.Fill(Path().Move(84, 108).Bend(MIDDLE, 134, 116, 108), Rgb(206, 70, 96));
  p.Fill(Path().Round(16, 172, 66, 42, 8), Down(Rgb(214, 150, 92), 172, Rgb(168, 106, 66), 214));
  p.Fill(Path().Round(36, 163, 26, 7, 3), edge);
  p.Fill(Path().Round(43, 186, 12, 12, 3), gold);
  // Comes after the last fill so that the line goes round the whole shape; at a width of 400 it is
  // about 4.4 wide.
  p.Outline(edge, float(o.width) / 90);
  return p.Done();
}
REGISTER ArtPainter("salesman", 400, 440, Salesman);
}  // namespace
