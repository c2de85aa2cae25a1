/*
 * Checks the legion store by what it answers after server replies, written here as JSON. The Tour
 * fixture sets the clock, the player and a few master rows; its tests then draw maps from digits,
 * change venues with Hold or merge further tables, and read the results. Replies build on earlier
 * ones, so the order of steps inside a test matters. The last tests do without the fixture and
 * check grid arithmetic, the loading of map pieces and their size limit.
 */
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionMap/LegionCellMenuController.h"
#include "Screens/Legion/LegionMap/LegionGrid.h"
#include "Screens/Legion/LegionMapCompressor.h"
#include "Screens/Legion/LegionStore.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

using namespace Engine;
using namespace ConstLegion;
using Row = Value::Map;

namespace {
// These numbers match the object rows the fixture loads and serve as digits for Draw. HALL covers
// three cells, GATE has a boss's type, and digit 5 is an obstacle.
constexpr int ME = 7, LOT = 1, HOUSE = 2, HALL = 3, GATE = 4;

struct Tour : testing::Test {
  World world;
  LegionStore store;
  Tour() {
    ServerTimeKeeper::Inst().Set(DateTime(2025, 3, 10, 12));
    // The id must stand before a map is drawn, since adjacency is worked out for this user.
    UserData::Inst().USER_STATUS->user_id = ME;
    Merge(
        R"({"MstLegionObject": [{"object_id": 1, "object_type": 1}, {"object_id": 2}, {"object_id": 3, "multiple_cell_type": 3},
                                  {"object_id": 4, "object_type": 2}, {"object_id": 5, "obstacle": 1}],
              "MstLegionMapArea": [{"area_id": 1, "class_id": 1}, {"area_id": 2, "class_id": 2}],
              "UserLegionStatus": {"legion_id": 1, "class_id": 1, "order_id": 0, "energy": 17}})");
  }
  void Merge(const char* json) { store.SetResult(APIResult(Json::Read(json))); }
  // One digit for the object of each cell; the first text is row 0. The last column is a closed area.
  void Draw(std::vector<std::string> rows) {
    // e is 1 throughout, so only an obstacle makes a cell a stop. On a map one column wide that
    // column is the last, and so closed.
    std::vector<LegionCell> cells;
    for (int y = 0; y < std::ssize(rows); ++y)
      for (int x = 0; x < std::ssize(rows[y]); ++x)
        Fill(cells.emplace_back(), Row{{"x", x},
                                       {"y", y},
                                       {"o", rows[y][x] - '0'},
                                       {"e", 1},
                                       {"a", x + 1 < std::ssize(rows[y]) ? 1 : 2}});
    store.SetMap(std::move(cells));
  }
  void Hold(int x, int y, int userId, UserCellState state = UserCellState::OCCUPIED, Row more = {}) {
    // Position, user and state win over the same keys in more.
    for (auto& [key, value] : Row{{"x", x}, {"y", y}, {"user_id", userId}, {"state", int(state)}})
      more[key] = value;
    store.SetResult(APIResult(Row{{"UserMapStatus", Value::List{more}}}));
  }
  bool CanReach(int x, int y) { return store.IsNextToTerritory(*store.FindCell(x, y)); }
};
}  // namespace

TEST_F(Tour, aReplyChangesOnlyWhatItBrings) {
  Merge(
      R"({"UserLegionWeaponCore": [{"job_id": 1, "level": 1}, {"job_id": 2, "level": 1}], "IsExchangeBadgeActive": true,
            "UserLegionUnitSlot": [{"slot_id": 1, "user_unit_id": 9}, {"slot_id": 2}], "IsOpenLegionGiftPackReward": 2,
            "PlacementUnitRankByObjectLevel": {"10": 5, "x": 1, "20": 7}, "LegionData": {"legion_id": 1, "name": "own"}})");
  // The player belongs to legion 1, so the data and members of legion 2 must not be taken over.
  Merge(R"({"UserLegionWeaponCore": [{"job_id": 2, "level": 3}],
            "LegionData": {"legion_id": 2, "name": "other"}, "LegionMember": [{"legion_id": 2, "user_id": 5}]})");
  EXPECT_EQ(store.UserLegionWeaponCoreDict.At(LegionStore::Job::WARRIOR).level, 1);
  EXPECT_EQ(store.UserLegionWeaponCoreDict.At(LegionStore::Job::TANK).level, 3);
  // Slot 2 brings no idol: it is listed as 0 but has no entry by idol id.
  EXPECT_EQ(store.GetCurrentSlotUserUnitIDs(), (std::vector<int64_t>{9, 0}));
  EXPECT_EQ(store.UserLegionSlotDictByUserUnitId.size(), 1u);
  EXPECT_TRUE(store.IsShopTradeExchangeBadgeActive.value());
  EXPECT_FALSE(store.IsOpenLegionGiftPackReward);
  EXPECT_EQ(store.LegionData->name, "own");
  EXPECT_TRUE(store.LegionMemberDict.empty());
  for (auto [level, rank] : {std::pair{5, 0}, {10, 5}, {15, 5}, {25, 7}})
    EXPECT_EQ(store.GetPlacementUnitRankByObjectLevel(level), rank);
}

