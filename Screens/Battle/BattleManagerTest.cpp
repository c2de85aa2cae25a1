#include "Engine/Core/World.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Simulation/BattleFixture.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
using Mode = BattleManager::BattlePlayMode;
using enum StageConst::StageProcess;

namespace {
struct SilentShow : BattleShow {
  std::string seen;
  bool songEnded = false;
  void OnBoot() override { seen += "boot "; }
  void OnOpen() override { seen += "open "; }
  void OnReady() override { seen += "ready "; }
  void OnBattleStart() override { seen += "start "; }
  void OnFinishLine(bool isWin) override { seen += isWin ? "win " : "lose "; }
  void OnClose() override { seen += "close "; }
  void OnFever(bool isFever) override { seen += isFever ? "fever " : "calm "; }
  void OnVictoryLap() override { seen += "lap "; }
  bool IsEndLiveSong() const override { return songEnded; }
};

struct BattleManagerFlow : testing::Test {
  World world;
  BattleFixture fixture;
  Ptr<SceneObject> root = SceneObject::Create("Battle");
  Ptr<BattleManager> manager;
  Ptr<SilentShow> show;
  std::string requests, results;
  BattleRequest::Sender before = BattleRequest::Transport;

  void Open(Mode mode) {
    fixture.start.Stage.Duration = 2;
    fixture.start.Stage.WinCondition = StageConst::FinishCondition::TIME_UP;
    fixture.Player(1), fixture.Enemy(1);
    fixture.start.UserBattle.Settings.Options = StageConst::BattleOptions::SPEED_X2;
    BattleAssets::Load = [](auto, auto) -> BattleAssets::Loaded {
      auto assets = std::make_shared<BattleAssets>();
      assets->Masters = std::make_shared<BattleMasters>();
      co_return assets;
    };
    BattleRequest::Transport = [this](std::string c, std::string f, Value::Map post,
                                      auto) -> Task<APIResult> {
      requests += c + "/" + f + " win_team " + post["win_team"].ToText() + " ";
      co_return Value(Value::Map{{"user_battle", Value::Map{{"final_result", 0}, {"step", 1}}},
                                 {"UserData", Value::Map{{"UserStatus", Value::Map{{"level", 7}}}}}});
    };
    auto params = std::make_shared<BattleStartParams>();
    static_cast<BattleSimulation::StartRecords&>(params->Response) = fixture.start;
    params->ResultEvent.WinProc = [this](Value, Ptr<SceneObject>) -> Task<> {
      co_return void(results += "win ");
    };
    params->ResultEvent.LoseProc = [this](Value, Ptr<SceneObject>) -> Task<> {
      co_return void(results += "lose ");
    };
    manager = root->Add<BattleManager>();
    show = root->Add<SilentShow>();
    manager->Init(mode, params, show).Forget();
  }
  void Play(float seconds) {
    for (float t = 0; t < seconds; t += 0.05f) world.Step(0.05f);
  }
  ~BattleManagerFlow() {
    OnReset::Run();
    BattleAssets::Load = BattleAssets::FromCatalogue;
    BattleRequest::Transport = before;
  }
};
}  // namespace

TEST_F(BattleManagerFlow, SilentBattleIsOverWithinAFewSteps) {
  Open(Mode::SILENT);
  Play(0.3f);
  EXPECT_EQ(requests, "MainQuest/finishBattle win_team 1 ");
  EXPECT_EQ(results, "win ");
  EXPECT_EQ(show->seen, "");
  EXPECT_EQ(world.timeScale, 1);
}

