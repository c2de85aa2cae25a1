// The rules of the dungeons that need no map.
#include "Screens/Dungeon/DungeonModel.h"
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/Event/DungeonScript.h"
#include "Screens/Dungeon/EventTop/DungeonTopLimitTime.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

#include <gtest/gtest.h>

// Only the part after ---Main is logged, so the first case gives nothing. A speaker is written
// only for a focus marked IsDungeonLog, with the alias in place of the name if there is one. In
// the third case a lone carriage return and a written-out \n both count as line breaks. In the
// last, the empty line stays, the line that holds only a command vanishes, and the words after [w]
// are not logged.
TEST(DungeonScript, logsTheWordsUnderTheirSpeakers) {
  const std::pair<const char*, const char*> cases[] = {
      {"Before\n---Main", ""},
      {"---Main\n[focus Aoi IsDungeonLog]\nHello[wait]\n[focus $_APP.PLAYER_NAME IsDungeonLog]\nHi",
       "◆Aoi\nHello\n◆Me\nHi\n"},
      {"---Main\r\n[focus Aoi IsDungeonLog alias=Guard]\rOne\\nTwo", "◆Guard\nOne\nTwo\n"},
      {"---Main\n[focus Aoi]\nNobody\n\n[delay 1]Yes\n[delay 1]\n[w]No", "Nobody\n\nYes\n"}};
  for (auto [script, log] : cases) EXPECT_EQ(DungeonScript::GetLogStr(script, "Me"), log) << script;
}
// OpenCell stands before ---Main and is not collected, which leaves two commands.
TEST(DungeonScript, findsCommandsOnlyInTheMainPart) {
  const std::string script =
      "[DungeonEvent=OpenCell(5,3)]\n---Main\n[DungeonEvent=Next "
      "41]\n[w][DungeonEvent=DayOpenCell(3,4,2,10,11)]";
  const auto commands = DungeonScript::GetCommands(script);
  ASSERT_EQ(commands.size(), 2u);
  EXPECT_EQ(commands[0].Number(), 41);
  // The sixth argument does not exist and reads as 0.
  for (size_t i = 0; int number : {3, 4, 2, 10, 11, 0}) EXPECT_EQ(commands[1].Argument(i++), number);
  // Removal, unlike collection, covers the part before ---Main too, and leaves the line breaks and
  // other commands in place.
  EXPECT_EQ(DungeonScript::WithoutMapCommands(script), "\n---Main\n\n[w]");
}

// What is read here is sent back with the next step.
TEST(DungeonModel, aDamagedTextEndsTheLoad) {
  const std::pair<const char*, const char*> texts[] = {{"UserDungeonCell", "cell_state_list"},
                                                       {"UserDungeonCell", "cell_release_list"},
                                                       {"UserDungeonCell", "adv_log_list"},
                                                       {"UserDungeonCell", "cell_root_list"},
                                                       {"MstDungeonMap", "map_json"}};
  for (auto [record, field] : texts) {
    auto load = [&](const Value& text) {
      DungeonModel().SetData(APIResult(Value::Map{{record, Value::Map{{field, text}}}}));
    };
    // An empty text means that there is no data yet, and is accepted.
    EXPECT_NO_THROW(load("")) << field;
    // This text breaks off inside its first entry, and must throw rather than yield the part that
    // was readable.
    EXPECT_ANY_THROW(load(R"({"DataList":[{"x":1,"y")")) << field;
  }
  // A list where a text is expected is refused as well.
  EXPECT_ANY_THROW(DungeonModel().SetData(
      APIResult(Value::Map{{"UserDungeonCell", Value::Map{{"cell_state_list", Value::List{1}}}}})));
}

TEST(DungeonTimes, areWrittenForPeople) {
  auto span = [](int days, int hours, int minutes, int seconds) {
    return TimeSpan::FromSeconds(((days * 24 + hours) * 60 + minutes) * 60 + seconds);
  };
  // Writing starts at the largest unit that is not zero and then goes down to the seconds, so 0秒
  // stays here while 45 seconds alone show no days, hours or minutes.
  EXPECT_EQ(DungeonObjectBase::GetDayCellText(span(1, 2, 30, 0)), "あと1日2時間30分0秒後に解放されます");
  EXPECT_EQ(DungeonObjectBase::GetDayCellText(span(0, 0, 0, 45)), "あと45秒後に解放されます");
  EXPECT_TRUE(DungeonObjectBase::GetDayCellText({}).starts_with("すでに解放されています"));
  // From 365 days on no limit is shown. Below that it is days and hours, within the last day hours
  // and minutes, and at zero the word for the end.
  const std::pair<TimeSpan, const char*> limits[] = {{span(365, 0, 0, 0), ""},
                                                     {span(364, 23, 0, 0), "364日23時間"},
                                                     {span(0, 0, 59, 0), "0時59分"},
                                                     {{}, "終了"}};
  for (auto [left, text] : limits) EXPECT_EQ(DungeonTopLimitTime::GetText(left), text);
}

TEST(DungeonRewards, countOnlyTheBoxesOfTheirDungeon) {
  using Progress = DungeonRewardLists::Progress;
  DungeonModel model;
  model.SetDungeonId(1);
  // Box 3 of dungeon 1 has is_rare 2, so it is in neither total, yet once opened it counts as
  // received among those that are not rare. The box of dungeon 2 must not show up in any count for
  // dungeon 1.
  model.MstDungeonRewardList = {{1, 1, 0, 10}, {1, 2, 1, 20}, {1, 3, 2, 10}, {2, 2, 1, 30}};
  model.MstDungeonRewardSetList = {
      {.set_id = 10, .gift_id = 7}, {.set_id = 20, .gift_id = 8, .detail_id_2 = 5}, {.set_id = 30}};
  model.UserDungeonRewardList = {{.dungeon_id = 2, .number = 2}, {.dungeon_id = 1, .number = 3}};
  EXPECT_EQ(model.GetRewardProgressCount(), (Progress{1, 1}));
  EXPECT_EQ(model.GetRewardProgressRareCount(), (Progress{1, 0}));
  EXPECT_FALSE(model.IsReceived(1, 2));
  // Boxes 1 and 3 share set 10 and box 2 has set 20, one gift each, which makes three.
  EXPECT_EQ(model.GetGifts(1).size(), 3u);
  EXPECT_EQ(model.GetGiftsOfBox(1, 2).at(0).DetailID2, 5);

  std::vector<bool> wasRare;
  model.OnReceivedReward.Add(nullptr, [&](bool isRare) { wasRare.push_back(isRare); });
  model.AddRewardData({.dungeon_id = 1, .number = 2});
  // Box 3 was opened from the start, so after box 2 only box 1 is left.
  EXPECT_TRUE(model.HasLeftRewards(1));
  model.AddRewardData({.dungeon_id = 1, .number = 1});
  EXPECT_FALSE(model.HasLeftRewards(1));
  EXPECT_EQ(wasRare, (std::vector{true, false}));
}
