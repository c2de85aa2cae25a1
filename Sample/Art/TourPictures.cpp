// The pictures of the territory tour's map: tiles, the island from above, the fund, and the guide for
// beginners.
#include <ranges>

#include "Sample/Art/Brushes.h"
#include "Sample/Art/Shapes.h"
#include "Sample/Art/TourTiles.h"
#include "Sample/Server/TourLand.h"

using namespace Engine;
using namespace Brushes;
using namespace Sample::Tour;

namespace {
const Ink SEA = Rgb(88, 185, 232);

// A square around the centre of a cell, so many units wide; as many pixels, unless a size is asked for.
Picture Tile(const ArtOrder& order, int width, const std::function<void(Sketch&)>& draw) {
  // The painters that use Tile are registered as 1 by 1, so a width of 1 means that no size was
  // asked for, and a ground comes out at 206 by 206 pixels. Only the width is read, as tiles are
  // square.
  const bool isNatural = order.width == 1;
  Sketch sketch(isNatural ? width : order.width, isNatural ? width : order.width);
  sketch.Show(-float(width) / 2, -float(width) / 2, float(width), float(width));
  draw(sketch);
  return sketch.Done();
}
REGISTER ArtPainter("le_ground_", 1, 1, [](const ArtOrder& o) {
  return Tile(o, 206, [&](Sketch& p) { TourTiles::Ground(p, o.Number(0)); });
});
REGISTER ArtPainter("le_state_", 1, 1, [](const ArtOrder& o) {
  return Tile(o, 206, [&](Sketch& p) { TourTiles::State(p, o.Number(0)); });
});
REGISTER ArtPainter("le_camp_", 1, 1, [](const ArtOrder& o) {
  return Tile(o, 180, [&](Sketch& p) { TourTiles::Bus(p, o.Number(0) % 2); });
});
REGISTER ArtPainter("le_object_", 1, 1, [](const ArtOrder& o) {
  // Drops the last digit, as 123 gives 120, so all levels of a kind share a window. It must hold
  // all that Object draws: the hall reaches 225 below its centre, and half of 460 is 230.
  const int kind = o.Number(0) / 10 * 10;
  return Tile(o,
              kind == BOSS   ? 600
              : kind == DOME ? 500
              : kind == HALL ? 460
                             : 190,
              [&](Sketch& p) { TourTiles::Object(p, o.Number(0)); });
});
REGISTER ArtPainter("le_highlight_", 1, 1, [](const ArtOrder& o) {
  const Ink glow = o.Number(0) > 1 ? Rgb(255, 190, 90) : Rgb(255, 252, 200);
  return Tile(o, 200, [&](Sketch& p) {
    p.Fill(Hexagon(0, 0, 84), Wash::Radial(0, 0, 100, Faint(glow, .75f), Faint(glow, .4f)));
  });
});

// One unit is a cell; y goes down.
void Island(Sketch& p) {
  p.Cover(SEA);
  for (auto& [key, cell] : Land::Get().cells) {
    // Woods tint the ground halfway and mountains replace its colour. Whatever is below WOOD, such
    // as a dome, leaves the ground as it is.
    const Ink c = cell.o >= WOOD ? Mix(TourTiles::GroundColor(cell.g), TourTiles::ObstacleColor(cell.o),
                                       cell.o >= MOUNTAIN ? 1 : .5f)
                                 : TourTiles::GroundColor(cell.g);
    // Odd rows sit half a cell to the right, and cell.y is negated because it grows upward. A
    // radius of .72 makes neighbours one unit apart overlap, so no sea shows between them.
    p.Fill(Hexagon(float(cell.x) + (cell.y & 1 ? .5f : 0), -float(cell.y), .72f), c);
  }
}
REGISTER ArtPainter("legion_img_minimap", 750, 750, [](const ArtOrder& o) {
  Sketch p(o.width, o.height);
  p.Show(-150, -150, 300, 300);
  Island(p);
  return p.Done();
});
REGISTER ArtPainter("legionselectstartareamap", 960, 720, [](const ArtOrder& o) {
  constexpr float REACH = Land::RADIUS + 2;
  Sketch p(o.width, o.height);
  p.Show(-REACH, -REACH, 2 * REACH, 2 * REACH);
  Island(p);
  // Blurs the ground only, since the objects are painted later; 960 pixels give 6.
  p.Blur(o.width / 160);
  // From the back to the front, some of what stands on it, larger than life.
  for (auto& [key, cell] : Land::Get().cells | std::views::reverse) {
    // Thins them out: one mountain in seven, one wood in twelve, and of the rest just those in the
    // hundred that starts at DOME.
    const bool isPicked = cell.o >= MOUNTAIN ? (cell.x + 3 * cell.y) % 7 == 0
                          : cell.o >= WOOD   ? cell.x % 4 == 0 && cell.y % 3 == 0
                                             : cell.o / 100 * 100 == DOME;
    if (!isPicked) continue;
    // units says how many units of the object's own drawing span one cell, so a smaller number
    // draws it larger. height follows the shape of the picture, which spares the objects the
    // flattening that the square window gives the island.
    const float units = cell.o >= WOOD ? 33 : 84, width = 2 * REACH * units,
                height = width * float(o.height) / float(o.width);
    // Puts the object's (0, 0) on its cell. For a cell at x 0 the window starts at minus half the
    // width, so the object stands in the middle.
    p.Show(-width * (.5f + float(cell.x) / (2 * REACH)), -height * (.5f - float(cell.y) / (2 * REACH)), width,
           height);
    TourTiles::Object(p, cell.o);
  }
  return p.Done();
});

void Fund(Sketch& p) {
  const Ink gold = Rgb(255, 196, 60);
  p.Fill(Path().Ellipse(50, 53, 42, 42), Dark(gold, .22f));
  p.Fill(Path().Ellipse(50, 48, 42, 42), Down(Light(gold, .6f), 6, gold, 90));
  p.Fill(Path().Ellipse(50, 48, 33, 33), Down(Rgb(255, 120, 180), 15, Rgb(160, 110, 245), 81));
  p.Fill(Path().Star(50, 50, 24, 5, .52f), Down(WHITE, 30, Light(gold, .55f), 70));
  Sparkle(p, 80, 18, 13, WHITE);
}
REGISTER ArtPainter("dreamtour_icon_dreamfund", 128, 128, [](const ArtOrder& o) {
  Sketch p = o.Sheet(100, 100);
  Fund(p);
  return p.Done();
});
REGISTER ArtPainter("dreamtour_icon_energy", 96, 96, [](const ArtOrder& o) {
  Sketch p = o.Sheet(100, 100);
  p.Fill(Path().Polygon({{60, 8}, {22, 56}, {46, 56}, {38, 92}, {80, 40}, {54, 40}}),
         Down(Rgb(130, 245, 200), 8, Rgb(30, 186, 170), 92));
  p.Outline(WHITE, float(o.width) / 20);
  return p.Done();
});

// Each page is a strip of the map with a line about it.
REGISTER ArtPainter("dreamtour_guide_", 1200, 675, [](const ArtOrder& o) {
  using enum ConstLegion::LEGION_GROUND_CELL_STATE;
  struct Page {
    const char *title, *text;
    int ground, goal;
  };
  static const Page PAGES[] = {
      {"となりの会場でライブ！", "勝てば会場を占有。仲間の会場とつなげて、遠くへ進もう", 10, DOME + 2},
      {"ドリームファンドを回収！", "占有した会場は、時間とともにファンドと夢のかけらを生み出します", 30,
       HALL + 2},
      {"みんなで島の中心へ！", "マイルストーンライブをこえて、ファイナルライブに挑もう", 60, BOSS + 5}};
  const int number = std::clamp(o.Number(0), 1, 3);
  const Page& page = PAGES[number - 1];
  Sketch p(o.width, o.height);
  // Aims the window so that what is drawn around (0, 0) lands on this cell, and returns p to be
  // passed on. The window stays there until the next Show.
  auto at = [&p](int column, int row) -> Sketch& {
    p.Show(-800 - 200 * (float(column) + (row & 1 ? .5f : 0)), -480 - 150 * float(row), 1600, 900);
    return p;
  };
  // Adding 40 keeps the sum positive, 5 at the least, so the remainder is 0 to 3. The tens of
  // page.ground, which choose the theme, therefore stay the same.
  for (int row = -4; row <= 3; ++row)
    for (int column = -5; column <= 4; ++column)
      TourTiles::Ground(at(column, row), page.ground + (column * 3 + row * 5 + 40) % 4);
  for (int column = -3; column <= 0; ++column)
    TourTiles::State(at(column, 0), int(column < -1 || number < 3 ? OCCUPANCY : OTHER_OCCUPANCY_ADJACENCY));
  // -1 % 2 is -1, which counts as true, so that wood stands in row 1 and the other two in row -1.
  // A ground of 30 gives WOOD + 3, trees of the same area.
  for (int column : {-4, -2, -1}) TourTiles::Object(at(column, column % 2 ? 1 : -1), WOOD + page.ground / 10);
  TourTiles::Bus(at(-3, 0), true);
  TourTiles::Object(at(-2, 0), LIVE_HOUSE + 1);
  TourTiles::Object(at(0, 0), OPEN_STAGE + 2);
  TourTiles::Object(at(2, number == 2 ? -1 : 0), page.goal);
  for (float x : {160.f, 360.f, 760.f, 1360.f}) {
    p.Show(-x, -310, 1600, 900);
    if (number == 2) Fund(p);
  }
  // Banner and text have their own units: 900 by 506 has nearly the shape of 1200 by 675, so
  // nothing is stretched.
  p.Show(0, 0, 900, 506);
  p.Fill(Path().Round(170, 20, 560, 74, 37), Down(Rgb(255, 130, 180), 20, Rgb(255, 67, 140), 94));
  p.Fill(Path().Round(40, 420, 820, 64, 20), Faint(WHITE, .94f));
  return Write(p, {{page.title, 38, 32, Palette::WHITE}, {page.text, 24, 436, Palette::DEEP}});
});
}  // namespace
