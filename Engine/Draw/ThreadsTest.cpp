/*
 * Checks that Parallel runs each job exactly once when nested three deep or called from two
 * threads at once, and that its threads stop using the processor after the work ends.
 */
#include <gtest/gtest.h>

#include <atomic>
#include <ctime>
#include <thread>

#include "Engine/Draw/Threads.h"

using namespace Engine;

TEST(Threads, everyJobRunsOnceHoweverDeepItIsSharedOut) {
  constexpr int OUTER = 5, MIDDLE = 7, INNER = 3, ROUNDS = 200;
  std::vector<std::atomic<int>> runs(OUTER * MIDDLE * INNER);
  for (int round = 1; round <= ROUNDS; ++round) {
    Parallel(OUTER, [&](int a) {
      Parallel(MIDDLE, [&](int b) { Parallel(INNER, [&](int c) { ++runs[(a * MIDDLE + b) * INNER + c]; }); });
      // The inner calls have returned, so their last job must be counted already: for a = 0 that
      // is index 20.
      EXPECT_EQ(runs[(a + 1) * MIDDLE * INNER - 1], round);
    });
    ASSERT_TRUE(std::ranges::all_of(runs, [round](auto& count) { return count == round; }));
  }
}

TEST(Threads, twoThreadsMayShareOutAtTheSameTime) {
  constexpr int JOBS = 9, ROUNDS = 2000;
  const auto shareOut = [] {
    std::atomic<int> runs = 0;
    for (int round = 0; round < ROUNDS; ++round) Parallel(JOBS, [&](int) { ++runs; });
    EXPECT_EQ(runs, JOBS * ROUNDS);
  };
  const std::jthread other(shareOut);
  shareOut();
}

TEST(Threads, comeToRestWithoutWork) {
  Parallel(8, [](int) {});
  const auto isQuiet = [] {
    const std::clock_t before = std::clock();
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
    // The clock counts processor time of the whole program: less than 50 ms of it during 100 ms of
    // sleep.
    return std::clock() - before < CLOCKS_PER_SEC / 20;
  };
  for (int looks = 0; !isQuiet();) ASSERT_LT(++looks, 100);  // on a busy machine they look for more a while
}
