/*
 * Checks the rules of the memorial story without a server or a screen. Replies are built as JSON
 * or rows and fed to the map's model, the list's model, the battle helpers, the idols' copies and
 * the story log. The map tests share a fixture with a small calendar, in which Tell plays the
 * server's reply and Tap plays the player's choice of a position.
 */
#include "Screens/Galge/Battle/GalgeBattleProgress.h"
#include "Screens/Galge/Map/GalgeMainModel.h"
#include "Screens/Galge/Top/GalgeTopModel.h"
#include "Screens/Galge/Window/GalgeStoryLogWindow.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using namespace GalgeConst;
using Row = Value::Map;
using Rows = Value::List;

namespace {
APIResult Reply(const char* json) { return APIResult(Json::Read(json)); }

// The world stands before the test touches the user data, which is shared through a single
// instance.
struct Galge : testing::Test {
  World world;
  UserData& user = UserData::Inst();
};

// Two days before each live. Position 1 heals, 2 is a battle, 3 the hall.
struct GalgeMap : Galge {
  GalgeMainModel model;
  std::vector<int> days;  // as they are published

  GalgeMap() {
    // Steps 3 to 49 and 52 to 98 have no row, so the tests can see the day jump to the next live
    // at 50 or 100.
    auto master = Json::Read(R"({"MstGalgeData": {"galge_id": 4, "max_stamina": 100},
      "MstGalgeEventData": [{"galge_event_id": 1, "name": "half"}, {"galge_event_id": 2, "name": "final"}],
      "MstGalgeProgressData": [{"progress": 0}, {"progress": 1}, {"progress": 2},
        {"progress": 50, "meessage": "today", "win_adv_id": 8}, {"progress": 51}, {"progress": 99}, {"progress": 100}],
      "MstGalgeMapData": [{"progress": 1, "pos_id": 1, "event_type": 3, "detail_id_1": 30},
        {"progress": 1, "pos_id": 2, "event_type": 13, "use_stamina": 20},
        {"progress": 50, "pos_id": 3, "event_type": 6, "galge_event_id": 1, "detail_id_1": 77},
        {"progress": 100, "pos_id": 3, "event_type": 6, "galge_event_id": 2}]})");
    // The reply has master data alone, which leaves the model on step 0. The layout names story 4,
    // as the master data does; with another id no position would be described.
    model.Construct(APIResult(Row{{"MasterData", master}}), {{4, {{1}, {2}, {3}}}}, {});
    // Added after Construct, so the list holds what the replies of the test itself bring about.
    model.UserCurrentProgress.changed.Add(nullptr, [this](int day) { days.push_back(day); });
  }
  // Sends the story and one choice for the same step, as if the server had just recorded what
  // became of that day.
  void Tell(int step, EventStatus status, int stamina = 100, int posId = 2) {
    const Row choice{{"progress", step}, {"pos_id", posId}, {"status", int(status)}};
    model.UpdateUserData(
        APIResult(Row{{"UserData", Row{{"UserGalgeData", Row{{"progress", step}, {"stamina", stamina}}},
                                       {"UserGalgeProgressData", Rows{choice}}}}}));
  }
  // PlayEvent answers before it returns, so the listener can be removed at once. Nothing comes
  // back for a position that has no row today.
  std::optional<GalgeEventData> Tap(int posId) {
    std::optional<GalgeEventData> offered;
    const auto listener = model.OnPlayEvent.Add(nullptr, [&](const GalgeEventData& data) { offered = data; });
    model.PlayEvent(posId);
    model.OnPlayEvent.Remove(listener);
    return offered;
  }
};
}  // namespace

// A cleared step moves the day on by one: 0 becomes 1. Step 2 becomes 3, which has no row, and so
// lands on 50. A step that is still in play stays, as the second case shows, and 101 means that
// the final live is over.
TEST_F(GalgeMap, theDayIsPublishedOnceAndOnlyWhenItChanges) {
  const struct {
    int told, day, daysLeft;
    EventStatus status;
    const char* live;
  } cases[] = {{0, 1, 2, EventStatus::CLEAR, "half"},     {1, 1, 2, EventStatus::READY_ADV, "half"},
               {1, 2, 1, EventStatus::CLEAR, "half"},     {1, 2, 1, EventStatus::CLEAR, "half"},
               {2, 50, 0, EventStatus::CLEAR, "half"},    {50, 51, 2, EventStatus::CLEAR, "final"},
               {99, 100, 0, EventStatus::CLEAR, "final"}, {100, 101, 0, EventStatus::CLEAR, "final"}};
  for (auto& c : cases) {
    Tell(c.told, c.status);
    EXPECT_EQ(model.UserCurrentProgress.value(), c.day);
    EXPECT_EQ(model.GetLimitDay(), c.daysLeft) << c.day;
    EXPECT_EQ(model.GetRewardBattleName(), c.live) << c.day;
    EXPECT_EQ(model.IsFinished(), c.day == 101);
  }
  // A reply that says nothing of the story or its choices must not move the day. Step 101 has no
  // choice, so without that rule this reply would make it 102.
  model.UpdateUserData(Reply(R"({"UserData": {"UserGalgeCatalystData": []}})"));
  EXPECT_EQ(days, (std::vector{1, 2, 50, 51, 100, 101}));
}

