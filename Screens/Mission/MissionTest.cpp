#include "Engine/Testing.h"
#include "Screens/Mission/MissionBoard.h"
#include "Screens/Mission/MissionWindow.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;
using List = Value::List;
using MissionConst::MissionType;

static Value Daily(int id, int priority, int count, int received = 0) {
  return Value::Map{{"repeat_type", 1},     {"mission_id", id},     {"priority", priority},
                    {"clear_count", count}, {"clear_condition", 1}, {"receive_mission_id", received},
                    {"mission_point", 10}};
}
static MissionBoard BoardOf(List missions, int point = 0, int received = 0) {
  const Value::Map track{{"repeat_type", 1}, {"point", point}, {"received_point", received}};
  return MissionBoard(APIResult(Value::Map{{"mission", missions}, {"mission_point", List{track}}}));
}

TEST(Missions, WhatCanBeReceivedStandsFirstAndWhatIsDoneLast) {
  const auto board = BoardOf(
      {Daily(1, 5, 1), Daily(2, 1, 0), Daily(3, 3, 1, 3), Daily(4, 4, 0), Daily(5, 2, 1), Daily(6, 9, 1, 6)});
  auto order = [&](std::vector<int> justReceived) {
    std::vector<int> ids;
    for (auto& row : board.Rows(MissionType::DAIRY, justReceived)) ids.push_back(row.mission_id);
    return ids;
  };
  EXPECT_EQ(order({}), (std::vector{5, 1, 2, 4, 6, 3}));
  EXPECT_EQ(order({3}), (std::vector{5, 3, 1, 2, 4, 6}));
  EXPECT_EQ(board.ReceivableIds(MissionType::DAIRY), (std::vector{1, 5}));
  EXPECT_EQ(board.ReceivablePoints(MissionType::DAIRY), 20);
  EXPECT_TRUE(board.Rows(MissionType::WEEKLY).empty());
}

TEST(Missions, APageHasItsDotUntilAllBoxesAreReceived) {
  for (auto [count, point, received, hasDot] :
       {std::tuple(0, 45, 20, true), {0, 45, 40, false}, {1, 45, 40, true}, {1, 100, 100, false}})
    EXPECT_EQ(BoardOf({Daily(1, 1, count)}, point, received).HasBadge(MissionType::DAIRY), hasDot)
        << point << "/" << received;
}

TEST(Missions, TheTimeLeftDropsItsSeconds) {
  for (auto [seconds, text] : {std::pair(0, "00時間00分"), {86399, "23時間59分"}, {90061, "01日01時間"}})
    EXPECT_EQ(MissionWindow::ConvertRemainTimeSecondsToViewFormat(seconds), text);
}
