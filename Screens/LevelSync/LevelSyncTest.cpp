#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Screens/LevelSync/LevelSyncLevelUpManager.h"
#include "Screens/LevelSync/LevelSyncRules.h"
#include "Screens/Unit/GrowthTest.h"
#include "Scripts/Common/MasterData/MstLevelSync.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Unit/UnitFilter.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"

using namespace Engine;
using SlotState = LevelSyncRules::SlotState;

struct LevelSyncTest : GrowthTest {
  LevelSyncTest() {
    master.MASTER_UNIT_LIST = {
        {.unit_id = 1, .camp_id = 1}, {.unit_id = 2, .camp_id = 2}, {.unit_id = 7, .camp_id = 7}};
    user.SetUnits({{.user_unit_id = 11, .unit_id = 1},
                   {.user_unit_id = 12, .unit_id = 2},
                   {.user_unit_id = 13, .unit_id = 1},
                   {.user_unit_id = 14, .unit_id = 1},
                   {.user_unit_id = 17, .unit_id = 7}});
    user.USER_UNIT_LEVEL_SYNC_LIST = {
        {.slot_id = 1}, {.slot_id = 2, .user_unit_id = 12}, {.slot_id = 3, .user_unit_id = 11}};
  }
};

TEST_F(LevelSyncTest, ABlockReplacesOnlyWhatItHolds) {
  auto read = [](Value::Map block) {
    LevelSyncAPI::UpdateLevelSyncResult(APIResult(Value::Map{{"Result", Value::Map{{"LevelSync", block}}}}));
  };
  read({{"MaxSlotCountDefault", 10}, {"baseUserUnitIdList", Value::List{11, 12}}});
  read({{"referenceLevel", 80}});
  EXPECT_EQ(LevelSyncAPI::MaxSlotCountReinforceUnlock(), 15);
  EXPECT_EQ(user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST, (LevelSyncAPI::BaseIds{0, 0, 0, 11, 12}));
  EXPECT_EQ(user.LEVEL_SYNC_REFERENCE_LEVEL, 80);
  EXPECT_EQ(user.USER_UNIT_LEVEL_SYNC_LIST.size(), 3u);
}

TEST_F(LevelSyncTest, ALeftSlotRestsForADayAndItsPriceFalls) {
  for (auto [secondsAgo, state, gems] : {std::tuple(1, SlotState::COOL_TIME, 100),
                                         {43200, SlotState::COOL_TIME, 50},
                                         {86399, SlotState::COOL_TIME, 1},
                                         {86400, SlotState::OPEN, 0}}) {
    user.USER_UNIT_LEVEL_SYNC_COOLTIME_LIST = {
        {.slot_id = 1, .last_remove_time = now.AddSeconds(-secondsAgo)}};
    EXPECT_EQ(LevelSyncRules::StateOf(1), state) << secondsAgo;
    EXPECT_EQ(LevelSyncRules::CoolTimeSkipPrice(1), gems) << secondsAgo;
  }
  EXPECT_EQ(LevelSyncRules::StateOf(2), SlotState::OCCUPIED);
  EXPECT_EQ(LevelSyncRules::StateOf(4), SlotState::LOCKED);
}

TEST_F(LevelSyncTest, AFilterHidesOnlyOccupiedSlots) {
  UnitFilter filter;
  EXPECT_EQ(LevelSyncRules::SlotIds(filter, 5), (std::vector{2, 3, 1, -1, -1}));
  filter.CurrentFilterCamp = UnitFilter::Camp(1);
  EXPECT_EQ(LevelSyncRules::SlotIds(filter, 2), (std::vector{3, 1}));
}

TEST_F(LevelSyncTest, ThoseWhoGiveTheLevelEnterOnlyOnceItIsRaisedDirectly) {
  user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST = {0, 0, 0, 0, 13};
  ASSERT_EQ(LevelSyncRules::Candidates().size(), 1u);
  EXPECT_TRUE(LevelSyncRules::HasRoom());
  EXPECT_EQ(LevelSyncRules::Candidates()[0]->user_unit_id, 14);
  user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST = {0, 0, 0, 13, 14};
  EXPECT_FALSE(LevelSyncRules::HasRoom());
  user.USER_LEVEL_SYNC_STATUS->unlock_reinforce = 1;
  EXPECT_EQ(LevelSyncRules::Candidates().size(), 2u);
}

TEST_F(LevelSyncTest, StepsEndAtTheTenthAndLevelsAtTheLimit) {
  master.MASTER_LEVEL_SYNC_REINFORCE = {{.level = 300, .step = 9, .coin_amount = 40},
                                        {.level = 300, .step = 10, .coin_amount = 60},
                                        {.level = 301, .step = 1, .essence_amount = 1}};
  *user.USER_LEVEL_SYNC_STATUS = {.level = 300, .step = 9, .level_limit = 301};
  Own({{2050001, 100}});
  LevelSyncLevelUpManager manager;
  manager.Init();
  EXPECT_FALSE(manager.CanReflect() || manager.LevelUp());
  EXPECT_TRUE(manager.StepUp());
  EXPECT_FALSE(manager.StepUp());
  EXPECT_TRUE(manager.LevelUp());
  EXPECT_EQ(std::pair(manager.TempStatus().level, manager.TempStatus().step), std::pair(301, 1));
  EXPECT_EQ(manager.TempAmounts()[0], 0);
  EXPECT_EQ(manager.MissingItems(), std::vector{2050003});
  EXPECT_TRUE(manager.IsAtLimit() && manager.CanReflect());
}
