/*
 * Pins down the arithmetic and small rules of the survival stage: pay rates, coin over time,
 * paging, the picture of a vacant area and the winner of a past battle. Most cases call plain
 * functions on hand-made records; the picture test builds a real row from its window's template.
 */
#include "Engine/Testing.h"
#include "Sample/Looks.h"
#include "Screens/PvpSurvival/AreaInfo.h"
#include "Screens/PvpSurvival/PvpSurvivalRecords.h"
#include "Screens/PvpSurvival/View/PvpSurvivalPBMCoinView.h"
#include "Screens/PvpSurvival/View/PvpSurvivalPagerView.h"
#include "Screens/PvpSurvival/Window/PvpSurvivalSearchVacantAreaView.h"

using namespace Engine;

// 123456 per myriad is 12.3456 a minute, cut to 12.3. The limited boost doubles it to 24.6.
TEST(Survival, RatesAreCutToOneDecimal) {
  const AreaInfo area{.coin_pbm_per_myriad = 123456};
  EXPECT_EQ(area.GetCoinAmountPerMinute(false), 12.3);
  EXPECT_EQ(area.GetCoinAmountPerMinute(true), 24.6);
  EXPECT_EQ(PvpSurvivalPBMCoinView::VipText(.05f), "(VIP +05.0%)");
}
TEST(Survival, CoinGrowsByWholeMinutesUntilTheKeepTimeEnds) {
  const DateTime start(2024, 6, 1);
  AreaInfo area{.coin_pbm_per_myriad = 125000, .start_time = start};
  const std::pair<int, int> cases[]{{59, 0}, {659, 143}, {1200, 287}, {9000, 287}};
  for (auto [seconds, coins] : cases)
    EXPECT_EQ(area.GetCurrentAcquireCoinAmount(.15f, 1200, start.AddSeconds(seconds)), coins) << seconds;
  area.is_limited_boost = true;
  EXPECT_EQ(area.GetCurrentAcquireCoinAmount(0, 1200, start.AddMinutes(10)), 250);
}
// A step keeps the place within a group of ten. From 17 the target 27 is held at 25, from 23 it
// wraps to 3, and with a single group of 6 pages it stays at 4.
TEST(Survival, TheArrowsGoRoundAndNeverPastTheLastPage) {
  const std::tuple<int, int, int, int> cases[]{{3, 1, 25, 13},  {17, 1, 25, 25}, {23, 1, 25, 3},
                                               {2, -1, 25, 22}, {9, -1, 25, 25}, {4, 1, 6, 4}};
  for (auto [page, direction, pages, next] : cases)
    EXPECT_EQ(PvpSurvivalPagerView::InNextGroup(page, direction, 10, pages), next) << page;
}
TEST(Survival, AVacantAreaShowsThePictureOfItsKind) {
  World world;
  Sample::LoadLooks();
  auto row = Templates::Get("PvpSurvivalSearchWindow")
                 ->Clone({})
                 ->GetInChildren<PvpSurvivalSearchVacantAreaView>(true);
  const std::tuple<int, int, size_t> cases[]{{1, 1, 0}, {2, 3, 1}, {3, 4, 3},
                                             {3, 5, 3}, {3, 6, 2}, {3, 7, 2}};
  for (auto [rank, pageIndex, picture] : cases) {
    // The same row is set up again for each case, so a picture left on from the case before would
    // fail the test.
    row->Init({.page_index = pageIndex, .area_rank = rank}, false, 0, {});
    std::vector<size_t> shown;
    // Counts only the children named "Monitor", shown or not, so i - 1 is the picture's index
    // among them.
    for (size_t i = 0; auto& part : row->object()->children())
      if (part->name == "Monitor" && ++i && part->active()) shown.push_back(i - 1);
    EXPECT_EQ(shown, std::vector{picture}) << rank << " " << pageIndex;
  }
}
TEST(Survival, ALostDefenseIsTheAttackersWin) {
  EXPECT_TRUE((PvpSurvivalBattleHistory{.user_id = 1, .attack_user_id = 2, .is_win = 0}.IsAttackerWin()));
  EXPECT_FALSE((PvpSurvivalBattleHistory{.user_id = 1, .attack_user_id = 2, .is_win = 1}.IsAttackerWin()));
  EXPECT_TRUE((PvpSurvivalBattleHistory{.user_id = 1, .attack_user_id = 1, .is_win = 1}.IsAttackerWin()));
}
