// The tour's map tools at work on the sample island: the ways from every start to the final boss, and a mark
// on each start that has none.
#include "Sample/Page.h"
#include "Sample/Server/TourLand.h"
#include "Screens/Legion/MapTool/LegionMapGenerator.h"
#include "Screens/Legion/MapTool/TileErrorVisualizer.h"
#include "Screens/Legion/MapTool/TilemapPathfinder.h"

using namespace Engine;
using namespace Sample::Tour;

static constexpr int SIZE = 2 * Land::RADIUS + 1;
static constexpr float PIXELS_PER_CELL = 8;
static_assert(Land::RADIUS % 2 == 0, "the shift must keep odd rows odd");
static LegionCellPos Shifted(int x, int y) { return {x + Land::RADIUS, y + Land::RADIUS}; }

static Tilemap DrawIsland() {
  Tilemap map;
  for (auto& [key, cell] : Land::Get().cells)
    map.SetTile(Shifted(cell.x, cell.y), !cell.e ? "sea" : cell.o >= WOOD ? "obstacle" : "lot");
  for (auto& start : Land::Get().starts) map.SetTile(Shifted(start.x, start.y), "start");
  for (auto& boss : Land::Get().bosses)
    map.SetTile(Shifted(boss.x, boss.y), boss.start_area_id ? "lot" : "goal");
  return map;
}

REGISTER Page("tour_map_tool", [] {
  Tilemap island = DrawIsland();
  TilemapPathfinder finder{
      {&island},
      {{{{"start"}, {"goal"}}, {.enablePathfinding = false}, {.enablePathfinding = false}}},
      {"sea", "obstacle"},
      "path",
      &island};
  finder.SearchTilePositions();
  const LegionMapGenerator generator{Picture(SIZE, SIZE),
                                     &island,
                                     {{{110, 202, 238}, "sea"},
                                      {{74, 120, 100}, "obstacle"},
                                      {{190, 230, 160}, "lot"},
                                      {{255, 67, 140}, "start"},
                                      {{150, 80, 230}, "goal"},
                                      {{255, 250, 120}, "path"}}};

  auto root = SceneObject::Create("LegionMapTool");
  root->Add<Element>()->Fill();
  root->Add<Canvas>();
  auto board = SceneObject::Create("Board", root)->Add<Element>();
  board->pivot = {};
  board->size = Vector2{SIZE, SIZE} * PIXELS_PER_CELL;
  board->position = board->size * -.5f;
  board->object()->Add<RawImage>()->texture = generator.OutputAsTexture();
  auto marks = SceneObject::Create("Marks", board->object());
  marks->Add<Element>()->Fill();
  auto errors = marks->Add<TileErrorVisualizer>();
  errors->pixelsPerCell = PIXELS_PER_CELL;
  const auto& group = finder.groups.front();
  for (auto start : group.startPositions)
    if (finder.AStarPathfinding(start, group.goalPositions.front()).empty())
      errors->AddErrorTilePosition(start);
});