TEST_F(Tour, aBrokenTableKeepsItsRowsAndLetsTheOthersIn) {
  // The double id spoils the object table alone: its old rows stay, one error is reported, and the
  // map id of the same reply is taken.
  Merge(R"({"MstLegionObject": [{"object_id": 8}, {"object_id": 8}], "LegionMapId": 3})");
  EXPECT_EQ(Errors::Take().size(), 1u);
  EXPECT_TRUE(store.MstLegionObjectDict.Contains(HALL));
  EXPECT_EQ(store.LegionMapId, 3);
}

TEST_F(Tour, territoryRunsThroughTheVenuesOfOthers) {
  // The hall at (3, 1) also covers the two zeros above it, (3, 0) and (4, 0).
  Draw({"11100111111", "11131111111"});
  EXPECT_EQ(store.FindCell(4, 0)->RootCell, store.FindCell(3, 1));
  Hold(0, 0, ME);
  Hold(2, 0, 20);
  Hold(3, 1, 30);
  Hold(8, 0, 40);
  EXPECT_TRUE(CanReach(1, 0));
  // (5, 0) borders the hall, but the gap at (1, 0) still parts the hall from the player's cell.
  EXPECT_FALSE(CanReach(5, 0));
  // A discarded cell unites, too: (0, 0), (1, 0), (2, 0) and the hall become one territory.
  Hold(1, 0, 0, UserCellState::DISCARD);
  EXPECT_TRUE(CanReach(5, 0)) << "it touches only a member cell of the hall";
  EXPECT_FALSE(CanReach(7, 0));
  EXPECT_EQ(store.FindCell(8, 0)->StateTileID(), LEGION_GROUND_CELL_STATE::OTHER_OCCUPANCY_NONADJACENCY);
  // The player's own battle is enough to make the next cell reachable.
  Hold(6, 0, ME, UserCellState::BATTLE);
  EXPECT_TRUE(CanReach(7, 0));
}

TEST_F(Tour, aNewClassOpensAreasAndBossesFallDueInOrder) {
  Draw({"1151"});
  EXPECT_TRUE(store.FindCell(2, 0)->isStop);
  EXPECT_FALSE(store.FindCell(3, 0)->canAccessCell);
  // Order 4 leads to start point 1 and so to start area 2, which rules out boss 1. Class 2 opens
  // the last column without a redraw.
  Merge(
      R"({"UserLegionStatus": {"class_id": 2, "order_id": 4}, "MstLegionMapStartPositionList": [{"order_id": 4, "start_point": 1}],
            "MstLegionBossCell": [{"id": 1, "object_type": 2, "start_area_id": 1}, {"id": 2, "object_type": 2, "start_area_id": 2, "x": 1},
                                  {"id": 3, "object_type": 4, "start_area_id": 2, "x": 2}, {"id": 4, "object_type": 5, "x": 3}]})");
  EXPECT_TRUE(store.FindCell(3, 0)->canAccessCell);
  // Each defeat moves the next boss on; 4 comes twice because the final boss stays the answer
  // after its own defeat.
  for (int next : {2, 3, 4, 4}) {
    ASSERT_EQ(store.NextBossCell.value()->id, next);
    Hold(store.NextBossCell.value()->x, 0, 0, UserCellState::BOSS_DEFEAT);
  }
}

