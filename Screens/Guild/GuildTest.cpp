/*
 * Tests the rules around a group: who is told of join requests, which settings are accepted, which
 * emblems are listed and what a sub-leader may do. The first test works on the shared UserData and
 * GuildAPI instances and sets the user and group ids it needs itself; the others build their input
 * on the spot.
 */
#include <gtest/gtest.h>

#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildEmblems.h"
#include "Screens/Guild/GuildRules.h"
#include "Screens/Guild/Window/GuildMemberParts.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
using Row = Value::Map;

TEST(GuildAPI, onlyThoseWhoManageHearOfRequestsAndOnlyWhileTheyAreMembers) {
  auto& me = *UserData::Inst().USER_STATUS;
  // This id has to match the row in the member list below, since that row carries the sub-leader
  // flag for the player.
  me.user_id = 7;
  me.guild_id = 1;
  auto& guild = GuildAPI::Inst();
  auto hasBadge = [&](int64_t leader, int isSubLeader) {
    const Value::List members{Row{{"user_id", 7}, {"is_subleader", isSubLeader}}};
    guild.SetAPIResult(APIResult(Row{
        {"GuildData", Row{{"Join", 3}, {"Guild", Row{{"leader_user_id", leader}}}, {"Member", members}}}}));
    return guild.IsJoinBadge();
  };
  // Three requests are waiting in each case. Player 7 is first an ordinary member under leader 8,
  // then the leader, then a sub-leader under leader 8.
  EXPECT_FALSE(hasBadge(8, 0));
  EXPECT_TRUE(hasBadge(7, 0));
  EXPECT_TRUE(hasBadge(8, 1));
  me.guild_id = 0;
  // The reply before this one made the player a sub-leader; that right must not outlast the
  // membership.
  guild.SetAPIResult({});
  EXPECT_FALSE(guild.CanManage());
}

TEST(GuildRules, settingsHaveLimits) {
  auto isFine = [](int nameLength, int descriptionLength, int emblemId) {
    return GuildRules::SettingsFault({.name = std::string(nameLength, 'n'),
                                      .emblem_id = emblemId,
                                      .join_description = std::string(descriptionLength, 'd')})
        .empty();
  };
  // The accepted cases lie exactly on the limits: names of 2 and 9 characters, a description of
  // 30, and emblem 1.
  EXPECT_TRUE(isFine(2, 0, 1) && isFine(9, 30, 1));
  // Each case breaks one limit by a single step, so a fault in one check cannot hide behind
  // another.
  EXPECT_FALSE(isFine(0, 0, 1) || isFine(1, 0, 1) || isFine(10, 0, 1) || isFine(2, 31, 1) || isFine(2, 0, 0));
  // Level 17 gives (17 - 10) / 5 = 1, but index 1 means 15, so it falls back to 0. Level 105 would
  // fit the steps as index 19 and is turned away only by the upper bound.
  for (auto [level, index] : {std::pair{10, 0}, {15, 1}, {100, 18}, {17, 0}, {105, 0}, {5, 0}})
    EXPECT_EQ(GuildRules::IndexOfJoinLevel(level), index) << level;
}

TEST(GuildEmblems, obtainedOnesComeFirstAndSecretOnesStayHidden) {
  const GuildEmblems emblems{{{.emblem_id = 1, .display_order = 2},
                              {.emblem_id = 2, .display_order = 1, .unlock_type = 1},
                              {.emblem_id = 3, .unlock_type = 1, .is_hide_when_lock = 1},
                              {.emblem_id = 4, .display_order = 9, .unlock_type = 1, .is_hide_when_lock = 1}},
                             {{.emblem_id = 4, .update_time = DateTime(2025, 1, 1)}}};
  std::vector<int> ids;
  for (auto& emblem : emblems.Listed()) ids.push_back(emblem.emblem_id);
  // Emblem 4 leads although its display order is the highest, because it has been obtained. 2 and
  // 1 follow by display order, and 3 is missing because it is locked and hidden.
  EXPECT_EQ(ids, (std::vector{4, 2, 1}));
  // Emblem 1, which needs no unlocking, and the obtained 4 count; 2 is listed but still locked.
  EXPECT_EQ(emblems.CountUsable(), 2);
}

TEST(GuildMemberParts, aSubLeaderMayOnlyExpelOrdinaryMembers) {
  using Row = GuildMemberParts;
  // The same viewer gets one move or none depending on the flag, while an ordinary member gets
  // none even where a sub-leader has one.
  EXPECT_EQ(Row::MovesFor(Row::Viewer::SUB_LEADER, false), std::vector{Row::Move::KICK});
  EXPECT_TRUE(Row::MovesFor(Row::Viewer::SUB_LEADER, true).empty());
  EXPECT_TRUE(Row::MovesFor(Row::Viewer::MEMBER, false).empty());
}
