// The tour's screen over the real hub and the sample server, also when the season moves on or the server
// fails.
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Sample/Server/WorldClock.h"
#include "Sample/TestAtHome.h"
#include "Screens/Chat/Data/LegionSharedCellChat.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionMap/LegionCellMenuController.h"
#include "Screens/Legion/LegionTutorial/LegionTutorialObject.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AbstractWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

namespace {
struct TourScreen : TestAtHome {
  // The settings come before the base call, because that call launches the game and plays on to
  // the home screen.
  void SetUp() override {
    Settings::Set("SAMPLE_TOUR_PLAYER", "veteran");
    Settings::Set("SAMPLE_COMMON_LEVEL_OPEN", "yes");
    TestAtHome::SetUp();
  }

  // Being on top is not enough: the change must be over and the touch guard lifted, or a press
  // that follows could be lost.
  bool Shows(ScreenName screen) {
    return Wait([&] {
      auto changer = ScreenChanger::Current();
      auto* top = changer ? changer->CurrentTopScene() : nullptr;
      return top && ScreenName(top->SceneID) == screen && !changer->IsChangingScene() &&
             !Common::Inst()->Fade->IsTouchGuard();
    });
  }
  // The button may take up to 600 seconds of game time to appear, far beyond the usual 30. Only
  // then does the wait for the screen to settle begin.
  bool OpensMap(SceneParameters parameters = {}) {
    ScreenChanger::Current()->Execute(ScreenName::Legion, std::move(parameters));
    return Wait([&] { return world.Find("ButtonCollect"); }, 600) && Shows(ScreenName::Legion);
  }
  // Presses at once, without waiting, so the button has to be there. Two calls in a row fall
  // within one step.
  void Collect() { world.Find("ButtonCollect")->Get<Button>()->Press(); }
  // The window is looked up again after the half second, as another may be on top by then. It
  // succeeds only when the layer is empty, so a second window below would make it fail.
  bool ClosesWindow(LayerName layer) {
    auto top = [layer] { return Common::Inst()->WindowManager->GetTopWindow(layer); };
    if (!Wait(top)) return false;
    Steps(30);
    top()->Close();
    return Wait([&] { return !top(); });
  }
};
}  // namespace

TEST_F(TourScreen, aSharedVenueIsShownOnceAndTheStoreEndsWithTheVisit) {
  EXPECT_EQ(UserData::Inst().USER_LEGION_IS_BADGE, int(ConstLegion::BadgeType::ON_CONDITION));
  SceneParameters shared;
  shared.SetValue("SharedCell", LegionChatSharedCellData{"", 1, -42});
  ASSERT_TRUE(OpensMap(shared));
  auto* venue = world.First<LegionCellMenuController>()->CenterCell();
  ASSERT_TRUE(venue);
  EXPECT_TRUE(venue->isBoss) << "a member cell stands for its venue";
  EXPECT_TRUE(LegionAPI::Inst()->IsNextToTerritory(*venue));
  // The parameter is taken out once used; if it stayed, coming back to the screen would show the
  // venue again.
  EXPECT_FALSE(ScreenChanger::Current()->CurrentTopScene()->Parameters->ContainsKey("SharedCell"));
  EXPECT_EQ(UserData::Inst().USER_LEGION_IS_BADGE, int(ConstLegion::BadgeType::OFF));
  EXPECT_TRUE(world.First<LegionTutorialObject>()->ButtonUnitSlot);

  // Only the notice of an added screen is raised here, no screen is opened. The change to Field
  // below is a real one and has to end the store.
  ScreenChanger::OnChangeGlobalSceneBegun(int(ScreenName::NewUnitSequence), SceneChangeType::Add);
  EXPECT_TRUE(LegionAPI::HasInstance()) << "the map stays below an added screen";
  ScreenChanger::Current()->Execute(ScreenName::Field);
  ASSERT_TRUE(Shows(ScreenName::Field));
  EXPECT_FALSE(LegionAPI::HasInstance());
}

TEST_F(TourScreen, idolsFightAtTheLevelThatTheTourShows) {
  ASSERT_TRUE(OpensMap());
  APIResult start;
  // The coroutine reaches start through the captures of this lambda, so both have to live until it
  // is done.
  auto fight = [&]() -> Task<> {
    start = co_await Server::Change("Legion", "startBattle", {{"x", -1}, {"y", -48}, {"enemy_index", 1}});
  };
  const Task<> fighting = fight();
  // The list has no rows until the reply is in, and the reply arrives only while the world steps.
  ASSERT_TRUE(Wait([&] { return !start["unit_list"].Rows().empty(); }));
  EXPECT_EQ(start["unit_list"].Rows()[0]["level"].Or(0), LegionAPI::Inst()->GetUnitLevel());
}

