/*
 * Checks the rules of the board that need no screen: the answers of SugorokuData, the parsing of
 * rolls and slot results, and two helpers of the visit windows. Each test builds its records or
 * replies by hand and compares the outcome with values worked out beforehand. The tests share no
 * state, only the small helper that makes an item gift.
 */
#include <gtest/gtest.h>

#include "Screens/Sugoroku/SugorokuData.h"
#include "Screens/Sugoroku/SugorokuRoll.h"
#include "Screens/Sugoroku/Window/SugorokuElapsed.h"
#include "Screens/Sugoroku/Window/SugorokuSelectVisitWindow.h"

using namespace Engine;
using Row = Value::Map;
using Sugoroku::EventType;

static GiftData Item(int id, int64_t amount) { return {GiftData::GiftType::ITEM, id, amount}; }

// The rows cover the start of a level, a point inside one, the exact start of the top level and a
// value beyond it. At 150 the fill is (150 - 100) / (300 - 100) = .25; from 300 on there is no
// next level, so the gauge stays full and next stays at 300.
TEST(SugorokuData, TheGaugeRunsFromOneLevelToTheNext) {
  SugorokuData data;
  EXPECT_EQ(data.MapExpGauge().fill, 1) << "without levels";
  data.MstSugorokuMapLevelStatusList = {{1, 0}, {2, 100}, {3, 300}};
  for (auto [exp, fill, next] :
       {std::tuple(0, 0.f, 100), {150, .25f, 300}, {300, 1.f, 300}, {999, 1.f, 300}}) {
    data.UserSugoroku.exp = exp;
    EXPECT_EQ(data.MapExpGauge().fill, fill) << exp;
    EXPECT_EQ(data.MapExpGauge().next, next) << exp;
  }
}

TEST(SugorokuData, ALapBeginsAtTheStartOrWhereTheVisitDid) {
  // Draws a board of six spaces as a string, with x for those already passed in this lap.
  auto passed = [](UserSugoroku player) {
    const SugorokuData data{.UserSugoroku = player};
    std::string marks;
    for (int id = 1; id <= 6; ++id) marks += data.HasBeenOn(id) ? 'x' : '.';
    return marks;
  };
  EXPECT_EQ(passed({.space_id = 3}), "xxx...");
  EXPECT_EQ(passed({.space_id = 4, .other_user_id = 201, .other_start_space_id = 3}), "..xx..");
  // The visit began on 5 and has gone over the end to 2, so the spaces between them are the ones
  // still open.
  EXPECT_EQ(passed({.space_id = 2, .other_user_id = 201, .other_start_space_id = 5}), "xx..xx");
}

TEST(SugorokuData, OnlyASpaceFarFromBothNeighboursIsBig) {
  SugorokuData data;
  // The spaces lie on a diagonal, so both axes have the same distances: 1.5, 1.5, 1 and 2. Only
  // index 1 has more than 1 on both sides; index 2 fails because exactly 1 is not enough, and the
  // ends never count.
  for (float at : {0.f, 1.5f, 3.f, 4.f, 6.f}) data.UserSugorokuMapList.push_back({.x = at, .y = -at});
  for (size_t i = 0; i < 5; ++i) EXPECT_EQ(data.IsBigSpace(i), i == 1) << i;
}

TEST(SugorokuData, GuardsCatchOnlyOnAnotherPlayersMapAndNobodyInDisguise) {
  SugorokuData data{.UserSugorokuMapList = {{.space_id = 4, .unit_place_id = 1}}};
  // The player stands on a guarded space in all four rows. Only the map and the disguise vary: 203
  // is neither the own map nor another player's, and 0 is the own one.
  for (auto [where, camouflaged, isCaught] :
       {std::tuple(10001, 0, true), {10001, 1, false}, {203, 0, false}, {0, 0, false}}) {
    data.UserSugoroku = {.space_id = 4, .other_user_id = where, .camouflaged = camouflaged};
    EXPECT_EQ(data.IsCaptured(), isCaught) << where << " " << camouflaged;
  }
}

TEST(SugorokuData, WhatAReplyLacksIsEmpty) {
  // The records start out filled, to show that a read overwrites them instead of keeping old
  // values.
  SugorokuData data{.UserSugorokuMapList = {{}}, .OtherSugoroku = {.level = 4}};
  // The reply has no master data at all, and an empty list where OtherSugoroku would be an object;
  // both must read as defaults. Without level rows there are no dice to buy either.
  data.ReadInitialData(APIResult(Row{{"UserData", Row{{"OtherSugoroku", Value::List{}}}}}));
  EXPECT_TRUE(data.UserSugorokuMapList.empty());
  EXPECT_EQ(data.OtherSugoroku.level, 0);
  EXPECT_EQ(data.DiceLeftToBuy(), 0);
}

