/*
 * Checks the two static functions that prepare data for the mission windows, without opening a
 * window. One test feeds a small reply to MissionsOf, the other gives a prize list to LinesOf and
 * compares the lines as one text.
 */
#include <gtest/gtest.h>

#include "Screens/Legion/LegionMission/LegionMissionProbabilityWindow.h"
#include "Screens/Legion/LegionMission/LegionMissionWindow.h"

using namespace Engine;
using Row = Value::Map;

TEST(LegionMissions, listsBelongTogetherByPositionAndUnknownPrizesAreLeftOut) {
  // The progress entry has id 9 and still goes to mission 1, by position. Its text names prize 7
  // twice and the unknown 8 once, so two prizes remain. Mission 2 has no entry and gets a default
  // one.
  const auto missions = LegionMissionWindow::MissionsOf(APIResult(Row{
      {"MstLegionMission", Value::List{Row{{"mission_id", 1}}, Row{{"mission_id", 2}}}},
      {"LegionMission", Value::List{Row{{"mission_id", 9}, {"lot_result_csv", "7,,8,7,"}}}},
      {"MstLegionMissionRewardLot", Value::List{Row{{"id", 7}, {"gift_item_id", 70}, {"quantity", 3}}}}}));
  ASSERT_EQ(missions.size(), 2);
  EXPECT_EQ(missions[0].lotteryResult, std::vector(2, GiftData(GiftData::GiftType::ITEM, 70, 3)));
  EXPECT_FALSE(missions[1].progress.IsClear());
}

TEST(LegionMissions, oddsAreListedRankByRankInPairs) {
  LegionMissionProbabilityWindow::Prizes prizes;
  // Rank 3 gets the ids 1, 3, 5, 6 and 7, each with a ratio of 1, so each has a chance of 1 / 5 =
  // 0.2.
  for (int id = 1; int rank : {3, 1, 3, 2, 3, 3, 3})
    prizes.push_back({.lot_rank = rank, .ratio = 1, .gift_item_id = id++});
  std::vector<std::string> lines;
  for (auto& line : LegionMissionProbabilityWindow::LinesOf(prizes))
    lines.push_back(line.viewType == line.VIEW_TYPE_HEADER
                        ? Format("rank {0}", line.rarity)
                        : Format("{0}+{1} {2:F1}{3}", line.gift_id_1, line.gift_id_2, line.probability_1,
                                 line.bg_index ? " shaded" : ""));
  EXPECT_EQ(
      Join(", ", lines),
      "rank 2, 4+0 1.0 shaded, rank 1, 2+0 1.0 shaded, rank 3, 1+3 0.2 shaded, 5+6 0.2, 7+0 0.2 shaded");
}
