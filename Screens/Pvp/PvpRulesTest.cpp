#include "Engine/Testing.h"
#include "Screens/Pvp/Extra/Bet/PvpExtraBetWindow.h"
#include "Screens/Pvp/Extra/PvpExtraRecords.h"
#include "Screens/Pvp/Normal/PvpBattleReward.h"
#include "Screens/Pvp/Normal/PvpSceneManager.h"
#include "Screens/Pvp/PvpTopContent.h"
#include "Screens/Pvp/Shared/PvpStanding.h"
#include "Scripts/Common/MasterData/MstPvp.h"
#include "Scripts/Common/MasterData/Table.h"

using namespace Engine;

TEST(Arena, EstimatesThePointsOfAWin) {
  const std::tuple<int, int, const char*> cases[]{{100, 100, "+14"}, {130, 100, "+13"}, {131, 100, "+12"},
                                                  {70, 100, "+15"},  {0, 1000, "+47"},  {100, 1300, "+50"},
                                                  {1000, 0, "+1"}};
  for (auto [own, rival, text] : cases)
    EXPECT_EQ(PvpSceneManager::GetWinPointText(own, rival), text) << own << " against " << rival;
}
TEST(Arena, CountsDaysFromTwentyFiveHoursOn) {
  EXPECT_EQ(PvpTopContent::GetCountUpStr(TimeSpan::FromMinutes(25 * 60 - 1)), "シーズン期間 24:59:00");
  EXPECT_EQ(PvpTopContent::GetCountUpStr(TimeSpan::FromHours(25)), "シーズン期間 1日01:00:00");
  EXPECT_EQ(PvpTopContent::GetCountUpStr(TimeSpan::FromSeconds(-3)), "シーズン期間 00:00:00");
}
TEST(Arena, EachBattleRewardHasAnEqualShareOfTheGauge) {
  const Table<MstPvpBattleReward> rewards{{.battle_count = 5}, {.battle_count = 10}, {.battle_count = 20}};
  EXPECT_NEAR(PvpBattleReward::GaugeFill(7, 1, rewards), .4667f, 1e-4);
  EXPECT_EQ(PvpBattleReward::GaugeFill(0, 0, rewards), 0);
  EXPECT_EQ(PvpBattleReward::GaugeFill(25, 3, rewards), 1);
}
TEST(Arena, HavingNoRankIsWorseThanAnyRank) {
  const std::tuple<int, int, int> cases[]{{15, 9, 1},   {9, 15, -1}, {9, 9, 0}, {0, 12, 1},
                                          {-1, 120, 1}, {12, 0, -1}, {0, 0, 0}};
  for (auto [before, after, change] : cases)
    EXPECT_EQ(PvpStanding::CompareRanks(before, after), change) << before << " to " << after;
}

TEST(GrandPrix, CutsAmountsOfGold) {
  const std::pair<int64_t, const char*> cases[]{
      {99999, "99999"}, {150000, "10万"}, {1234567, "120万"}, {250000000, "2億"}};
  for (auto [gold, text] : cases) EXPECT_EQ(PvpExtraBetWindow::GetBetGoldString(gold), text);
}
TEST(GrandPrix, AReplyReplacesOnlyWhatItCarries) {
  PvpExtraRecords records;
  records.ReadAPIResult(Json::Read(R"({"MasterData": {"MstPvpExtraRank": [{"rank_id": 1}]}, "UserData": {
      "UserPvpExtraHistoryBadgeOn": 1, "UserPvpExtra": {"qualify_use_gem": [0, 30, 50, 100]},
      "UserPvpExtraDailyReward": [{"amount": 1, "received": 1}, {"amount": 2},
                                  {"amount": 3, "receivable": 1}, {"amount": 4, "receivable": 1}]}})"));
  records.ReadAPIResult(Json::Read(R"({"PvpExtraSeason": {"season_id": 4}})"));

  std::vector<int> order;
  for (auto& reward : records.DailyRewardList) order.push_back(reward.amount);
  EXPECT_EQ(order, (std::vector{3, 4, 2, 1}));
  EXPECT_EQ(records.RankList.size(), 1u);
  EXPECT_TRUE(records.IsQualifyHistoryBadgeOn);
  EXPECT_EQ(records.User.GetQualifyUseGem(1), 30);
  EXPECT_EQ(records.User.GetQualifyUseGem(7), 100);

  records.ReadAPIResult(Json::Read(R"({"UserData": {"UserPvpExtraHistoryBadgeOn": 0}})"));
  EXPECT_FALSE(records.IsQualifyHistoryBadgeOn);
}