TEST_F(Tour, energyIsSummedBeforeItIsCut) {
  auto yield = [&](int x, int perHour, int rate, int seconds, int lasts) {
    // The half second keeps the start off a full second; the sums below count whole seconds only.
    const DateTime since = ServerTimeKeeper::Inst().Now().AddSeconds(-seconds - .5);
    Hold(x, 0, ME, UserCellState::OCCUPIED,
         {{"energy_base_amount_per_hour", perHour},
          {"energy_amount_up_rate", rate},
          {"get_energy_time", Format("{0:yyyy-MM-dd HH:mm:ss.fff}", since)},
          {"energy_end_time", Format("{0:yyyy-MM-dd HH:mm:ss.fff}", since.AddSeconds(lasts))}});
  };
  // 3600 per hour is 1 a second; at a rate of 4000 ten-thousandths, one second yields 0.4. Two
  // venues hold 0.8, which cuts to 0, and the third lifts the sum to 1.2.
  for (int x : {0, 1}) yield(x, 3600, 4000, 1, 99);
  EXPECT_FALSE(store.CanAcquireEnergy.value());
  yield(2, 3600, 4000, 1, 99);
  EXPECT_TRUE(store.CanAcquireEnergy.value());
  // Yield stops at the end time: 60 seconds count out of 5000, at the full rate, so the total is
  // 61.2 and is cut to 61.
  yield(3, 3600, 10000, 5000, 60);
  EXPECT_EQ(store.GetTotalCollectEnergyAmount(), 61);
  // Four venues at 60 a minute; the rate is not applied.
  EXPECT_EQ(store.GetEnergyAmountPerMinute(), 240);
}

TEST_F(Tour, craftingTakesStockDepthFirstAndOutlivesABadRecipe) {
  Merge(
      R"({"MstLegionWeaponMaterial": [{"weapon_material_id": 1, "energy_amount": 2}, {"weapon_material_id": 3, "energy_amount": 3},
              {"weapon_material_id": 2, "energy_amount": 5, "material_1": 1, "material_2": 3},
              {"weapon_material_id": 9, "energy_amount": 10, "material_1": 1, "material_3": 2},
              {"weapon_material_id": 8, "energy_amount": 1, "material_1": 8, "material_2": 404}],
            "UserLegionWeaponMaterial": [{"weapon_material_id": 1, "amount": 1}, {"weapon_material_id": 3, "amount": 2}, {"weapon_material_id": 9, "amount": 5}]})");
  // Making 9 costs 10 and takes the only 1 from stock. Material 2 must be crafted for 5; its 1 is
  // crafted for 2, and its 3 comes from stock. The sum is 17, just the energy at hand.
  const auto need = store.GetNeedMaterialList(9);
  EXPECT_EQ(need.useEnergy, 17);
  EXPECT_EQ(need.useMaterialDict, (Map<int, int64_t>{{1, 1}, {3, 1}}));
  EXPECT_TRUE(need.canCreate);
  --store.UserLegionStatus->energy;
  EXPECT_FALSE(store.GetNeedMaterialList(9).canCreate);
  // Recipe 8 names itself and the unknown 404; neither adds a cost.
  EXPECT_EQ(store.GetNeedMaterialList(8).useEnergy, 1);
}

TEST_F(Tour, theBestCoreAndTheCommonLevelDecideHowStrongThePlayerIs) {
  auto difficulty = [&](int level) { return store.CalculateEnemyDifficulty({.weapon_core_level = level}); };
  EXPECT_EQ(difficulty(1), CellDifficulty::HARD);
  Merge(
      R"({"UserLegionWeaponCore": [{"job_id": 1, "level": 2, "is_set_1": 1, "is_set_2": 1}, {"job_id": 2, "level": 1, "is_set_1": 1, "is_set_2": 1, "is_set_3": 1}]})");
  EXPECT_EQ(difficulty(1), CellDifficulty::EASY);
  EXPECT_EQ(difficulty(2), CellDifficulty::NORMAL);
  EXPECT_EQ(difficulty(3), CellDifficulty::HARD);
  // The third set on the level 2 core extends its reach by one level.
  store.UserLegionWeaponCoreDict.At(LegionStore::Job::WARRIOR).is_set_6 = 1;
  EXPECT_EQ(difficulty(3), CellDifficulty::NORMAL);
  EXPECT_EQ(difficulty(4), CellDifficulty::HARD);

  *UserData::Inst().USER_LEVEL_SYNC_STATUS = {.level = 409};
  // Reinforcement is still locked, so the 409 does not count yet.
  EXPECT_EQ(store.GetUnitLevel(), 240);
  UserData::Inst().USER_LEVEL_SYNC_STATUS->unlock_reinforce = 1;
  EXPECT_EQ(store.GetUnitLevel(), 280);
}