TEST_F(GalgeMap, theLiveIsPreparedOnceAndItsHallIsLit) {
  std::vector<GalgeRewardBattleData> lives;
  model.OnStartRewardBattle.Add(nullptr, [&](const GalgeRewardBattleData& live) { lives.push_back(live); });
  // Step 50 is told as still in play, so the live must be prepared because of where the day
  // stands, not because a day was cleared.
  Tell(50, EventStatus::READY_BATTLE, 100, 3);  // reached without a jump
  // The second reply finds the same live already prepared, and turns just the mark of a defeat.
  Tell(50, EventStatus::REWARD_BATTLE_LOSE, 100, 3);
  ASSERT_EQ(lives.size(), 1u);
  EXPECT_EQ(lives[0].WinAdvId, 8);
  EXPECT_EQ(lives[0].RewardBattlePosId, 3);
  EXPECT_EQ(model.UserHelpText.value(), "today");
  EXPECT_TRUE(model.IsLoseEvent());

  // These refer into the model's own list, which the next reply would rebuild. Position 1 has no
  // row on step 50, so it is out of view though it still knows that the day is a live.
  auto &other = model.SelectViewDatas()[0], &hall = model.SelectViewDatas()[2];
  EXPECT_TRUE(other.IsRewardBattleEvent && !other.IsView);
  EXPECT_TRUE(hall.IsShowLightArea);
  EXPECT_EQ(hall.SubSkeletonUnitId1, 77);
  EXPECT_EQ(hall.EventName, "half");
}

TEST_F(GalgeMap, positionsTellWhatTheyDoToTheStamina) {
  Tell(0, EventStatus::CLEAR, 90);
  // 90 and a healing of 30 make 120, which is cut to the maximum of 100.
  EXPECT_EQ(Tap(1)->AfterStamina, 100);
  // The battle costs 20 of the 90.
  EXPECT_EQ(Tap(2)->AfterStamina, 70);
  // The hall has no row on day 1.
  EXPECT_FALSE(Tap(3));
  Tell(0, EventStatus::CLEAR, 10);
  // 10 less 20 would be -10 and is raised to 0; the position is still offered, but marked as out
  // of reach.
  EXPECT_EQ(Tap(2)->AfterStamina, 0);
  EXPECT_FALSE(Tap(2)->IsAvailable);

  // A battle that was put off is all that is left, whatever has become of the stamina.
  Tell(1, EventStatus::READY_BATTLE, 10);
  EXPECT_FALSE(model.SelectViewDatas()[0].IsView);
  EXPECT_TRUE(model.SelectViewDatas()[1].IsShowSpIcon);
  EXPECT_TRUE(Tap(2)->IsAvailable);
}

// With nothing in play, the first two cases centre the last open card, at index 0 and then 1. In
// the third all three are open, and story 2 is centred because it is in play.
TEST_F(Galge, theListCentresTheStoryInPlayElseTheLastThatIsOpen) {
  user.USER_AREA_STAGE->area_id = 5;
  const struct {
    std::array<int, 3> received;
    int playing, open, centred;
  } cases[] = {{{0, 0, 0}, 0, 1, 0}, {{5, 0, 0}, 0, 2, 1}, {{9, 5, 0}, 2, 3, 1}, {{9, 9, 9}, 2, 3, 0}};
  for (auto& c : cases) {
    Rows stories, states;
    for (int id = 1; id <= 3; ++id) {
      stories.push_back(Row{{"galge_id", id}, {"release_area_id", id}, {"summary", "a\\nb"}});
      // A progress of 0 marks the story in play, and -1 one that is not.
      states.push_back(Row{
          {"galge_id", id}, {"progress", id == c.playing ? 0 : -1}, {"received_status", c.received[id - 1]}});
    }
    GalgeTopModel model;
    model.ConvertApiResultToData(APIResult(Row{{"MstGalge", stories}, {"UserGalge", states}}));
    EXPECT_EQ(std::ranges::count_if(model.ViewDataList(), [](auto& card) { return card.LockData.CanPlay(); }),
              c.open);
    EXPECT_EQ(model.CurrentIndex(), c.centred);
    EXPECT_EQ(model.GetEntryWindowParam(1).IsPlayingOtherGalge, c.playing == 2);
    // The summary arrives with a backslash and an n as two characters, and has to be shown with a
    // real line break.
    EXPECT_EQ(model.ViewDataList()[0].Summary, "a\nb");
  }
}

