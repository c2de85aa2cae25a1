#include "Screens/Tower/TowerAPI.h"

using namespace Engine;

static void Merge(TowerAPI& store, const char* json) { store.UpdateData(APIResult(Json::Read(json))); }

TEST(Tower, aReplyReplacesOnlyWhatItBrings) {
  TowerAPI store;
  Merge(
      store,
      R"({"UserTower": [{"camp_id": 3, "floor_id": 9, "max_floor_id": 9}, {"camp_id": 0, "max_floor_id": 9}],
                   "NeighborUserList": [{"name": "a", "next_floor_id": 12}, {"name": "b", "next_floor_id": 13},
                                        {"name": "c", "next_floor_id": 12}],
                   "BattleResult": {"IsDisplayCongratulation": 1, "FloorRankingData": {"myRanking": 4}}})");
  EXPECT_TRUE(store.IsRankedIn());
  Merge(store, R"({"BattleResult": {}})");
  EXPECT_FALSE(store.IsRankedIn());
  EXPECT_EQ(store.CampCount, 2);
  EXPECT_EQ(store.UserTowerNeighborDict.At(12).at(1).name, "c");
  // Roads are known by their camp, wherever they stand in the list.
  EXPECT_TRUE(store.IsStageAllClear(3));
  EXPECT_FALSE(store.IsStageAllClear(0));
  EXPECT_FALSE(store.IsStageAllClear(1));
}

TEST(Tower, aStageHasOnePartyForEachBattleAndBelongsToItsRoad) {
  TowerAPI store;
  Merge(store, R"({"MstTowerStage": [{"camp_id": 1, "floor_id": 5, "enemy_group_id": "502#503#501"}],
                   "MstTowerEnemyGroup": [{"enemy_group_id": 501, "position": 3, "unit_id": 7},
                                          {"enemy_group_id": 502, "position": 1, "unit_id": 8}]})");
  const auto parties = store.GetEnemyParamsList(1, 5);
  ASSERT_EQ(parties.size(), 3u);
  EXPECT_EQ(parties[0].at(0).UnitId, 8);
  EXPECT_TRUE(parties[1].empty());
  EXPECT_EQ(parties[2].at(0).SlotId, 3);
  EXPECT_EQ(store.GetBattleCount(0, 5), 0);
}