TEST_F(BattleManagerFlow, WatchedBattleFollowsItsSong) {
  Open(Mode::DEFAULT);
  Play(3);
  EXPECT_EQ(manager->Process(), STANDBY) << "until the song reaches its cue";
  manager->GotoStageProcessReady();
  Play(1.2f);
  EXPECT_EQ(manager->Process(), PLAYING);
  manager->ChangeSpeed(StageConst::PlaySpeedMode::X4);
  EXPECT_FLOAT_EQ(world.timeScale, 0.6f) << "neither this speed nor another that follows it is allowed";
  manager->Pause(true), manager->Pause(true), manager->PauseResume(true);
  float upTime = manager->StageStatus().UpTime;
  Play(1);
  EXPECT_EQ(manager->StageStatus().UpTime, upTime);
  manager->PauseResume(true);
  Play(4);
  EXPECT_EQ(manager->Process(), VICTORY_LAP);
  show->songEnded = true;
  Play(0.2f);
  EXPECT_EQ(show->seen, "boot open ready start win lap ");
  EXPECT_EQ(results, "win ");
  EXPECT_TRUE(manager->IsPause());
  root->Destroy();
  world.Step(0.05f);
  EXPECT_EQ(world.timeScale, 1);
  EXPECT_FALSE(BattleManager::HasInst());
}

TEST_F(BattleManagerFlow, ASongWithoutACueStartsTheBattleAtItsEnd) {
  Open(Mode::DEFAULT);
  Play(1);
  EXPECT_EQ(manager->Process(), STANDBY);
  show->songEnded = true;
  Play(1.2f);
  EXPECT_EQ(manager->Process(), PLAYING);
}
TEST_F(BattleManagerFlow, BackgroundBattleWaitsAtItsFinish) {
  Open(Mode::BACKGROUND);
  Play(0.1f);
  manager->Pause(true);
  int frames = manager->StageStatus().PlayingFrameCount;
  manager->PlayAsBackground(0.05f);
  EXPECT_EQ(manager->StageStatus().PlayingFrameCount, frames + 2) << "half a step stays owed";
  manager->PlayAsBackground(0.011f);
  EXPECT_EQ(manager->StageStatus().PlayingFrameCount, frames + 3);
  manager->PauseResume(true);
  Play(3);
  EXPECT_EQ(manager->Process(), FINISH_WIN);
  EXPECT_EQ(requests, "");
  EXPECT_TRUE(manager->TryOpenResultAsBackground());
  Play(0.2f);
  EXPECT_EQ(results, "win ");
}

TEST_F(BattleManagerFlow, WhatWasLostInTheBackgroundShowsItsResultBare) {
  Open(Mode::BACKGROUND);
  Play(0.1f);
  const_cast<BattleSimulation&>(manager->Battle()).StageStatus.Process = FINISH_LOSE;
  manager->LoadForForeground(show, true).Forget();
  Play(0.2f);
  EXPECT_EQ(show->seen, "close ");
  EXPECT_EQ(results, "lose ");
  EXPECT_EQ(UserData::Inst().USER_STATUS->level, 7) << "the reply tells of the player, too";
}

TEST_F(BattleManagerFlow, NeitherCutInNorFeverFollowsIntoTheBackground) {
  Open(Mode::DEFAULT);
  Play(3);
  manager->GotoStageProcessReady();
  Play(1.2f);
  auto& battle = const_cast<BattleSimulation&>(manager->Battle());
  battle.StageStatus.IsFever = battle.IsLockedFixedUpdateByOrderExSkillAction = true;
  manager->UnloadForBackground().Forget();
  EXPECT_TRUE(show->seen.ends_with("calm "));
  EXPECT_FALSE(battle.IsLockedFixedUpdateByOrderExSkillAction);
}

TEST_F(BattleManagerFlow, ASecondManagerLeavesTheFirstInCharge) {
  Open(Mode::BACKGROUND);
  Play(0.1f);
  auto second = SceneObject::Create("Second")->Add<BattleManager>();
  Play(0.1f);
  EXPECT_EQ(Errors::Take(), std::vector<std::string>{"重複エラー"});
  EXPECT_FALSE(second);
  EXPECT_EQ(BattleManager::Inst(), manager);
}
