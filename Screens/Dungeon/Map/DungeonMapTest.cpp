// Small maps with their real cells and objects: paths, sight, and what an earlier visit left behind.
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Sample/EnterWorld.h"
#include "Sample/Server/Content.h"
#include "Sample/TestWorld.h"
#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/DungeonResourceLoader.h"
#include "Screens/Dungeon/Event/DungeonMapStories.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"

using namespace Engine;

namespace {
using Points = std::vector<UserDungeonPoint>;

Task<> CreateScreen() {
  const auto screen = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(
      ScreenNameToPathConverter::ToPath(ScreenName::Dungeon));
  screen->Clone({})->SetActive(true);
}

// Each test gets a fresh world with the real dungeon screen. Saved states have to be put into the
// model before Build, because CreateMap reads them while it makes the cells.
struct DungeonMapTest : TestWorld {
  Ptr<DungeonMapManager> manager;

  void SetUp() override {
    Finish(EnterSampleWorld());
    Finish(CreateScreen());
    manager = world.First<DungeonMapManager>();
  }
  // The task is held by value, so it lives until it is done. ASSERT_TRUE leaves only this helper,
  // not the test that called it.
  void Finish(Task<> task) {
    ASSERT_TRUE(Wait([&] { return task.done(); }));
  }
  // A letter for each cell. The unit stands on S; ^ is upper floor.
  void Build(const std::vector<std::string>& rows) {
    // Letters that are not listed here, such as S, the dot and ^, stand on plain ground.
    const std::map<char, int> objects{{'#', 2102}, {'x', 3111}, {'t', 3113}, {'o', 3161}, {'d', 3180}};
    auto& model = manager->Model;
    model.MstDungeonObjList = ReadRecords<MstDungeonObj>(Sample::Content::Table("PromotionObject"));
    // The first row sets the width, so all rows should be equally long.
    DungeonMapDetail detail{.mapSize = {int(rows[0].size()), int(rows.size())}};
    for (int y = 0; y < detail.mapSize.y; ++y)
      for (int x = y % 2; char sign : rows[y]) {
        if (sign == 'S') detail.startPos = {x, y};
        const int objectId = objects.contains(sign) ? objects.at(sign) : MstDungeonObj::PLAIN_GROUND;
        // A blank gives no description, so the grid holds an empty cell there.
        if (sign != ' ')
          detail.cellList.push_back({.x = x,
                                     .y = y,
                                     .floor = sign == '^' ? 2 : 1,
                                     .is_pass = sign != '#',
                                     .ground_id = 1,
                                     .object_id = objectId});
        x += 2;
      }
    Finish(manager->ResourceLoader->LoadGimmickRequiredInMap(model.MstDungeonObjList, detail, false));
    manager->Map->CreateMap(manager, detail);
    // The unit comes last, because its Init looks up the start cell in the finished grid and
    // throws if there is none.
    Finish(manager->PlayerUnit->Init(manager, detail.startPos, 100101));
  }
  Ptr<BaseCell> Cell(int x, int y) { return manager->Map->GetCell(x, y); }
  // Searching also rewrites RootList in the model whenever a path is found.
  Points PathTo(int x, int y, bool stopsBefore = false) {
    Points points;
    for (auto& cell : manager->Map->GetPathGoal(Cell(x, y), stopsBefore)) points.push_back(cell->Point());
    return points;
  }
  int OpenCells() {
    int count = 0;
    manager->Map->ForEachAllActiveCell([&](BaseCell& cell) { count += cell.IsRelease; });
    return count;
  }
};
}  // namespace

