#include "Engine/Device/Settings.h"
#include "Sample/Server/Operation.h"

using namespace Engine;

TEST(SampleEvents, ALoginBonusOpensADayWithEachVisitAndBeginsAnewWithItsRound) {
  constexpr int BONUS_OF_A_WEEK = 12;
  Settings::Set("SAMPLE_EVENT_DAY", "1");
  Settings::Set("SAMPLE_SEASONED", "no");
  Value::Map account, player = Sample::Content::Folder("Start");
  DateTime now(2026, 5, 13, 23, 0);
  auto daysReceivedAfter = [&](int day) {
    Sample::Call call{
        {{"event_id", BONUS_OF_A_WEEK}, {"day", day}}, {{"result_code", 0}}, account, player, now};
    Sample::Operation::Find("EventTop", "receiveLoginBonus")(call);
    return call.reply["result_code"] == 0 ? int(call.reply["UserData"]["UserLoginBonus"].AsList().size())
                                          : -1;
  };
  EXPECT_EQ(daysReceivedAfter(1), 1);
  EXPECT_EQ(daysReceivedAfter(1), -1);
  EXPECT_EQ(daysReceivedAfter(2), -1);
  now = now.AddDays(2);  // a day without a visit brings nothing
  EXPECT_EQ(daysReceivedAfter(3), -1);
  EXPECT_EQ(daysReceivedAfter(2), 2);
  now = now.AddDays(5);
  EXPECT_EQ(daysReceivedAfter(1), 1);
  Settings::Clear();
}
