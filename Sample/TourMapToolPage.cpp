// The tour's map tools at work on the sample island: the ways from every start to the final boss, and a mark
// on each start that has none.
#include "Engine/Ui/Make.h"
#include "Sample/Page.h"
#include "Sample/Server/TourLand.h"
#include "Screens/Legion/MapTool/LegionMapGenerator.h"
#include "Screens/Legion/MapTool/TileErrorVisualizer.h"
#include "Screens/Legion/MapTool/TilemapPathfinder.h"

using namespace Engine;
using namespace Sample::Tour;

// The cells on both sides of 0 and the one at 0: a radius of 10 would give 21.
static constexpr int SIZE = 2 * Land::RADIUS + 1;
static constexpr int PIXELS_PER_CELL = 8;
static_assert(Land::RADIUS % 2 == 0, "the shift must keep odd rows odd");
// Moves -RADIUS..RADIUS to 0..SIZE-1, the range of the picture. With a radius of 10, (-10, 3)
// would become (0, 13), and the row stays odd.
static LegionCellPos Shifted(int x, int y) { return {x + Land::RADIUS, y + Land::RADIUS}; }

static Tilemap DrawIsland() {
  Tilemap map;
  for (auto& [key, cell] : Land::Get().cells)
    map.SetTile(Shifted(cell.x, cell.y), !cell.e ? "海" : cell.o >= WOOD ? "森と山" : "会場と空き地");
  // Starts and bosses come after the plain cells, so that their tile is the last one set where
  // positions coincide.
  for (auto& start : Land::Get().starts) map.SetTile(Shifted(start.x, start.y), "スタート地点");
  // Only a boss without a start area is a goal; the others are drawn as plain ground.
  for (auto& boss : Land::Get().bosses)
    map.SetTile(Shifted(boss.x, boss.y), boss.start_area_id ? "会場と空き地" : "ゴール");
  return map;
}

// Each cell stays a sharp square.
static Picture Enlarged(const Picture& cells, int times) {
  Picture sharp(cells.width() * times, cells.height() * times);
  // The integer division repeats each cell: with times = 8, the pixels 0 to 7 read cell 0 and 8 to
  // 15 read cell 1.
  for (int y = 0; y < sharp.height(); ++y)
    for (int x = 0; x < sharp.width(); ++x) sharp.Row(y)[x] = cells.Row(y / times)[x / times];
  return sharp;
}
static void AddLegend(Ptr<SceneObject> root, const std::vector<LegionMapGenerator::MapTile>& tiles) {
  auto legend = Make::Line("Legend", root, Direction::COLUMN, 18, Sides::Of(36, 36));
  legend->Get<Element>()->Fill();
  Make::Text("Title", legend->object(), "島の道しらべ", {.size = 44, .weight = Weight::EXTRA});
  for (auto& [color, name] : tiles) {
    auto line = Make::Line(name, legend->object(), Direction::ROW, 14);
    Make::Box("Color", line->object(), BoxStyle::Flat(color, 8), {36, 36});
    Make::Text("Name", line->object(), name);
  }
}

REGISTER Page("tour_map_tool", [] {
  Tilemap island = DrawIsland();
  // The finder and the generator both hold the address of the island, so it has to outlive them.
  TilemapPathfinder finder{
      {&island},
      {{{{"スタート地点"}, {"ゴール"}}, {.enablePathfinding = false}, {.enablePathfinding = false}}},
      {"海", "森と山"},
      "ゴールまでの道",
      &island};
  // The search runs before the picture is made from the same island, as the way to the goal has a
  // colour of its own there. The groups used for the marks are read after it too.
  finder.SearchTilePositions();
  const LegionMapGenerator generator{Picture(SIZE, SIZE),
                                     &island,
                                     {{{110, 202, 238}, "海"},
                                      {{74, 120, 100}, "森と山"},
                                      {{190, 230, 160}, "会場と空き地"},
                                      {{255, 67, 140}, "スタート地点"},
                                      {{150, 80, 230}, "ゴール"},
                                      {{255, 250, 120}, "ゴールまでの道"}}};

  auto root = SceneObject::Create("LegionMapTool");
  root->Add<Element>()->Fill();
  root->Add<Canvas>();
  auto board = SceneObject::Create("Board", root)->Add<Element>();
  board->pivot = {};
  board->size = Vector2{SIZE, SIZE} * PIXELS_PER_CELL;
  // The pivot is at the corner, so going back by half the size puts the middle of the board where
  // its corner would be.
  board->position = board->size * -.5f;
  board->object()->Add<RawImage>()->texture = Enlarged(generator.OutputAsTexture(), PIXELS_PER_CELL);
  // The legend takes the generator's own list, so its colours and names can't differ from those of
  // the board.
  AddLegend(root, generator._tileList);
  auto marks = SceneObject::Create("Marks", board->object());
  marks->Add<Element>()->Fill();
  auto errors = marks->Add<TileErrorVisualizer>();
  // The same scale as the enlarged picture, or the marks would not lie on their cells.
  errors->pixelsPerCell = PIXELS_PER_CELL;
  const auto& group = finder.groups.front();
  // An empty path means that no way was found. Only the first goal is tried, and front() needs the
  // island to have at least one.
  for (auto start : group.startPositions)
    if (finder.AStarPathfinding(start, group.goalPositions.front()).empty())
      errors->AddErrorTilePosition(start);
});
