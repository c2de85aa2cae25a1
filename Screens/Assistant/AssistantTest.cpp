#include "Screens/Assistant/AssistantDesk.h"
#include "Screens/Assistant/SugorokuChore.h"
#include "Screens/Assistant/UserAssistantLog.h"
#include "Screens/Unit/GrowthTest.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
using Line = UserAssistantLog::Line;
using GiftType = GiftData::GiftType;
using AssistantTest = GrowthTest;

static GiftData Item(int id, int64_t amount) { return {GiftType::ITEM, id, amount}; }

TEST_F(AssistantTest, AReportIsStoredFlatAndReadBack) {
  const UserAssistantLog log{
      {{"a", "", {Item(7, 1), {GiftType::UNIT, 7, 1}, Item(7, 5'000'000'000)}}, {"b", "c"}}};
  EXPECT_EQ(log.GetSerialized(),
            R"({"title":["a","b"],"detail":["","c"],"gift_count":[3,0],"gift_type":[3,1,3],)"
            R"("gift_id":[7,7,7],"amount":[1,1,5000000000]})");
  EXPECT_EQ(UserAssistantLog::Read(log.GetSerialized()).lines, log.lines);
  EXPECT_EQ(log.lines[0].ShownGifts(),
            (std::vector<GiftData>{Item(7, 5'000'000'001), {GiftType::UNIT, 7, 1}}));
  EXPECT_TRUE(UserAssistantLog::Read(R"({"title":["a"],"detail":[""],"gift_count":[1]})").lines.empty());
}

TEST_F(AssistantTest, AChoreRunsOnceItsStageIsClearedAndItsOwnSwitchIsOn) {
  AssistantDesk desk{{{.assist_id = 7,
                       .release_vip_level = 3,
                       .release_area_id = 2,
                       .release_stage_id = 5,
                       .contents_type = 2}},
                     {.execute_on = "001"}};
  EXPECT_EQ(desk.MstAssistantList[0].UnlockText(), "VIPレベル3以上かつChapter2-5クリアで開放");
  user.USER_STATUS->vip_level = 3;
  user.USER_AREA_STAGE->area_id = 2;
  user.USER_AREA_STAGE->stage_id = 5;
  EXPECT_TRUE(desk.ChoresToRun(2).empty());
  user.USER_AREA_STAGE->stage_id = 6;
  EXPECT_EQ(desk.ChoresToRun(2).size(), 1u);
  desk.UserAssistant.execute_on = "11";
  EXPECT_TRUE(desk.ChoresToRun(2).empty());
}

TEST_F(AssistantTest, ARollTellsEachGiftOnce) {
  auto outcome = [](int type, int space, int item, std::string detail = "") {
    return Value(Value::Map{
        {"event_type", type}, {"space_id", space}, {"item_id", item}, {"amount", 2}, {"detail", detail}});
  };
  const Value::List outcomes{outcome(1, 1, 21),
                             outcome(1, 5, 22),
                             outcome(6, 5, 0, "1#晴れ#いい天気"),
                             outcome(4, 5, 0, "11,10,12,5,3,9"),
                             outcome(5, 5, 23),
                             outcome(5, 5, 24)};
  const SugorokuChore::Roll roll(APIResult(Value::Map{{"Reward", outcomes}}));
  EXPECT_EQ(roll.OnTheWay(),
            (std::vector<Line>{{"晴れ", "いい天気"}, {"ファンミ：周回ボーナス", "", {Item(21, 2)}}}));
  EXPECT_EQ(roll.AtTheEnd(),
            (std::vector<Line>{{"ファンミ：アイテム入手", "", {Item(22, 2)}},
                               {"ファンミ：物販コーナー報酬3倍", "", {Item(11, 30), Item(12, 15)}},
                               {"ファンミ：特別プレゼントボックス", "", {Item(23, 2), Item(24, 2)}}}));
}
