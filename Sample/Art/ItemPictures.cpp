// Pictures of items and gear, each in a line of its own.
#include "Engine/Draw/ColorText.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolCostume.h"
#include "Sample/Art/IdolPictures.h"
#include "Sample/Art/ItemDrawings.h"
#include "Sample/Server/Content.h"

using namespace Engine;
using namespace Brushes;

namespace {
// An idol's crystal: her face and what she wears on her head, in a cut stone of her label's colour.
void IdolCrystal(Sketch& p, int unit) {
  // Item sends only numbers from 100000 to 799999 here, so the label is 1 to 7: 300012 gives 3.
  const Ink c = CampColor(unit / 100000);
  const IdolLook look = UnitLook(unit);
  const Path stone = Path().Polygon({{100, 0}, {186, 48}, {186, 152}, {100, 200}, {14, 152}, {14, 48}}),
             window = Path().Polygon({{100, 18}, {170, 57}, {170, 143}, {100, 182}, {30, 143}, {30, 57}});
  p.Fill(stone, Down(Light(c, .3f), 0, c, 200));
  p.Fill(Path().Polygon({{100, 0}, {14, 48}, {14, 152}, {100, 100}}), Rgb(255, 255, 255, .45f));
  // The window gets a sheet of its own, so that Inside keeps the idol within the window and not
  // within the larger stone.
  Sketch face = p.Blank();
  face.Fill(window, Down(Light(look.dress, .8f), 18, Light(look.dress, .25f), 182));
  face.Inside([&](Sketch& in) {
    Sketch idol = in.Blank();
    idol.Show(90, 34, 820, 820);
    PaintIdol(idol, look, "happy");
    in.Over(idol);
  });
  p.Over(face);
  Sparkle(p, 156, 44, 26, WHITE);
}
// A splinter of it.
void IdolFragment(Sketch& p, int unit) {
  const Ink c = CampColor(unit / 100000);
  const Path splinter = Path().Polygon({{118, 2}, {176, 62}, {158, 150}, {84, 198}, {26, 120}, {48, 44}});
  p.Fill(splinter, Down(Light(c, .7f), 0, c, 200));
  p.Inside([&](Sketch& stone) {
    Sketch face = stone.Blank();
    face.Show(150, 170, 700, 700);
    PaintIdol(face, UnitLook(unit), "happy");
    stone.Over(face, .7f);
    // The three facets meet at shared corners such as (112, 30) and (52, 112) and leave the middle
    // of the splinter open, where the face shows. Move a shared corner in both shapes, or a gap
    // appears.
    stone.Fill(Path().Polygon({{118, 2}, {48, 44}, {26, 120}, {52, 112}, {66, 60}, {112, 30}}),
               Rgb(255, 255, 255, .7f));
    stone.Fill(Path().Polygon({{118, 2}, {176, 62}, {158, 150}, {136, 136}, {150, 72}, {112, 30}}),
               Faint(Light(c, .4f), .8f));
    stone.Fill(Path().Polygon({{26, 120}, {84, 198}, {158, 150}, {136, 136}, {88, 168}, {52, 112}}),
               Faint(c, .85f));
  });
}
// Memories are collected in pieces of their pictures.
void MemoryPiece(Sketch& p, int memory) {
  // The colours go round in sevens: memory 6 gets label 7 and memory 7 starts again with label 1.
  const Ink edge = CampColor(memory % 7 + 1);
  const Path piece = Path().Round(14, 34, 140, 148, 20).Ellipse(158, 108, 28, 28).Ellipse(84, 32, 28, 28);
  p.Fill(piece, Light(edge, .5f));
  const Size whole{float(p.width), float(p.height)};
  p.Inside([&](Sketch& in) { in.Over(FromPicture(PaintArt(Format("icon_memory_{0}.png", memory), whole))); });
}

void CostumeAlone(Sketch& p, int unit) {
  constexpr float ZOOM = .234f;
  Sketch costume = p.Blank();
  // The offsets bring the costume's point (500, 788) to the top middle (100, 0): 500 * .234 = 117,
  // hence 17 to the left, and 788 * .234 = 184 up. They count in the units of the outer sheet,
  // hence p.sx and not the reduced scale.
  costume.ox += (100 - 500 * ZOOM) * p.sx, costume.oy -= 788 * ZOOM * p.sy;
  costume.sx *= ZOOM, costume.sy *= ZOOM;
  PaintCostume(costume, UnitLook(unit));
  p.Over(costume);
  Sparkle(p, 178, 30, 26, Rgb(255, 208, 84));
  Sparkle(p, 34, 164, 20, Rgb(255, 208, 84));
}

// With a line around it, so that it stands out on any ground.
template <class F>
Picture Drawn(const ArtOrder& o, F draw) {
  constexpr float SIDE = 200, MARGIN = 8;
  // The sheet is 216 units wide and its origin moves in by 8, so painters count from 0 to 200 and
  // the line still has room outside their shapes.
  Sketch p = o.Sheet(SIDE + 2 * MARGIN, SIDE + 2 * MARGIN);
  p.ox += MARGIN * p.sx, p.oy += MARGIN * p.sy;
  draw(p);
  p.Outline(Rgb(84, 52, 96), std::max(1.f, 2.6f * p.sx));
  return p.Done();
}

Picture Item(const ArtOrder& o) {
  return Drawn(o, [&](Sketch& p) {
    // Without a table entry the number decides: 10300012 is a fragment and 84300012 the costume of
    // unit 300012, while 8300005 is a piece of memory 5. What fits no range becomes a present.
    const int id = o.Number(0);
    // The table goes first, so a listed picture keeps its drawing even if its number falls into
    // one of the ranges below.
    auto* look = Sample::Content::Find("ItemLook", "picture", o.name);
    if (look) {
      const Color c = ParseColor(look->Get("color").ToText()).value_or(Color{255, 92, 138});
      DrawItem(p, look->Get("look").ToText(), Rgb(c.r, c.g, c.b));
    } else if (id >= 100000 && id < 800000)
      IdolCrystal(p, id);
    else if (id / 1'000'000 == 10)
      IdolFragment(p, id % 1'000'000);
    else if (id / 100000 == 83)
      MemoryPiece(p, id % 100000);
    else if (id / 1000000 == 84)
      CostumeAlone(p, id % 1000000);
    else
      DrawItem(p, "gift", InkOf(id));
  });
}
Picture Accessory(const ArtOrder& o) {  // its number tells whose it is, where it is worn, and its rank
  const int number = o.Number(0);
  return Drawn(o, [&](Sketch& p) {
    // 2305 is kind 2, place 3, rank 5, with ink 2 * 2 + 5 = 9. Kinds lie only two inks apart, so
    // kind 1 with rank 7 has that ink too.
    DrawAccessory(p, number / 1000, number / 100 % 10, InkOf(number / 1000 * 2 + number % 100));
  });
}
Picture Costume(const ArtOrder& o) {
  return Drawn(o, [&](Sketch& p) { CostumeAlone(p, o.Number(0)); });
}
Picture Weapon(const ArtOrder& o) {
  static constexpr std::string_view KINDS[] = {"dress", "shoes", "ring", "microphone", "candy_star", "charm"};
  const int number = o.Number(0);
  // The remainder picks the shape and the quotient the colour: 14 is a ring in ink 5, and the six
  // numbers from 12 to 17 share that ink.
  return Drawn(o, [&](Sketch& p) { DrawItem(p, KINDS[number % 6], InkOf(number / 6 + 3)); });
}
Picture Present(const ArtOrder& o) {
  return Drawn(o, [&](Sketch& p) { DrawItem(p, "gift", InkOf(o.Number(0, 1))); });
}

REGISTER ArtPainter("icon/item", 192, 192, Item);
REGISTER ArtPainter("icon_point", 128, 128, Item);
REGISTER ArtPainter("icon_mission_special", 128, 128, Item);
REGISTER ArtPainter("icon_af", 192, 192, Item);
REGISTER ArtPainter("icon_ability", 192, 192, Item);
REGISTER ArtPainter("icon_equ", 192, 192, Accessory);
REGISTER ArtPainter("icon_exequ", 192, 192, Costume);
REGISTER ArtPainter("icon_wea", 192, 192, Weapon);
REGISTER ArtPainter("present", 192, 192, Present);
REGISTER ArtPainter("cmn_icon_pre0", 192, 192, Present);
}  // namespace
