#include "Sample/TestAtHome.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Home/AutoBattleWindow.h"
#include "Screens/Home/Banner/HomeBannerItem.h"
#include "Screens/Home/Banner/HomeBannerManager.h"
#include "Screens/Home/HomeBadges.h"
#include "Screens/Home/HomeMainQuestButton.h"
#include "Screens/Home/HomeMessageController.h"
#include "Screens/Home/Notice/HomeEntryNotices.h"
#include "Screens/Home/Side/HomeEventBeginnerInfo.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

TEST(UserHomeSetting, placesAreReadFromTexts) {
  struct Row {
    const char* text;
    std::vector<int> ids;
  };
  for (auto& [text, ids] :
       std::vector<Row>{{"", {}}, {"1001,-1,0", {1001, -1, 0}}, {" 7 ,,+8,x,9a,99999999999,3", {7, 8, 3}}}) {
    UserHomeSetting setting;
    setting.home_unit_ids = text;
    EXPECT_EQ(setting.GetHomeUnitIds(), ids) << text;
  }
  UserHomeSetting setting;
  setting.home_unit_ids = "5,-1,-1";
  setting.random_home_unit_ids = "5,6";
  EXPECT_EQ(setting.UnitIdAt(0), 5);
  EXPECT_EQ(setting.UnitIdAt(1), 6);  // left to chance
  EXPECT_EQ(setting.UnitIdAt(2), 0);  // nobody was chosen
  EXPECT_EQ(setting.UnitIdAt(3), 0);
}

static Value Gift(int type, int id, int64_t amount, int rare = 0) {
  return Value::Map{{"gift_type", type}, {"gift_id", id}, {"amount", amount}, {"is_rare", rare}};
}
TEST(AutoBattleWindow, equalRewardsAreOneExceptIdols) {
  constexpr int64_t MANY = 5'000'000'000;
  auto merged = AutoBattleWindow::MergeReward(
      Value(Value::List{Gift(3, 7, MANY), Gift(1, 9, 1), Gift(3, 7, 50), Gift(3, 7, 5, 1), Gift(1, 9, 1)}));
  std::vector<std::tuple<int, int64_t, bool>> seen;
  for (auto& reward : merged) seen.emplace_back(reward.Id, reward.Amount, reward.IsRare);
  EXPECT_EQ(seen, (decltype(seen){{7, MANY + 50, false}, {9, 1, false}, {9, 1, false}, {7, 5, true}}));
}

TEST(HomeTalk, scriptsPlaceSigns) {
  auto signs = HomeMessageController::ReadScript(
      "[method=emotion type=heart shift=1.5,-2,x size=50,60]\\n[method=wait type=note]\n[method=emotion "
      "type=note]");
  ASSERT_EQ(signs.size(), 2u);
  EXPECT_EQ(signs[0].Type, "heart");
  EXPECT_EQ(signs[0].Shift, (Vector3{1.5f, -2, 0}));
  EXPECT_EQ(signs[0].Size, (Vector3{50, 60, 0}));
  EXPECT_EQ(signs[1].Type, "note");
  EXPECT_EQ(signs[1].Size, (Vector3{100, 100, 1}));
}

TEST(HomeTalk, voicesLieWhereAllVoicesDo) {
  for (auto [told, address] : {std::pair{"", ""},
                               {"voice_c000123_02_012", "Sound/Voice/voice_c000123_02_012.ogg"},
                               {"Sound/Voice/voice_c007.ogg", "Sound/Voice/voice_c007.ogg"}})
    EXPECT_EQ(MstHomeUnitSerifProgress{.voice_path = told}.VoiceFilePath(), address);
}

