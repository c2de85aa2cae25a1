/*
 * Tests the automatic choice, the team made by hand, the order of the list and the countdown text.
 * DispatchTest sets up four idols in five records, and its lineup starts out empty, so nobody is
 * on a job until a test writes slots. Staff and TeamFor run the automatic choice on that lineup;
 * the other tests build their own team or jobs.
 */
#include "Screens/DispatchMission/DispatchMissionAutoController.h"
#include "Screens/DispatchMission/DispatchMissionItem.h"
#include "Screens/DispatchMission/DispatchMissionLineup.h"
#include "Screens/DispatchMission/DispatchMissionTeam.h"
#include "Screens/Unit/GrowthTest.h"
#include "Scripts/Common/MasterData/MstDispatchMission.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"

using Ids = std::vector<int64_t>;

// Idol n is of label n / 10. The first two records are copies of one idol.
struct DispatchTest : GrowthTest {
  DispatchMissionLineup lineup;
  DispatchTest() {
    master.MASTER_UNIT_LIST = {{.unit_id = 11, .camp_id = 1},
                               {.unit_id = 12, .camp_id = 1},
                               {.unit_id = 21, .camp_id = 2},
                               {.unit_id = 31, .camp_id = 3}};
    user.SetUnits({{.user_unit_id = 1, .unit_id = 11, .rank = 7},
                   {.user_unit_id = 2, .unit_id = 11, .rank = 7},
                   {.user_unit_id = 3, .unit_id = 12, .rank = 5},
                   {.user_unit_id = 4, .unit_id = 21, .rank = 3},
                   {.user_unit_id = 5, .unit_id = 31, .rank = 4}});
  }
  auto Staff(std::vector<MstDispatchMission> jobs) {
    // With false, jobs count even if enable_auto is not set, so the tests can leave it out.
    return DispatchMissionAutoController::GetDispatchMissionAutoData(jobs, lineup, false);
  }
  Ids TeamFor(MstDispatchMission job) {
    Ids ids;
    const auto results = Staff({job});
    // A job that cannot be filled still has a result, with an empty list; at(0) throws if there is
    // none.
    for (auto& unit : results.at(0).SelectedUserUnitList) ids.push_back(unit->user_unit_id);
    return ids;
  }
};

TEST_F(DispatchTest, AutomaticTeamsMeetTheirJobWithTheLowestIdols) {
  // Record 1 is the first to reach rank 5. With that met, the two lowest follow, of ranks 3 and 4.
  EXPECT_EQ(TeamFor({.unit_num = 3, .unit_rank = 5, .unit_rank_num = 1}), (Ids{1, 4, 5}));
  // No rank is asked for, so within camp 1 rank 5 goes before rank 7.
  EXPECT_EQ(TeamFor({.unit_num = 2, .camp_id_1 = 1, .camp_id_2 = 1}), (Ids{3, 1}));
  // The idol of the label misses the rank, so the next one has to bring it.
  EXPECT_EQ(TeamFor({.unit_num = 2, .unit_rank = 7, .unit_rank_num = 1, .camp_id_1 = 2}), (Ids{4, 1}));
  // Two records have rank 7, but they are copies of one idol, and an allowance of 0 lets nobody
  // miss the rank.
  EXPECT_EQ(TeamFor({.unit_num = 2, .unit_rank = 7, .unit_rank_num = 2}), Ids());
  // This slot is not dispatched, yet it takes record 4, the one idol of camp 2, out of the choice.
  lineup.slots = {{.dispatch_index = 9, .user_unit_id_2 = 4}};
  EXPECT_EQ(TeamFor({.unit_num = 1, .camp_id_1 = 2}), Ids());
}

TEST_F(DispatchTest, TheHigherJobGetsAnIdolWhomTwoNeed) {
  // The lower job is given first, so the test also covers the sorting. Both jobs want record 4.
  const auto results = Staff({{.dispatch_index = 1, .rank = 1, .unit_num = 1, .camp_id_1 = 2},
                              {.dispatch_index = 2, .rank = 2, .unit_num = 1, .camp_id_1 = 2}});
  ASSERT_EQ(results.size(), 2u);
  EXPECT_TRUE(results[0].dispatchIndex == 2 && results[0].IsDispatchMission);
  EXPECT_FALSE(results[1].IsDispatchMission);
}

TEST_F(DispatchTest, ATeamByHandIsReadyWhenEveryLampIsLit) {
  DispatchMissionTeam team(
      {.unit_num = 2, .unit_rank = 7, .unit_rank_num = 1, .camp_id_1 = 1, .camp_id_2 = 1});
  team.Add(user.GetUserUnitById(4));
  team.Add(user.GetUserUnitById(1));
  // Record 4 is of camp 2 and meets neither of the first two places. Record 1 meets one of them,
  // and the third asks for no camp.
  EXPECT_EQ(team.CampsMet(), (std::array{true, false, true}));
  EXPECT_FALSE(team.IsReady());
  team.Add(user.GetUserUnitById(3));  // in place of the first
  // Records 1 and 3 fill both places of camp 1, and record 1 brings the one rank 7.
  EXPECT_TRUE(team.IsReady() && !team.Has(4));
}

TEST_F(DispatchTest, FinishedJobsStandBeforeWaitingAndRunningOnes) {
  lineup.jobs = {{.dispatch_index = 1, .item_num = 3, .priority = 1},
                 {.dispatch_index = 2, .priority = 3},
                 {.dispatch_index = 3, .priority = 4},
                 {.dispatch_index = 4, .priority = 2}};
  // Job 1 has a second to go, job 3 ends exactly now and counts as finished, and jobs 2 and 4 have
  // no slot and so wait.
  lineup.slots = {{.dispatch_index = 1, .dispatched = 1, .rate = 150, .dispatch_end_time = now.AddSeconds(1)},
                  {.dispatch_index = 3, .dispatched = 1, .dispatch_end_time = now}};
  Ids order;
  for (auto& job : lineup.ShownJobs()) order.push_back(job.dispatch_index);
  EXPECT_EQ(order, (Ids{3, 4, 2, 1}));
  EXPECT_TRUE(lineup.HasCollectable());
  // 3 * 150 / 100 is 4.5, cut to 4.
  EXPECT_EQ(lineup.RewardAmount(lineup.jobs[0]), 4);
  // One second short of 25 hours is the last value shown as a clock.
  EXPECT_EQ(DispatchMissionItem::CountdownText(Engine::TimeSpan::FromSeconds(25 * 3600 - 1)), "24:59:59");
  EXPECT_EQ(DispatchMissionItem::CountdownText(Engine::TimeSpan::FromSeconds(25 * 3600 + 600)), "01日01時間");
}
