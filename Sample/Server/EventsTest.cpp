#include "Engine/Device/Settings.h"
#include "Sample/Server/Periods.h"
#include "Sample/Server/Team.h"

using namespace Engine;

TEST(SampleEvents, ALoginBonusOpensADayWithEachVisitAndBeginsAnewWithItsRound) {
  constexpr int BONUS_OF_A_WEEK = 12;
  Settings::Set("SAMPLE_EVENT_DAY", "usual");
  Settings::Set("SAMPLE_SEASONED", "yes");  // of new players; this one has begun otherwise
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

TEST(SampleEvents, AnIdolOnTrialStandsInTheLivesUntilHerEventEnds) {
  constexpr int ON_TRIAL = 3, EVENT_DAYS = 7;
  Settings::Set("SAMPLE_EVENT_DAY", "1");
  Value::Map account, player = Sample::Content::Folder("Start");
  Sample::Call call{{{"event_unit_id", 2}}, {{"result_code", 0}}, account, player, {2026, 5, 13, 23, 0}};
  auto performer = [&] {
    return Sample::Team::Of(call, {{"unit_1_ref_type", ON_TRIAL}, {"unit_1_ref_id", 2}})[0].unitId;
  };
  EXPECT_EQ(performer(), 0);
  Sample::Operation::Find("EventSampleUnit", "activateSampleUnit")(call);
  for (int day = 0; day < EVENT_DAYS; ++day) {
    EXPECT_EQ(performer(), 200202);
    call.now = call.now.AddDays(1);
    Sample::EndPeriods(call);
  }
  EXPECT_EQ(performer(), 0);
  Settings::Clear();
}