// The reply names step 100 before step 50, so the picked-up gifts must come as 40 and then 50.
// Reward 5 is among the received ids, which marks the second. The list of the half also holds
// reward 6, which is not picked up, and a story without rewards gets empty lists.
TEST_F(Galge, rewardsKeepTheServersOrderAndAreMarkedWhenReceived) {
  GalgeTopModel model;
  model.ConvertApiResultToData(Reply(R"({"ReceivedRewardIdData": {"1": [5]}, "AllMstGalgeRewardData": {"1": {
    "100": [{"reward_id": 4, "gift_id": 40, "is_pick_up": 1}],
    "50": [{"reward_id": 6}, {"reward_id": 5, "gift_id": 50, "is_pick_up": 1}]}}})"));
  const auto param = model.GetEntryWindowParam(1);
  ASSERT_EQ(param.PickUpRewardList.size(), 2u);
  EXPECT_EQ(param.PickUpRewardList[0].GiftData.ID, 40);
  EXPECT_FALSE(param.PickUpRewardList[0].IsReceived);
  EXPECT_TRUE(param.PickUpRewardList[1].IsReceived);
  EXPECT_EQ(param.HalfRewardList.size(), 2u);
  EXPECT_TRUE(model.GetEntryWindowParam(2).FinalRewardList.empty());
}

// Copy 1 has no helper group and drops out, copy 2 gets the build of its group, and the third
// stands for the player's idol 7. That leaves two, with the helper second and known by the id of
// her copy.
TEST_F(Galge, helpersWithABuildMayBeFieldedAndTireLikeAnybody) {
  const auto units = GalgeBattleProgress::GetActivePlayerUserUnitList(Reply(R"({
    "GalgeUserUnitList": [{"user_unit_id": 7}],
    "UserGalgeUserUnitData": [{"galge_user_unit_id": 1}, {"galge_user_unit_id": 2}, {"ref_user_unit_id": 7}],
    "UserGalgeHelperGroupData": [{"galge_unit_group_id": 2, "unit_id": 30, "unit_level": 12}, {}]})"));
  ASSERT_EQ(units.size(), 2u);
  UserUnit& helper = *units[1];
  EXPECT_EQ(helper.UserUnitRefId(), 2);
  EXPECT_EQ(helper.level, 12);
  ASSERT_TRUE(helper.TotalStatusOfContent);

  const Status fresh{.hp = 1000, .atk = 500, .def = 300}, worn{.hp = 200, .atk = 100, .def = 60};
  // Replacing the callback fixes her status, so the power depends on the stamina alone: full at
  // 60, and a fifth of each value at 5.
  helper.TotalStatusOfContent = [&] { return fresh; };
  EXPECT_EQ(GalgeBattleProgress::CalcTotalPower(helper, 60), fresh.TotalPower());
  EXPECT_EQ(GalgeBattleProgress::CalcTotalPower(helper, 5), worn.TotalPower());
}

TEST_F(Galge, copiesMirrorThePlayersIdols) {
  user.USER_UNIT_LIST = RecordList<UserUnit>(Json::Read(
      R"([{"user_unit_id": 7, "level": 3, "interior_skill_level_": 0}, {"user_unit_id": 8, "interior_skill_level_": 0}])"));
  UserGalgeUserUnit copy(1, 7);
  copy.sample_unit_event_id = 9;  // her own idol goes first
  const auto view = copy.UserUnit();
  user.GetUserUnitById(7)->level = 4;
  // The call matters as well as the comparison: it is what brings the shared view up to date
  // before its level is read.
  EXPECT_EQ(copy.UserUnit(), view);
  EXPECT_EQ(view->level, 4);
  EXPECT_FALSE(view->IsSample());
  // The player has no idol 99, so the values fall back to 0.
  EXPECT_EQ(UserGalgeUserUnit(1, 99).UnitLevel(), 0);

  // Idol 7 is already there as a copy and is not added again; idol 8 is.
  const auto joint = UserGalgeUserUnit::GetJointUserUnitList({copy});
  ASSERT_EQ(joint.size(), 2u);
  EXPECT_EQ(joint[1].ref_user_unit_id, 8);
}

// What precedes the main part or its first command is left out, as "intro" and "hello" are. Blank
// lines and other commands leave no trace, and a written \n breaks the line. An alias replaces the
// name, with its tab turned into a space. A second space before the name, or no name, leaves the
// speaker blank, and a script without a main part gives no log.
TEST(GalgeStoryLog, listsSpeakersAndTextFromTheFirstCommandOfTheMainPart) {
  const std::pair<const char*, const char*> cases[] = {
      {"intro\n---Main\nhello\n[focus Aoi]\nhi there\n\n[bg x]\r\nbye\\nnow", "◆Aoi\nhi there\nbye\nnow\n"},
      {"---Main\n[focus Aoi alias=Miss\tA]", "◆Miss A\n"},
      {"---Main\n[focus  Aoi]\n[focus]", "◆\n◆\n"},
      {"[focus Aoi]\nhi", ""}};
  for (auto [script, log] : cases) EXPECT_EQ(GalgeStoryLogWindow::GetLogStr(script), log);
}
