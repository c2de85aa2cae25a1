/*
 * Checks the rules of the hunt's store without a server. Reply wraps a piece of JSON as an answer,
 * GetResult or GetBattleResult reads it in, and the store's queries are compared with what should
 * follow. The first three tests use a store of their own; the last goes through Inst(), as it is
 * about how long the shared one lives.
 */
#include <gtest/gtest.h>

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildHunt/GuildHuntSceneManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

// Takes the members of the hunt's object without the braces around them, since these are added
// here.
static APIResult Reply(const std::string& hunt) {
  return APIResult(Json::Read(R"({"Result": {"GuildHunt": {)" + hunt + "}}}"));
}

TEST(GuildHunt, aResultListsOnlyWhatItsOwnBattleHasWon) {
  GuildHuntAPI store;
  store.GetBattleResult(Reply(R"("GuildHuntTreasure": [{"type": 2, "id": 8, "amount": 1}],
                                 "GuildHuntDamageBonus": [{"gift_id": 7, "amount": 30}])"));
  using enum GiftData::GiftType;
  // The damage bonus comes before the treasure, though the answer names them the other way round,
  // and its entries carry no type but count as items.
  EXPECT_EQ(store.Rewards(), (std::vector<GiftData>{{ITEM, 7, 30}, {EQUIP, 8, 1}}));
  // A quick battle sends its treasure under another key. Had the first two gifts been kept, three
  // would be listed.
  store.GetBattleResult(Reply(R"("GuildHuntExpulsionTreasure": [{"type": 3, "id": 9, "amount": 5}])"));
  EXPECT_EQ(store.Rewards(), (std::vector<GiftData>{{ITEM, 9, 5}}));
}

TEST(GuildHunt, aStageIsOpenUntilItsClosingAndCountsItsOwnSteps) {
  World world;
  GuildHuntAPI store;
  store.GetResult(Reply(R"(
      "GldGuildHuntUnlock": [{"stage_id": 1, "open_time": "2025/03/02", "close_time": "2025/03/03"}],
      "UsrGuildHuntStatus": [{"stage_id": 1, "remaining_count": 0}],
      "MstGuildHuntGauge": [{"stage_id": 2, "step": 9, "gauge_max": 99999},
                            {"stage_id": 1, "step": 1, "gauge_max": 1000},
                            {"stage_id": 1, "step": 2, "gauge_max": 5000}])"));
  // The opening moment belongs to the season and the closing moment does not: midnight on the 2nd
  // is open, midnight on the 3rd closed. Stage 2 has no unlock record and is closed on all three
  // days.
  for (auto [day, isClosed] : {std::pair{1, true}, {2, false}, {3, true}}) {
    ServerTimeKeeper::Inst().Set(DateTime(2025, 3, day));
    EXPECT_EQ(store.IsStageClosed(1), isClosed) << day;
    EXPECT_TRUE(store.IsStageClosed(2));
  }
  // Reaching a step's maximum completes it: 4999 has passed 1000 alone, 5000 both. The gauge of
  // stage 2 comes first in the data to show that it is left out.
  for (auto [damage, step] : {std::pair{999, 0}, {4999, 1}, {5000, 2}})
    EXPECT_EQ(store.GaugeStepOf(1, damage), step);
  // A status that says 0 must stay 0, while a stage without a status has all its challenges left.
  EXPECT_EQ(store.GetRemainingCountAndMaxCount(1).remaining, 0);
  EXPECT_EQ(store.GetRemainingCountAndMaxCount(2).remaining, store.GetRemainingCountAndMaxCount(2).max);

  // The 40 seconds are dropped, so 1410 minutes have passed and 30 remain.
  EXPECT_EQ(GuildHuntSceneManager::TimeToReopeningText({2025, 3, 2, 23, 30, 40}),
            "0時間30分後に再び挑戦できます");
  EXPECT_EQ(GuildHuntSceneManager::TimeToReopeningText({2025, 3, 2}), "24時間0分後に再び挑戦できます");
}

TEST(GuildHunt, theLogShowsTheScoresOfPresentMembersOldestFirst) {
  UserData::Inst().USER_STATUS->guild_id = 1;
  GuildAPI::Inst().GuildMember = {{.user_id = 7}};
  GuildHuntAPI store;
  // Entries 2, 3 and 4 each fail one condition: no present member, another stage, no damage. Entry
  // 5 is older than 1 but comes later in the answer, so the order has to come from the time.
  store.GetResult(Reply(R"("GuildHuntLog": [
      {"id": 1, "stage_id": 1, "user_id": 7, "damage": 5, "create_time": "2025/03/03"},
      {"id": 2, "stage_id": 1, "user_id": 8, "damage": 5}, {"id": 3, "stage_id": 2, "user_id": 7, "damage": 5},
      {"id": 4, "stage_id": 1, "user_id": 7, "damage": 0},
      {"id": 5, "stage_id": 1, "user_id": 7, "damage": 5, "create_time": "2025/03/02"}])"));
  std::vector<int64_t> ids;
  for (auto& log : store.ShownLogs(1)) ids.push_back(log.id);
  EXPECT_EQ(ids, (std::vector<int64_t>{5, 1}));
}

TEST(GuildHunt, theStoreOutlivesItsSceneOnlyForABattle) {
  World world;
  // The load is not awaited, so a few frames are stepped to let the scene change finish.
  auto loadScene = [&] {
    world.scenes.Load("Next", [] {}, SceneMode::SINGLE).Forget();
    for (int i = 0; i < 3; ++i) world.Step(1 / 60.f);
  };
  GuildHuntAPI::Inst()->GuildHuntBonus.coin = 5;
  auto heldByBattle = GuildHuntAPI::Inst();
  loadScene();
  EXPECT_EQ(GuildHuntAPI::Inst()->GuildHuntBonus.coin, 5);
  // The scene has let go of the store with the change before, so this was the last hold on it and
  // the next Inst() starts an empty one.
  heldByBattle.reset();
  EXPECT_EQ(GuildHuntAPI::Inst()->GuildHuntBonus.coin, 0);
}
