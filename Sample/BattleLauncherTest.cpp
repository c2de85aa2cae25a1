/*
 * Runs a BattleLauncher through whole launches in a World that is stepped by hand. The fixture
 * replaces BattleRequest::Transport with one that answers from the sample battle data, and counts
 * the launches that were opened or refused, the starts that were answered and the wins. A test
 * calls Open, which returns without waiting for the outcome, then Play to let frames pass, and
 * only then compares the counters and the launcher's state.
 */
#include "Engine/Core/World.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Sample/Server/Battle.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
using Mode = BattleLauncher::PlayMode;

namespace {
struct Launch : testing::Test {
  World world;
  Ptr<BattleLauncher> launcher = SceneObject::Create("Launcher")->Add<BattleLauncher>();
  // The transport is shared by the whole program and the fixture's own one captures this, so the
  // destructor has to put the former one back.
  BattleRequest::Sender before = BattleRequest::Transport;
  bool isServerDown = false;
  int area = 1, stage = 1;
  int starts = 0, wins = 0, opened = 0, refused = 0;

  Launch() {
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    SceneObject::Create("Catalog")->Add<AssetCatalogManager>()->Initialize().Forget();
    BattleRequest::Transport = [this](std::string, std::string op, Value::Map, auto) -> Task<APIResult> {
      // No reply comes within the frame of its request, which leaves time for a second launch to
      // meet the first one under way.
      co_await NextFrame();
      if (isServerDown) co_return Value();
      if (op == "finishBattle") co_return Value(Value::Map{{"user_battle", Value::Map{{"final_result", 0}}}});
      ++starts;
      co_return Value(Sample::BattleStart(
          area, stage, {{100101, 9}, {400401, 9}, {300301, 9}, {500501, 9}, {200201, 9}}, 5));
    };
  }
  ~Launch() {
    BattleRequest::Transport = before;
    Settings::Clear();
  }
  void Open(Mode mode, std::function<Task<>()> startingEvent = {}) {
    auto params = std::make_shared<BattleStartParams>();
    params->ResultEvent.WinProc = [this](Value, Ptr<SceneObject>) -> Task<> { co_return void(++wins); };
    Start(launcher.get(), [this, params, mode, startingEvent]() -> Task<> {
      bool isOpen = co_await launcher->OpenAsync(
          params, {.Mode = mode, .IsExistAlart = false, .StartingEvent = startingEvent});
      ++(isOpen ? opened : refused);
    }).Forget();
  }
  // Steps of 0.05 s: Play(0.1f) makes two steps, Play(0.05f) a single one.
  void Play(float seconds) {
    for (float t = 0; t < seconds; t += 0.05f) world.Step(0.05f);
  }
};
}  // namespace

TEST_F(Launch, ASecondLaunchIsRefusedWhileTheFirstIsUnderWay) {
  Open(Mode::SILENT), Open(Mode::SILENT);
  Play(1);
  EXPECT_EQ(opened, 1);
  EXPECT_EQ(refused, 1);
  // The refused launch has not asked for a battle.
  EXPECT_EQ(starts, 1);
  EXPECT_EQ(wins, 1);
  Open(Mode::SILENT);  // the next one takes the place of the finished one
  Play(1);
  EXPECT_EQ(wins, 2);
}

TEST_F(Launch, ARunningBattleOutlivesAFailedStart) {
  Open(Mode::BACKGROUND);
  Play(1);
  auto running = launcher->CurrentBattleManager();
  ASSERT_TRUE(launcher->IsRunningAsBackground());
  // Set only once the first battle runs, so that just the second start gets an empty reply.
  isServerDown = true;
  Open(Mode::SILENT);
  Play(1);
  EXPECT_EQ(refused, 1);
  EXPECT_EQ(launcher->CurrentBattleManager(), running);
  EXPECT_FALSE(launcher->IsBusy());
}

TEST_F(Launch, TimeThatWasHeldBackIsPlayedAtOnce) {
  Open(Mode::BACKGROUND);
  Play(1);
  auto frames = [this] { return launcher->CurrentBattleManager()->StageStatus().PlayingFrameCount; };
  launcher->CanPlayAsBackgroundForNetManager = false;  // a request blocks the screen
  Play(0.1f);
  const int held = frames();
  Play(2);
  EXPECT_EQ(frames(), held);
  launcher->CanPlayAsBackgroundForNetManager = true;
  Play(0.05f);
  // About two seconds were held back, and the one step of 0.05 s has to make up for them; 97 to
  // 113 frames pass.
  EXPECT_NEAR(frames(), held + 105, 8);
}

TEST_F(Launch, ThePlayersIdolsFireTheirExSkillsInTheBackground) {
  // Has to come before Open, since the transport reads both when the start is requested.
  area = 2, stage = 3;  // long enough
  Open(Mode::BACKGROUND);
  Play(40);
  auto& party = launcher->CurrentBattleManager()->Battle().PlayerBattleUnitList;
  EXPECT_TRUE(
      std::ranges::any_of(party, [](auto* idol) { return !idol->Status.Record.ExSkillHistoryList.empty(); }));
}

TEST_F(Launch, TheWayToTheTitleEndsALaunchDuringItsStory) {
  bool isStoryOver = false;
  Open(Mode::DEFAULT, [&] { return AsTask(Until([&] { return isStoryOver; })); });
  Play(1);
  ASSERT_TRUE(launcher->IsBusy());
  launcher->CleanForce();
  // The story ends after the cleaning, so the launch that waited for it could now go on; it must
  // not bring up a battle.
  isStoryOver = true;
  Play(1);
  EXPECT_FALSE(launcher->IsBusy());
  EXPECT_FALSE(launcher->CurrentBattleManager());
}
