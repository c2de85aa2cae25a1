#include <gtest/gtest.h>

#include "Screens/Badge/Badge.h"

using Engine::Vector2;

TEST(Badge, staysWhollyOnItsPage) {
  EXPECT_EQ(Badge::ClampToBoard({1000, -1000}, {80, 40}), Vector2(315, -200));
  EXPECT_EQ(Badge::ClampToBoard({12, -7}, {80, 40}), Vector2(12, -7));
  EXPECT_EQ(Badge::ClampToBoard({0, 0}, {400, 40}), Vector2(5, 0));  // wider than the page: flush at the left
}
