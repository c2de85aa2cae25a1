#include "Engine/Testing.h"
#include "Screens/PvpGlory/Ladder/PvpGloryAutoRewardView.h"
#include "Screens/PvpGlory/Ladder/PvpGloryItemBuyWindow.h"
#include "Screens/PvpGlory/PvpGloryRecords.h"

using namespace Engine;

TEST(StarStage, TheRanksRewardGrowsUntilItsEndOrItsCap) {
  const DateTime start(2024, 6, 1);
  const UserPvpGloryAutoReward reward{.saved_amount = 5,
                                      .second_for_coin = 60,
                                      .start_time = start,
                                      .end_time = start.AddHours(1),
                                      .coin_max = 100};
  const std::pair<double, int> cases[]{{0, 5}, {59.9, 5}, {60, 6}, {3600, 65}, {9000, 65}, {-600, 0}};
  for (auto [seconds, amount] : cases)
    EXPECT_EQ(PvpGloryAutoRewardView::AmountAt(reward, start.AddSeconds(seconds)), amount) << seconds;
  auto changed = reward;
  changed.coin_max = 20;
  EXPECT_EQ(PvpGloryAutoRewardView::AmountAt(changed, start.AddHours(1)), 20);
  changed.second_for_coin = 0;
  EXPECT_EQ(PvpGloryAutoRewardView::AmountAt(changed, start.AddHours(1)), 5);
}
TEST(StarStage, ExtraChallengesArePricedFromTheNextPurchaseOn) {
  const PvpGloryItemBuyWindow::Costs costs{{1, 50}, {2, 100}, {3, 200}};
  const std::tuple<int, int, int> cases[]{{0, 1, 50},  {0, 0, 50},  {0, 3, 350},
                                          {1, 2, 300}, {2, 5, 200}, {3, 1, 0}};
  for (auto [bought, count, price] : cases)
    EXPECT_EQ(PvpGloryItemBuyWindow::GetPrice(costs, bought, count), price) << count << " after " << bought;
}