TEST(SugorokuRoll, ItWalksRoundTheLoopAndHandsOutTheLapOnce) {
  auto outcome = [](int spaceId, int itemId) {
    return Row{{"event_type", 1}, {"space_id", spaceId}, {"item_id", itemId}, {"amount", 2}};
  };
  // Two outcomes lie on the start space and two on space 4. The last has a key, rest, that
  // SugorokuReward has no field for.
  SugorokuRoll roll(
      APIResult(Row{{"Dice", "6,5,1"},
                    {"Reward", Value::List{outcome(1, 11), outcome(4, 12), outcome(1, 13),
                                           Row{{"event_type", 203}, {"space_id", 4}, {"rest", 70}}}}}));
  EXPECT_EQ(roll.dice, 12);
  EXPECT_EQ(SugorokuRoll::SpaceAfter(19, 1, 20), 20);
  EXPECT_EQ(SugorokuRoll::SpaceAfter(19, 3, 20), 2);
  // More steps than the board has spaces: (19 + 30 - 1) % 20 + 1 = 9.
  EXPECT_EQ(SugorokuRoll::SpaceAfter(19, 30, 20), 9);

  // Must come before GiftsOf, which then finds item 12 alone, because 11 and 13 have been handed
  // out.
  EXPECT_EQ(roll.TakeLapGifts(), (std::vector{Item(11, 2), Item(13, 2)}));
  EXPECT_EQ(roll.GiftsOf(EventType::GetItem), std::vector{Item(12, 2)});
  EXPECT_EQ(roll.FirstMap(EventType::MinusGem)["rest"].Or(0), 70);
}

TEST(SugorokuSlotResult, ItIsReadByPosition) {
  using Cells = std::vector<MstSugorokuSlot>;
  // By position: two items with their amounts, 2 times, stops 0, 2 and 3, then 3 prizes as pairs.
  // The first amount does not fit into 32 bits.
  const auto slot = SugorokuSlotResult::Parse("11,5000000000,12,7,2,0,2,3,3,11,1,13,2,12,3");
  ASSERT_TRUE(slot);
  EXPECT_EQ(slot->gifts,
            (std::vector{Item(11, 5'000'000'000), Item(11, 5'000'000'000), Item(12, 7), Item(12, 7)}));
  EXPECT_EQ(slot->cells, (Cells{{12, 3}, {11, 1}, {13, 2}, {12, 3}, {11, 1}}));
  // The right reel stops at 3, one past the last prize, which after the shift is cell 4, the copy
  // of the first.
  EXPECT_EQ(std::tuple(slot->targetLeftIndex, slot->targetCenterIndex, slot->targetRightIndex),
            std::tuple(1, 3, 4));

  // A single prize is its own neighbour on both sides, which makes three equal cells.
  EXPECT_EQ(SugorokuSlotResult::Parse("1,1,1,1,0,0,0,0,1,11,4")->cells, Cells(3, {11, 4}));
  // A count of zero is a valid result without cells, unlike the cut texts below, which give no
  // result.
  EXPECT_TRUE(SugorokuSlotResult::Parse("1,1,1,1,1,0,0,0,0")->cells.empty());
  for (auto* cut : {"", "1,1,1,1,1", "1,1,1,1,1,0,0,0,2,11,4,12"})
    EXPECT_FALSE(SugorokuSlotResult::Parse(cut)) << cut;
}

TEST(SugorokuVisitors, TimesAreToldUpToAWeekAndEachPranksterOnce) {
  // Negative times count as 0 minutes, parts of a minute are dropped, exactly 24 hours are still
  // told in hours, and 30 days stop at 7.
  for (auto [minutes, text] : {std::pair(-5., "0分前"),
                               {.5, "0分前"},
                               {59, "59分前"},
                               {24 * 60, "24時間前"},
                               {25 * 60, "1日前"},
                               {47 * 60, "1日前"},
                               {30 * 24 * 60, "7日前"}}) {
    const auto ago = SugorokuElapsed::Of(TimeSpan::FromMinutes(minutes));
    EXPECT_EQ(std::to_string(ago.count) + ago.unit, text);
  }

  using enum Sugoroku::LogType;
  // The visitor whose entry is Break is left out; the one with two Revenge entries is kept once,
  // under the name of the earlier entry.
  const auto pranksters =
      SugorokuSelectVisitWindow::Pranksters({{.visitor_user_id = 1, .log_type = Break},
                                             {.visitor_user_id = 2, .log_type = Revenge, .name = "first"},
                                             {.visitor_user_id = 2, .log_type = Revenge, .name = "again"}});
  // An assertion that ends the test, since the next line reads the first element.
  ASSERT_EQ(pranksters.size(), 1u);
  EXPECT_EQ(pranksters[0].name, "first");
}
