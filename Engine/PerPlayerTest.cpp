#include <gtest/gtest.h>

#include "Engine/Core/PerPlayer.h"

using namespace Engine;

static PerPlayer<int> level{1};
static PerPlayer<std::vector<int>> seen;

TEST(PerPlayer, theNextOneBeginsAnew) {
  level = 7;
  seen->push_back(*level);
  EXPECT_EQ(*seen, std::vector{7});
  OnNewPlayer::Run();
  EXPECT_EQ(*level, 1);
  EXPECT_TRUE(seen->empty());
}