TEST_F(TourScreen, aNewScheduleReloadsTheScreenAndCollectsNothing) {
  ASSERT_TRUE(OpensMap());
  // Noted before the press, so that an equal amount at the end proves that nothing was collected.
  const int64_t before = LegionAPI::Inst()->UserLegionStatus->energy;
  Sample::WorldClock::Set("2026-05-28 12:00:00");  // two weeks later
  // The press is made on a screen that still shows the old schedule. A window has to be closed
  // before the state becomes CLOSE and the screen returns without its button.
  Collect();
  ASSERT_TRUE(ClosesWindow(LayerName::MAIN));
  ASSERT_TRUE(
      Wait([] { return LegionAPI::Inst()->CurrentScheduleState == ConstLegion::ScheduleState::CLOSE; }));
  ASSERT_TRUE(Shows(ScreenName::Legion));
  EXPECT_FALSE(world.Find("ButtonCollect"));
  EXPECT_EQ(LegionAPI::Inst()->UserLegionStatus->energy, before);
}

TEST_F(TourScreen, aRefusedCollectionCanBeMadeAgain) {
  ASSERT_TRUE(OpensMap());
  const auto store = LegionAPI::Inst();
  // What the player has plus what lies ready: 5000 and 2000 would give 7000.
  const int64_t expected = store->UserLegionStatus->energy + store->GetTotalCollectEnergyAmount();
  // Only the client's state is changed, so that it disagrees with the server and the collection is
  // refused. The true state is kept to be put back once the refusal has set NONE.
  const auto real = std::exchange(store->CurrentScheduleState, ConstLegion::ScheduleState::ENTRY);
  Collect();
  Collect();
  ASSERT_TRUE(Wait([&] { return store->CurrentScheduleState == ConstLegion::ScheduleState::NONE; }));
  store->CurrentScheduleState = real;
  Steps(10);
  EXPECT_TRUE(store->CanAcquireEnergy.value()) << "the second press was ignored";
  Collect();
  // The margin allows for a little less than was reckoned, and there is no upper limit: if 7000
  // were expected, 6900 would do.
  ASSERT_TRUE(Wait([&] { return store->UserLegionStatus->energy >= expected - 100; }));
}

TEST_F(TourScreen, aResidentRaisesOnlyWhatIsStillToCome) {
  ASSERT_TRUE(OpensMap());
  const auto store = LegionAPI::Inst();
  const int64_t before = store->GetTotalCollectEnergyAmount();
  // Makes sure that the margin of 20 below is small against the total, at most 2 percent.
  ASSERT_GT(before, 1000);
  // The same unit is placed twice, so the second round moves it. The count of one raised venue
  // then shows that the first venue has lost its raise.
  for (auto [x, y] : {std::pair(1, -50), {1, -53}}) {
    store->SetPlacementUnit(store->FindCell(x, y), UserData::Inst().USER_UNIT_LIST[0]->user_unit_id).Forget();
    Steps(60);
    EXPECT_EQ(std::ranges::count_if(store->GetOwnVenues(),
                                    [&](auto& venue) { return venue->energy_amount_up_rate > 10000; }),
              1);
    // The total is compared with that from before the first placement, in both rounds. A raise
    // applied to energy already gathered would push it past the margin.
    EXPECT_NEAR(double(store->GetTotalCollectEnergyAmount()), double(before), 20);
  }
}

TEST_F(TourScreen, defeatedBossesShowTheirSuccessOrTheTimeUntilTheirReturn) {
  ASSERT_TRUE(OpensMap());
  auto defeated = [](int y) {
    // The offset is 25 hours, 1 minute and 30 seconds. The expected text begins with 26:01, one
    // hour more, so hours have to count on past 24. The 30 seconds keep the minute from changing
    // while the test runs.
    const DateTime time = ServerTimeKeeper::Inst().Now().AddSeconds(25 * 3600 + 90);
    return Value::Map{{"x", 0},
                      {"y", y},
                      {"state", int(ConstLegion::UserCellState::BOSS_DEFEAT)},
                      {"last_battle_time", Format("{0:yyyy-MM-dd HH:mm:ss}", time)}};
  };
  EXPECT_FALSE(world.Find("_objRootImgSuccess"));
  // The result goes straight into the store, without a request. The test asks only that both signs
  // appear, not which boss has which.
  LegionAPI::Inst()->SetResult(
      APIResult(Value::Map{{"UserMapStatus", Value::List{defeated(-42), defeated(0)}}}));
  EXPECT_TRUE(world.Find("_objRootImgSuccess"));
  ASSERT_TRUE(world.Find("_txtHealTime"));
  EXPECT_TRUE(world.Find("_txtHealTime")->Get<Label>()->text.starts_with("26:01:"));
}