TEST_F(Tour, theMenuOffersWhatTheVenuesStateAllows) {
  using enum LegionCellMenuController::MenuType;
  using enum LegionCellMenuItem::State;
  constexpr auto BATTLE = UserCellState::BATTLE, OCCUPIED = UserCellState::OCCUPIED,
                 BOSS_DEFEAT = UserCellState::BOSS_DEFEAT;
  // Being next to the territory or off limits is passed in, so the cases need no map around them.
  // A house in another's battle refuses the attack, while a gate in the same state allows it.
  const struct {
    int object, holder;
    UserCellState state;
    bool isNext, isOffLimits;
    LegionCellMenuController::Entry right, left;
  } cases[] = {{HOUSE, 0, {}, true, false, {ATTACK}, {CONFIRM}},
               {HOUSE, 0, {}, false, false, {ATTACK, REFUSING}, {CONFIRM}},
               {HOUSE, 0, {}, true, true, {ATTACK, DISABLED}, {CONFIRM}},
               {HOUSE, 20, BATTLE, true, false, {ATTACK, REFUSING}, {CONFIRM}},
               {GATE, 20, BATTLE, true, false, {ATTACK}, {CONFIRM}},
               {GATE, 0, BOSS_DEFEAT, true, false, {ATTACK, REFUSING}, {CONFIRM, DISABLED}},
               {HOUSE, 20, OCCUPIED, true, false, {ATTACK, DISABLED}, {CONFIRM, DISABLED}},
               {HOUSE, ME, UserCellState::DISCARD, true, false, {ATTACK, DISABLED}, {CONFIRM, DISABLED}},
               {HOUSE, ME, OCCUPIED, true, false, {DISCARD}, {PLACE_UNIT}},
               {LOT, ME, OCCUPIED, true, false, {DISCARD}, {CHANGE_CAMP}}};
  for (auto& each : cases) {
    SCOPED_TRACE(&each - cases);
    Draw({std::to_string(each.object)});
    // Venue statuses outlast Draw, so each case writes (0, 0) anew, even for holder 0.
    Hold(0, 0, each.holder, each.state);
    const auto menu = LegionCellMenuController::MenuOf(*store.FindCell(0, 0), each.isNext, each.isOffLimits);
    EXPECT_EQ(menu.right, each.right);
    EXPECT_EQ(menu.left, each.left);
  }
}

TEST(TourMap, everyPlaceBelongsToTheCellWithTheNearestCentre) {
  for (LegionCellPos cell : {LegionCellPos{0, 0}, {-3, -5}, {4, 7}, {-150, 149}})
    for (Vector2 aside : {Vector2{1.9f, 0}, {-1.9f, .5f}, {0, 2}, {0, -2}})
      EXPECT_EQ(LegionGrid::NearestCell(LegionGrid::CellCenter(cell.x, cell.y) + aside), cell);
  // A quarter is 75 cells, and -0.001 is -0.3 of a cell: it must round down to -1, not to 0.
  EXPECT_EQ(LegionGrid::FromFraction({.25f, -.001f}), (LegionCellPos{75, -1}));
}

TEST(TourMap, aDamagedPieceLeavesNoHalfOfTheMap) {
  World world;
  LegionAPI::Create();
  Value::List pieces;
  // The second text breaks off inside the JSON but is compressed whole, so it is the reading of it
  // that fails.
  for (auto* json : {R"({"mapList":[{"x":1,"y":1}]})", R"({"mapList":[{"x":2,"y)"})
    pieces.push_back(Row{{"map_json", LegionMapCompressor::Compress(json)}});
  LegionAPI::Inst()->InitMapData(APIResult(Row{{"MstLegionMap", pieces}})).Forget();
  // Loading runs on after the call returns; these steps give it time to finish.
  for (int i = 0; i < 10; ++i) world.Step(.1f);
  EXPECT_EQ(Errors::Take().size(), 1u);
  EXPECT_TRUE(LegionAPI::Inst()->LegionCellDict.empty());
}

TEST(TourMap, aPieceHasALimit) {
  std::string json(LegionMapCompressor::MAX_PIECE_BYTES, ' ');
  // Comparing inside EXPECT_TRUE keeps a failure from printing both huge strings.
  EXPECT_TRUE(LegionMapCompressor::Decompress(LegionMapCompressor::Compress(json)) == json);
  EXPECT_THROW(LegionMapCompressor::Decompress(LegionMapCompressor::Compress(json + " ")), DataError);
  EXPECT_THROW(LegionMapCompressor::Decompress("YWJj"), DataError);
}