TEST_F(DungeonMapTest, pathsAvoidTrapsAndKeepToTheirFloor) {
  Build({"Sx.#.", "...^ "});
  // The way over x at (2, 0) would take two steps. The penalty makes the search go round it
  // through row 1 in three.
  EXPECT_EQ(PathTo(4, 0), (Points{{0, 0}, {1, 1}, {3, 1}, {4, 0}}));
  EXPECT_EQ(PathTo(6, 0).size(), 5u) << "a goal need not be passable";
  // Only the start is left, because the goal is its neighbour and gets dropped. RootList has to
  // show the same shortened route.
  EXPECT_EQ(PathTo(2, 0, true), (Points{{0, 0}}));
  EXPECT_EQ(manager->Model.UserDungeonCellRootList.RootList, (Points{{0, 0}}));
  // No path leads to the unit's own cell, to the other floor at (7, 1), to (8, 0), whose
  // neighbours are all closed to her, or to the empty cell (9, 1).
  for (auto [x, y] : Points{{0, 0}, {7, 1}, {8, 0}, {9, 1}})
    EXPECT_EQ(PathTo(x, y), Points{}) << x << "," << y;
}
TEST_F(DungeonMapTest, theUnitSeesTwoStepsFar) {
  Build({".....", ".....", "..S..", ".....", "....."});
  manager->Map->ReleaseCell(4, 2);
  // The rows hold 3 + 4 + 5 + 4 + 3 open cells, which all fit into the grid.
  EXPECT_EQ(OpenCells(), 19);
}
TEST_F(DungeonMapTest, inTheDarkSheSeesOneStepAndCellsAreListedOnce) {
  Build({"t....", ".....", "..S..", ".....", "....."});
  // The torch makes the map dark, so only the last centre and its six neighbours stay open. The
  // two centres together reach 7 + 7 - 4 = 10 different cells, and going back and forth must not
  // list them again.
  for (int x : {4, 6, 4, 6, 4}) manager->Map->ReleaseCell(x, 2);
  EXPECT_EQ(OpenCells(), 7);
  EXPECT_EQ(manager->Model.UserDungeonCellReleaseList.DataList.size(), 10u);
  // There is no iron ball on this map, so CreateMap has emptied the list.
  EXPECT_TRUE(manager->Model.UserDungeonCellStateList.PositionList.empty());
}
TEST_F(DungeonMapTest, aBallMayRestWhereAnotherBegan) {
  // Each record names its cell, then where the ball that began there lies now, then where the ball
  // lying on it began; -1 stands for none. So the first ball went from (2, 0) to (4, 0) and the
  // second from there to (6, 0).
  manager->Model.UserDungeonCellStateList.PositionList = {
      {2, 0, 4, 0}, {4, 0, 6, 0, 2, 0}, {6, 0, -1, -1, 4, 0}};
  Build({"Soo."});
  // A cell that its ball has left is back on floor 1, while one that carries a ball counts as
  // floor 2.
  EXPECT_EQ(Cell(2, 0)->CellData.floor, 1);
  EXPECT_EQ(Cell(4, 0)->CellData.floor, 2);
  EXPECT_EQ(Cell(6, 0)->CellData.floor, 2);
  EXPECT_FALSE(Cell(2, 0)->RefDungeonObj());
  EXPECT_EQ(Cell(4, 0)->RefDungeonObj(), Cell(2, 0)->DungeonObj);
}
TEST_F(DungeonMapTest, savedStatesTurnDoorsAndClearObstacles) {
  // The door at (3, 1) was left in state 3, and the obstacle at (6, 0) in state 1.
  manager->Model.UserDungeonCellStateList.DataList = {{3, 1, 3}, {6, 0, 1}};
  Build({"S..#", ".d..", "...."});
  // The door cell has all six neighbours on this map, so GetNextCell gives no null here. Every
  // other one is passable.
  for (int direction = 0; direction < DungeonMap::DIRECTIONS; ++direction)
    EXPECT_EQ(manager->Map->GetNextCell(*Cell(3, 1), direction)->CellData.is_pass, direction % 2);
  EXPECT_TRUE(Cell(6, 0)->IsRelease && Cell(6, 0)->CellData.is_pass);
  EXPECT_EQ(Cell(6, 0)->DungeonObj->MstDungeonObj.object_id, MstDungeonObj::PLAIN_GROUND);
}
TEST_F(DungeonMapTest, aSideStoryChoosesTheNextOneOnlyOnceItIsRead) {
  auto& model = manager->Model;
  model.MstDungeon.open = ServerTimeKeeper::Inst().Now();
  model.MstDungeonAdvSubList = {{0, 40, "---Main\n[DungeonEvent=Next 41]"},
                                {0, 50, "---Main\n[DungeonEvent=DayOpenCell(2,0,2,10,11)]"}};
  Build({"S."});
  manager->Stories->Init(manager);
  auto check = [&](int story) { return manager->Stories->AdvSubEventCheck(story, nullptr); };
  // The main story has a number 40 as well. Reading that one must not count for the side story.
  model.AddAdvLog(UserDungeonAdvLog::CATEGORY_MAIN, 40);
  EXPECT_EQ(check(40), 0);
  model.AddAdvLog(UserDungeonAdvLog::CATEGORY_SUB, 40);
  EXPECT_EQ(check(40), 41);

  EXPECT_EQ(check(50), 10);
  // Moving the opening day back lets two days pass without touching the clock.
  model.MstDungeon.open = model.MstDungeon.open.AddDays(-2);
  // The same question gives 0 first and 11 next, so a check can change what the following one
  // finds.
  EXPECT_EQ(check(50), 0);
  EXPECT_EQ(check(50), 11);
}
