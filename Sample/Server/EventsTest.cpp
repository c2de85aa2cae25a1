#include "Engine/Device/Settings.h"
#include "Sample/Server/Events.h"
#include "Sample/Server/Team.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;

struct SampleEvents : testing::Test {
  SampleEvents() {
    Settings::Set("SAMPLE_EVENT_DAY", "1");
    Settings::Set("SAMPLE_SEASONED", "no");
  }
  ~SampleEvents() override { Settings::Clear(); }
};

TEST_F(SampleEvents, ALoginBonusOpensADayWithEachVisitAndBeginsAnewWithItsRound) {
  constexpr int BONUS_OF_A_WEEK = 12;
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
}

TEST_F(SampleEvents, AnIdolOnTrialSingsWithTheOthersUntilHerTimeIsOver) {
  const Value trial = Sample::Content::Table("EventTrialIdol").front();
  Value::Map account, player = Sample::Content::Folder("Start");
  DateTime now(2026, 5, 13, 12, 0);
  auto whoSings = [&](auto&& first) {
    Sample::Call call{{{"event_unit_id", trial["event_unit_id"]}}, {}, account, player, now};
    first(call);
    const Value::Map party{{"unit_1_ref_type", int(AppConstData::Unit::UnitRefType::SAMPLE_UNIT)},
                           {"unit_1_ref_id", trial["event_unit_id"]}};
    return Sample::Team::Of(call, party)[0].unitId;
  };
  const int idol = trial["unit_id"].Or(0);
  EXPECT_EQ(whoSings(Sample::Operation::Find("EventSampleUnit", "activateSampleUnit")), idol);
  now = now.AddDays(2);
  EXPECT_EQ(whoSings(Sample::SendEventMarks), idol);
  now = now.AddDays(2);
  EXPECT_EQ(whoSings(Sample::SendEventMarks), 0);
}
