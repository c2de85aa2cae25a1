/*
 * Checks the chronicle's rules without a server: how replies are merged, how missions are sorted
 * and recommended, how remaining time is worded, how gifts merge, how far exchanges go and which
 * stories play. The fixture feeds hand-made replies to DungeonScenarioAPI through GetResult and
 * reads the merged missions back. That store is shared, so a test that needs a fresh start has to
 * reset it itself. The server's clock is set in the constructor, which makes the day limits
 * predictable.
 */
#include "Engine/Device/Preferences.h"
#include "Engine/Testing.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Dungeon/DungeonScenarioAPI.h"
#include "Screens/EventScenario/Exchange/EventScenarioExchangeConfirmWindow.h"
#include "Screens/EventScenario/Pass/ChroniclePass.h"
#include "Screens/EventScenario/Stage/ChronicleStage.h"
#include "Screens/EventTop/EventChronicle/EventChronicleManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
using Row = Value::Map;
using Rows = Value::List;

namespace {
// Both enums are sent as plain numbers in the replies, so their values must match the mission tags
// and statuses that ChronicleMission compares with.
enum { BOSS = 1, MAP, STAGE };
enum { OPEN, CLEARED, RECEIVED };

struct Chronicle : testing::Test {
  World world;
  DungeonScenarioAPI& store = DungeonScenarioAPI::Inst();
  // With an event that opened on 1 May, this is exactly the start of its day 3: a mission with
  // fromDay 3 is just open, one with fromDay 4 is not.
  Chronicle() { ServerTimeKeeper::Inst().Set("2024/05/04 00:00:00"); }

  void Tell(Row block) { store.GetResult(Row{{"DungeonScenario", std::move(block)}}); }
  struct Mission {
    int id, tag, status, priority = 0, fromDay = 0;
  };
  // The same rows serve as master data, player's record and tag list, so one Mission line
  // describes a mission completely. The result is what the store holds after the merge.
  ChronicleMission::List Missions(std::initializer_list<Mission> missions) {
    Rows rows;
    for (auto& mission : missions)
      rows.push_back(Row{{"mission_id", mission.id},
                         {"mission_type_tag", mission.tag},
                         {"status", mission.status},
                         {"recommendation_priority", mission.priority},
                         {"recommendation_open_pass_day", mission.fromDay}});
    Tell({{"MstEventScenarioMission", rows}, {"UserEventScenarioMission", rows}, {"MissionTypeTags", rows}});
    return store.Missions();
  }
  static std::string Ids(const ChronicleMission::List& missions) {
    std::vector<int> ids;
    for (auto& mission : missions) ids.push_back(mission.master.mission_id);
    return Join(",", ids);
  }
};
}  // namespace

TEST_F(Chronicle, AReplyChangesOnlyWhatItCarries) {
  const auto onPage = SceneObject::Create("Page"), ofMap = SceneObject::Create("Map");
  onPage->SetActive(false);
  store.MissionAttentionEventTop = onPage;
  store.MapAttention = ofMap;
  Missions({{7, BOSS, OPEN}});
  // This reply has no mission tables, and mission 7 must survive it. Its attention flag has to
  // switch on both attached objects.
  store.GetResult(Row{{"DungeonScenario", Row{{"EventID", 5}, {"IsMissionAttention", true}}},
                      {"SpecialRecommendMission", Row{{"SpecialRecommendMissionId", 12}}}});
  EXPECT_TRUE(onPage->active());
  EXPECT_TRUE(ofMap->active());
  EXPECT_EQ(Ids(store.Missions()), "7");
  EXPECT_EQ(store.SpecialRecommendMissionId(), 12);

  // After Create the page's object is no longer tied to the store, so the false flag sent next
  // must leave it active. The special recommendation has to be gone as well.
  DungeonScenarioAPI::Create();
  Tell({{"EventID", 6}, {"IsMissionAttention", false}});
  EXPECT_TRUE(onPage->active()) << "it is no longer attached";
  EXPECT_FALSE(store.SpecialRecommendMissionExists());
  // Mission 7 was tagged BOSS at first and comes back here as MAP, yet it must still count as a
  // boss.
  EXPECT_TRUE(Missions({{7, MAP, OPEN}}).front().IsBoss()) << "the first tag stays";
}

TEST_F(Chronicle, ClearedMissionsLeadTheListAndReceivedOnesCloseIt) {
  const auto missions = Missions({{1, MAP, RECEIVED},
                                  {2, MAP, CLEARED},
                                  {3, MAP, OPEN},
                                  {0, MAP, CLEARED},
                                  {5, BOSS, CLEARED},
                                  {6, MAP, RECEIVED},
                                  {7, MAP, OPEN}});
  // Cleared 2, 0, 5 are turned round to 5, 0, 2; open 3, 7 and received 1, 6 keep their order. The
  // ids to receive stay in the order given, and 0 drops out because an id must be positive.
  EXPECT_EQ(Ids(ChronicleMission::Ordered(missions)), "5,0,2,3,7,1,6");
  EXPECT_EQ(ChronicleMission::ReceivableIds(missions), (std::vector{2, 5}));
}

