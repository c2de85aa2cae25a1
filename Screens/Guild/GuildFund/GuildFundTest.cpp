/*
 * Checks the rules of the fund that need no screen: how replies are merged into the data, which
 * bonus tier applies, which projects are locked and how remaining times are rounded and worded.
 * The data is built by hand or from small JSON replies, so no server or window is involved.
 */
#include <gtest/gtest.h>

#include "Screens/Guild/GuildFund/Data/GuildFundData.h"
#include "Screens/Guild/GuildFund/GuildFundInvestParts.h"
#include "Screens/Guild/GuildFund/Window/GuildFundPurchaseLogParts.h"

using namespace Engine;

TEST(GuildFund, aReplyReplacesWhatItBringsAndAlwaysTheCostOfAChange) {
  GuildFundData data;
  data.ReadAPIResult(Json::Read(R"({"MasterData": {"MstGuildFundProject": [{"project_id": 4, "amount": 90}]},
      "GuildData": {"GuildFund": {"fund_id": 2, "project_id": 4, "total_amount": 30},
                    "InvestedMemberCount": 3, "IsUpdateFree": 1, "UpdateCost": 100}})"));
  // An empty fund record leaves the fund and the supporter count alone, but the cost of a change
  // falls back to not free and 0 because this reply doesn't name it.
  data.ReadAPIResult(Json::Read(R"({"GuildData": {"GuildFund": {}}})"));
  EXPECT_EQ(data.ProjectOf(data.fund).amount, 90);
  EXPECT_EQ(data.investedMemberCount, 3);
  EXPECT_FALSE(data.IsUpdateFree);
  EXPECT_EQ(data.UpdateCost, 0);
  // A record with content replaces the whole fund. Its missing total and project become 0, and as
  // no project has that id, ProjectOf gives an empty one.
  data.ReadAPIResult(Json::Read(R"({"GuildData": {"GuildFund": {"fund_id": 3}}})"));
  EXPECT_EQ(data.fund.total_amount, 0);
  EXPECT_EQ(data.ProjectOf(data.fund).amount, 0);
}

TEST(GuildFund, theFirstTierThatIsNotReachedEndsTheBonus) {
  GuildFundData data;
  // The last tier is out of order on purpose: two purchases would satisfy it, yet the unmet tier
  // of 3 before it ends the search.
  for (auto [count, ratio] : {std::pair{1, 105}, {3, 110}, {3, 115}, {5, 130}, {2, 200}})
    data.bonuses.push_back({.purchase_member_count = count, .invest_bonus_ratio = ratio});
  // With 2 purchases the ratio is 105, and 10 points become 10.5, shown as 11. With 3, the later
  // of the two equal tiers wins: 11.5 gives 12.
  for (auto [purchases, points] : {std::pair{0, 10}, {2, 11}, {3, 12}, {5, 20}}) {
    data.purchases.resize(purchases);
    EXPECT_EQ(MstGuildFundPrice{.add_fund = 10}.PointsAt(data.BonusRatio()), points) << purchases;
  }
}

TEST(GuildFund, projectsAboveTheRankOfTheLevelAreLocked) {
  const GuildFundData data{.levels = {{.level = 2, .project_rank = 3}, {.level = 5, .project_rank = 4}}};
  EXPECT_FALSE(data.IsLocked({.rank = 3}, 2));
  EXPECT_TRUE(data.IsLocked({.rank = 4}, 2));
  EXPECT_EQ(data.OpeningLevel({.rank = 4}), 5);
  EXPECT_EQ(data.OpeningLevel({.rank = 5}), 0);
  // Level 7 has no row in the table, and then nothing is locked, whatever the rank.
  EXPECT_FALSE(data.IsLocked({.rank = 99}, 7));
}

TEST(GuildFund, timesLeftAreRoundedUp) {
  constexpr int MINUTE = 60, HOUR = 3600, DAY = 86400;
  for (auto [left, shown] : {std::pair{-DAY, MINUTE},
                             {30, MINUTE},
                             {4 * HOUR, 4 * HOUR},
                             {6 * HOUR - 30, 6 * HOUR},
                             {DAY - 30, DAY},
                             {2 * DAY, 2 * DAY},
                             {3 * DAY - HOUR + 1, 3 * DAY},
                             {3 * DAY + 4 * HOUR + 10 * MINUTE, 3 * DAY + 5 * HOUR}})
    EXPECT_EQ(GuildFundPurchaseLogParts::ShownTimeLeft(TimeSpan::FromSeconds(left)).TotalSeconds(), shown);

  const DateTime noon(2025, 3, 2, 12);
  // Noon itself still belongs to the first half of the day; one second later the next limit is
  // midnight.
  EXPECT_STREQ(GuildFundInvestParts::ResetTimeText(false, noon), "12:00まで");
  EXPECT_STREQ(GuildFundInvestParts::ResetTimeText(false, noon.AddSeconds(1)), "0:00まで");
  EXPECT_STREQ(GuildFundInvestParts::ResetTimeText(true, noon.AddHours(-3)), "0:00まで");
}
