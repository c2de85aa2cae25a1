#include <gtest/gtest.h>

#include "Screens/Achievement/AchievementItem.h"
#include "Screens/Achievement/AchievementWindow.h"

TEST(Achievement, whatCanBeClaimedComesFirstAndWhatIsFinishedLast) {
  const AchievementWindow::Missions missions{{.achievement_id = 1, .clear_count = 5},
                                             {.achievement_id = 2, .is_all_cleared = true},
                                             {.achievement_id = 3},
                                             {.achievement_id = 4, .clear_count = 1}};
  std::vector<int> ids;
  for (auto& mission : AchievementWindow::InListOrder(missions)) ids.push_back(mission.achievement_id);
  EXPECT_EQ(ids, (std::vector{3, 1, 4, 2}));
}
TEST(Achievement, aGaugeBeginsAtTheStepBefore) {
  EXPECT_EQ(AchievementItem::Share(30, 20, 40), .5f);
  EXPECT_EQ(AchievementItem::Share(90, 20, 40), 1);
  EXPECT_EQ(AchievementItem::Share(20, 20, 20), 0);
}