TEST(HomeBanner, tellsItsPeriodInFourWays) {
  const DateTime now = *DateTime::Parse("2025/03/01 12:00:00");
  struct Row {
    int timeType;
    const char *close, *text;
  };
  for (auto [timeType, close, text] : {Row{1, "2025/03/09 04:59:59", "03月09日まで"},
                                       {2, "2025/03/13 15:30:00", "残り12日03時間"},
                                       {2, "2025/03/02 11:59:00", "残り23時間59分"},
                                       {2, "2025/02/28 00:00:00", "残り00時間00分"},
                                       {3, "2025/03/09 00:00:00", ""},
                                       {4, "2025/03/09 00:00:00", "無期限"}}) {
    MstHomeBanner banner;
    banner.time_type = timeType;
    banner.close = *DateTime::Parse(close);
    EXPECT_EQ(HomeBannerItem::PeriodText(banner, now), text);
  }
}
TEST(HomeBanner, onlyOtherBannersOrVersionsRebuildTheRoll) {
  const MstHomeBanner first{.banner_id = 1}, second{.banner_id = 2}, renewed{.banner_id = 2, .version = 1};
  EXPECT_TRUE(HomeBannerManager::AreSame({first, second}, {second, first}));
  EXPECT_FALSE(HomeBannerManager::AreSame({first, second}, {first, renewed}));
  EXPECT_FALSE(HomeBannerManager::AreSame({first, second}, {first}));
}

TEST(HomeEntryNotices, unreadTopicsComeByPriority) {
  auto topic = [](int id, int priority) { return Value::Map{{"topic_id", id}, {"priority", priority}}; };
  const APIResult reply(Value::Map{{"MstTopic", Value::List{topic(1, 10), topic(2, 99), topic(3, 30)}},
                                   {"UserReadTopic", Value::List{2}}});
  std::vector<int> ids;
  for (auto& unread : HomeEntryNotices::UnreadTopics(reply)) ids.push_back(unread.topic_id);
  EXPECT_EQ(ids, (std::vector{3, 1}));
}
TEST(HomeEntryNotices, theLimitedLoginBonusGoesBeforeTheBeginners) {
  constexpr int DUE = EventTopConst::EVENT_STATUS_REWARD_FIRST_TIME_THAT_DAY;
  auto due = [](int limited, int beginner) {
    return HomeEntryNotices::DueLoginBonusEventId(
        APIResult(Value::Map{{"LoginBonusLimited", Value::Map{{"status", limited}, {"event_id", 7}}},
                             {"BeginnerLoginBonus", Value::Map{{"status", beginner}, {"event_id", 8}}}}));
  };
  EXPECT_EQ(due(DUE, DUE), 7);
  EXPECT_EQ(due(DUE + 1, DUE), 8);
  EXPECT_EQ(due(DUE + 1, DUE + 1), 0);
}

TEST(HomeEventBeginnerInfo, longTextsAreCutBetweenCharacters) {
  EXPECT_EQ(HomeEventBeginnerInfo::Shortened("あいうえおかきくけこさしすせそ"),
            "あいうえおかきくけこさしすせそ");
  EXPECT_EQ(HomeEventBeginnerInfo::Shortened("あいうえおかきくけこさしすせそた"),
            "あいうえおかきくけこさしすせそ…");
}

using HomeMarks = TestAtHome;
TEST_F(HomeMarks, theMissionsFollowTheHomeScreenAlone) {
  auto isLit = [&] { return world.Find("ButtonMission")->Find("Attention")->active(); };
  const APIResult three(Value::Map{{"NewMissionReward", 3}});
  HomeBadges::ApplySeparated({});
  EXPECT_FALSE(isLit());
  Common::Inst()->GlobalMenu()->OnReply(three);
  EXPECT_FALSE(isLit());
  HomeBadges::ApplySeparated(three);
  EXPECT_TRUE(isLit());

  auto& next = *UserData::Inst().USER_AREA_STAGE;
  auto& stages = MasterData::Inst().MASTER_AREA_STAGE_LIST;
  auto& last = stages[stages.size() - 1];
  next.area_id = last.area_id;
  for (bool isOver : {false, true}) {  // no stage is counted that will not come
    next.stage_id = last.stage_id + isOver;
    world.First<HomeMainQuestButton>()->UpdateMissionRewardView(4);
    EXPECT_EQ(world.First<HomeMainQuestButton>()->ObjLine()->active(), !isOver);
  }
}
TEST_F(HomeMarks, theFieldsTabShowsWhatTheFieldDoes) {
  auto isLit = [&] { return world.Find("ButtonField")->Find("Badge")->active(); };
  UserData::Inst().USER_EVENT_DUNGEON_IS_BADGE = false;
  HomeBadges::ApplySeparated({});
  EXPECT_FALSE(isLit());
  ScreenChanger::Current()->Execute(ScreenName::Field);
  EXPECT_TRUE(Wait(isLit)) << "a recording has begun";
}
