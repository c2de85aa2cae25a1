#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Testing.h"
#include "Sample/Server/Missions.h"
#include "Sample/Server/WorldClock.h"

using namespace Engine;

namespace {
struct SampleMissions : testing::Test {
  Value::Map account, player = Sample::Content::Folder("Start");
  DateTime now = Value("2030/05/06 12:00:00").To<DateTime>();  // a Monday

  SampleMissions() { Settings::Load(ProgramFolder() + "Sample/sample.settings"); }
  ~SampleMissions() override { Settings::Clear(); }
  Value call(std::string controller, std::string name, Value::Map parameters = {}) {
    Sample::Call c{std::move(parameters), {{"result_code", 0}}, account, player, now};
    Sample::MissionWatch watch(c);
    Sample::Operation::Find(controller, name)(c);
    watch.Count(controller + "/" + name);
    return Value(c.reply);
  }
  Value Shown(int missionId) {
    const Value board = call("Mission", "index");
    for (auto& mission : board["mission"].AsList())
      if (mission["mission_id"] == missionId) return mission;
    return {};
  }
  int countOf(int missionId) { return Shown(missionId)["clear_count"].Or(-1); }
};
}  // namespace

// Levels count for the day and for the week; the next day forgets only its own.
TEST_F(SampleMissions, TheyFollowWhatThePlayerDoes) {
  auto claim = [&](int missionId) {
    return call("Mission", "receive", {{"mission_id", missionId}})["result_code"] == 0;
  };
  constexpr int DAILY_LEVELS = 1005, WEEKLY_LEVELS = 2004, LEVEL_5 = 3101, LEVEL_10 = 3102;

  auto told = [&](int level) {
    return call("UnitReinforce", "levelUpUnit", {{"user_unit_id", 1}, {"toLevel", level}})["ClearMissionMsg"]
        .AsList()
        .size();
  };

  EXPECT_FALSE(claim(DAILY_LEVELS));
  EXPECT_EQ(told(5), 0u) << "while the missions are locked";
  player["UserAreaStage"] = Value::Map{{"area_id", 1}, {"stage_id", 3}};
  EXPECT_EQ(told(7), 1u);
  EXPECT_TRUE(claim(DAILY_LEVELS));
  EXPECT_FALSE(claim(DAILY_LEVELS));
  EXPECT_EQ(countOf(LEVEL_10), -1);
  EXPECT_TRUE(claim(LEVEL_5));
  EXPECT_EQ(countOf(LEVEL_10), 7);

  now = now.AddDays(1);
  EXPECT_EQ(countOf(DAILY_LEVELS), 0);
  EXPECT_EQ(countOf(WEEKLY_LEVELS), 6);

  told(20);
  Value kept = player;
  Sample::TurnBack(kept, now, now.AddHours(-13));  // over midnight
  player = kept.AsMap();
  now = now.AddHours(-13);
  EXPECT_EQ(countOf(DAILY_LEVELS), 13);
}

// The story has an end. Its missions don't: the lives of the other modes count, too, and each of them once.
TEST_F(SampleMissions, LivesCountInEveryMode) {
  constexpr int DAILY_LIVES = 1004;
  const Value::Map floor{{"stage_area_id", 0}, {"stage_id", 1}};
  player["tower_parties_0"] =
      Value::List{Value::Map{{"battle_index", 0}, {"unit_1_ref_id", 1}, {"unit_1_ref_type", 1}}};
  EXPECT_EQ(Shown(DAILY_LIVES)["scene_transition"], "Home");
  player["UserAreaStage"] = Value::Map{{"area_id", 8}, {"stage_id", 13}};
  EXPECT_EQ(Shown(DAILY_LIVES)["scene_transition"], "Field");

  Value::Map end = floor;
  end["battle_start_id"] = call("Tower", "startBattle", floor)["user_battle"]["battle_start_id"];
  for (auto* text : {"record_json", "battle_stats_param"}) end[text] = "{}";
  EXPECT_EQ(countOf(DAILY_LIVES), 0);
  for (int times = 0; times < 2; ++times) {  // the second time it is a replay
    EXPECT_EQ(call("Tower", "finishBattle", end)["result_code"], 0);
    EXPECT_EQ(countOf(DAILY_LIVES), 1);
  }
}