TEST_F(Chronicle, EveryKindIsRecommendedBeforeAnyASecondTime) {
  auto picked = [&](std::initializer_list<Mission> missions) {
    // Without the reset, tags from the previous list would remain: mission 3 is a BOSS in the
    // first list and a STAGE in the second.
    store = {};
    return Ids(ChronicleMission::Recommended(Missions(missions), DateTime(2024, 5, 1)));
  };
  // A lower priority number is better. The first round takes map mission 2 and boss 3, and map
  // mission 1 follows in the second round.
  EXPECT_EQ(picked({{1, MAP, OPEN, 5}, {2, MAP, CLEARED, 2}, {3, BOSS, OPEN, 1}}), "2,3,1");
  // With a single kind, each round gives one mission: 4 first, then 2 and 3, whose tie keeps their
  // order. Mission 1 would be the fourth and is cut off.
  EXPECT_EQ(picked({{1, STAGE, OPEN, 4}, {2, STAGE, OPEN, 2}, {3, STAGE, OPEN, 2}, {4, STAGE, OPEN, 1}}),
            "4,2,3");
  // One reason for each that is missing: 1 is received, 2 has priority 0, 3 has none of the three
  // tags, and 4 opens a day later.
  EXPECT_EQ(picked({{1, MAP, RECEIVED, 1},
                    {2, MAP, OPEN},
                    {3, 0, OPEN, 1},
                    {4, MAP, OPEN, 1, 4},
                    {5, MAP, OPEN, 1, 3}}),
            "5");
}

TEST_F(Chronicle, TellsTheTimeThatIsLeft) {
  constexpr int MINUTE = 60, HOUR = 60 * MINUTE;
  // The three texts change units at different points. At 24 hours 30 minutes the page already
  // counts days while the pass still counts hours; at 30 seconds the page shows 0 minutes while
  // the pass shows seconds. Zero gives a bare clock in each.
  const struct {
    int seconds;
    const char *page, *pass, *appeal;
  } CASES[] = {{27 * HOUR + 20 * MINUTE, "1日3時間", "01日03時間", "01日03時間後に終了"},
               {24 * HOUR + 30 * MINUTE, "1日0時間", "24時間30分", "あと24時間30分後に終了"},
               {HOUR - 1, "0時間59分", "59分59秒", "あと59分59秒後に終了"},
               {30, "0時間0分", "00分30秒", "あと30秒後に終了"},
               {0, "00:00", "00:00:00", "00:00:00"}};
  for (auto [seconds, page, pass, appeal] : CASES) {
    const TimeSpan left = TimeSpan::FromSeconds(seconds);
    EXPECT_EQ(EventChronicleManager::RemainingTimeText(left), page);
    EXPECT_EQ(ChroniclePass::TimeLeftText(left), pass);
    EXPECT_EQ(ChroniclePass::AppealTimeLeftText(left), appeal);
  }
}

TEST_F(Chronicle, ThePassMergesItemsAndGearOnly) {
  using enum GiftData::GiftType;
  // Items with the same id add up, 10 + 7 = 17, while gear with id 5 stays apart from the item
  // with id 5. The two equal units remain two entries and move behind the merged ones.
  const ChroniclePass::Gifts gifts{{UNIT, 1, 1}, {ITEM, 5, 10}, {UNIT, 1, 1}, {EQUIP, 5, 1, 3}, {ITEM, 5, 7}};
  EXPECT_EQ(ChroniclePass::Merged(gifts),
            (ChroniclePass::Gifts{{ITEM, 5, 17}, {EQUIP, 5, 1}, {UNIT, 1, 1}, {UNIT, 1, 1}}));
}

TEST_F(Chronicle, ExchangesAreLimitedByPriceAndByWhatRemains) {
  auto* most = EventScenarioExchangeConfirmWindow::MostExchanges;
  EXPECT_EQ(most(25, 10, 5), 2);
  EXPECT_EQ(most(9, 10, 5), 0);
  // 2^40 / 10 is about 110 billion, too large for an int, so the limit must be applied before the
  // result is narrowed.
  EXPECT_EQ(most(int64_t(1) << 40, 10, 3), 3);
  EXPECT_EQ(most(0, 0, 4), 4);
}

TEST_F(Chronicle, TheDeviceRemembersWhichStoriesAreSkipped) {
  // The id is part of the stored keys, so it must be set before the first lookup; another player
  // on the same device has flags of his own.
  UserData::Inst().USER_STATUS->user_id = 12345;
  MstEventScenarioStage stage;
  stage.event_id = 3, stage.stage_id = 2, stage.pre_scenario_id = 9;
  EXPECT_FALSE(ChronicleStage::WasChallenged(stage));
  EXPECT_TRUE(ChronicleStage::PlaysStory(stage));

  ChronicleStage::MarkChallenged(stage);
  ChronicleStage::SetStorySkipped(stage, true);
  EXPECT_TRUE(ChronicleStage::WasChallenged(stage));
  EXPECT_FALSE(ChronicleStage::PlaysStory(stage));
  EXPECT_TRUE(Preferences::Find("EVENT_SCENARIO_CHALLENGE_3_2_12345"));
  EXPECT_EQ(Preferences::Find("EVENT_SCENARIO_STORY_SKIP_3_2_12345"), "1");
}
