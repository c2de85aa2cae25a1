#include "Screens/Legion/MapTool/LegionMapGenerator.h"
#include "Screens/Legion/MapTool/TilemapComparer.h"
#include "Screens/Legion/MapTool/TilemapCounter.h"
#include "Screens/Legion/MapTool/TilemapPathfinder.h"

using namespace Engine;

namespace {
// One letter for each tile; the first text is row 0.
Tilemap Drawn(std::vector<std::string> rows) {
  Tilemap map;
  for (int y = 0; y < std::ssize(rows); ++y)
    for (int x = 0; x < std::ssize(rows[y]); ++x) map.SetTile({x, y}, rows[y].substr(x, 1));
  return map;
}
std::string RowOf(const Tilemap& map, int y) {
  std::string row;
  for (int x = map.bounds().xMin; x < map.bounds().xMax; ++x)
    row += map.GetTile({x, y}).empty() ? " " : map.GetTile({x, y});
  return row;
}
struct MapTool : testing::Test {
  std::vector<std::string> log;
  decltype(Log::written) before =
      std::exchange(Log::written, [this](LogType, const std::string& line) { log.push_back(line); });
  ~MapTool() override { Log::written = before; }
};
}  // namespace

TEST_F(MapTool, aPictureBecomesTilesAndBack) {
  Picture image(2, 2);
  image.Clear(0xff00ff00);
  image.Row(0)[1] = 0xff123456;
  image.Row(1)[0] = 0xff0000ff;
  Tilemap map = Drawn({"xxxx"});
  const LegionMapGenerator generator{image, &map, {{{0, 255, 0}, "g"}, {{0, 0, 255}, "w"}}};
  generator.GenerateMap();
  EXPECT_EQ(RowOf(map, 0) + RowOf(map, 1), "wgg ");
  EXPECT_EQ(log, (std::vector<std::string>{"123456に対応するタイルがありません",
                                           "存在するカラーコードの種類: 0000FF, 00FF00, 123456"}));
  const Picture back = generator.OutputAsTexture();
  EXPECT_EQ(back.At(0, 1), 0xff0000ff);
  EXPECT_EQ(back.At(1, 0), 0u);
}

TEST_F(MapTool, foundCellsArePaintedOnceWithTheirNeighboursAndCounted) {
  const Tilemap source = Drawn({"....", ".aa.", "...."});
  Tilemap target = source;
  TilemapComparer{{&source}, &target, {"a"}, {"b"}, TilemapComparer::PlacementOption::ExpandToAdjacent}
      .CopyAndPlaceTiles();
  EXPECT_EQ(RowOf(target, 0) + RowOf(target, 1) + RowOf(target, 2), ".bbbbbbb.bbb");
  EXPECT_EQ(log.back(), "10 個のタイルを tilemapB に配置（上書き）しました。");

  const std::string report = TilemapCounter{{&source, &target}, {"a", "b", "."}, "."}.CountTiles();
  EXPECT_TRUE(report.starts_with("【Rank別総数】\nRank 1 = 2（100.00%）")) << report;
  EXPECT_TRUE(
      report.ends_with("Rank 2 = 10（83.33%）\nRank 3 = 0（0.00%）\n-----------------------\n合計数 = 12\n"))
      << report;
}

TEST_F(MapTool, pathsGoRoundWallsAndEndAtTheBounds) {
  Tilemap map = Drawn({"S#G#.", "...#H"});
  TilemapPathfinder finder{{&map}, {{{{"S"}, {"G", "H"}}, {.enablePathfinding = false}}}, {"#"}, "*", &map};
  finder.SearchTilePositions();
  EXPECT_EQ(RowOf(map, 1), "**.#H");
  EXPECT_EQ(std::vector(log.begin() + 2, log.end()),
            (std::vector<std::string>{
                "startPosA[0][0] ((0, 0, 0)) -> goalPosA[0] ((2, 0, 0)) | Steps: 4",
                "goalPosA[0] ((2, 0, 0)) -> goalPosA[1] ((4, 1, 0)) の経路が見つかりませんでした。",
                "startPosC[0]またはgoalPosCが設定されていません。"}));
  finder.ClearPathTiles();
  EXPECT_EQ(RowOf(map, 1), "  .#H");
  EXPECT_EQ(TilemapPathfinder::HeuristicCostEstimate({0, 0}, {2, 4}), 5);
  EXPECT_EQ(TilemapPathfinder::HeuristicCostEstimate({0, 1}, {3, 1}), 3);
}
