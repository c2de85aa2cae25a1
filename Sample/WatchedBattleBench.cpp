// Whole frames of a battle at 1920 x 1080: simulation, stage, displays and cut-ins.
#include <benchmark/benchmark.h>

#include <thread>

#include "Engine/Draw/Threads.h"
#include "Engine/Ui/Interface.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"
#include "Sample/WatchedBattle.h"
#include "Screens/Battle/Stage/Battle3DManager.h"
#include "Screens/Battle/UI/BattleUIManager.h"

using namespace Engine;
using Sample::WatchedBattle;

namespace {
constexpr float FRAME = 1 / 60.f;
// With a sleep of at least a millisecond per frame, loading gets at least 100 seconds before it
// counts as failed.
constexpr int THREADS = 8, MOST_LOADING_FRAMES = 100'000;

struct PlayingBattle {
  // Declared before the battle, so that it is built first and destroyed last.
  World world;
  WatchedBattle watched;
  explicit PlayingBattle(WatchedBattle::Kind kind) {
    Threads::count = THREADS;
    WatchedBattle::ProvideContent();
    watched = WatchedBattle::Open(kind);
    // IsPlaying is asked only once the battle is inited. Loading happens here, outside the
    // measured loop.
    for (int frame = 0; !watched.Battle->IsInited || !watched.Battle->IsPlaying(); ++frame) {
      if (frame > MOST_LOADING_FRAMES) throw std::runtime_error("the battle does not begin");
      world.Step(FRAME);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));  // other threads are loading
    }
  }
  // Runs while the world still stands. It clears cached bundles and what hangs on OnReset, so that
  // the next benchmark does not start with the remains of this one.
  ~PlayingBattle() {
    CachingBundle::Reset();
    OnReset::Run();
  }
  void Measure(benchmark::State& state) {
    // One drawing ahead of the loop keeps the cost of the first out of the figures.
    Interface::Draw();
    for (auto _ : state) {
      world.Step(FRAME);
      Interface::Draw();
    }
    // A finished battle would have cheaper frames, so such a run is reported as an error instead
    // of a good time.
    if (!watched.Battle->IsPlaying()) state.SkipWithError("the battle has ended too early");
  }
};
}  // namespace

// The first 25 seconds, ex-skills included.
static void BattleFrame(benchmark::State& state, WatchedBattle::Kind kind) {
  PlayingBattle(kind).Measure(state);
}
// The number of iterations is fixed, as it decides which part of the battle is measured: 1500
// frames at 1/60 second are 25 seconds. Real time is used because the work is spread over threads
// whose time the main thread's clock would miss.
BENCHMARK_CAPTURE(BattleFrame, fans, WatchedBattle::FANS)
    ->Iterations(1500)
    ->Unit(benchmark::kMillisecond)
    ->UseRealTime();
BENCHMARK_CAPTURE(BattleFrame, boss, WatchedBattle::BOSS)
    ->Iterations(1500)
    ->Unit(benchmark::kMillisecond)
    ->UseRealTime();
BENCHMARK_CAPTURE(BattleFrame, arena, WatchedBattle::RIVALS)
    ->Iterations(1500)
    ->Unit(benchmark::kMillisecond)
    ->UseRealTime();

// The displays alone, without the stage and without ex-skills. Hidden ones must cost as
// little as none at all.
enum class Displays { SHOWN, HIDDEN, NONE };
// The three cases share the boss battle and differ only in the display object: left as it is,
// inactive or destroyed. The stage is switched off in all of them, so their difference is the cost
// of the displays.
static void BattleDisplays(benchmark::State& state, Displays displays) {
  PlayingBattle battle(WatchedBattle::BOSS);
  auto ui = battle.watched.Ui;
  battle.watched.Battle->SetAutoExSkill(false);
  ui->Battle3D->object()->SetActive(false);
  if (displays == Displays::HIDDEN) ui->object()->SetActive(false);
  if (displays == Displays::NONE) ui->object()->Destroy();
  battle.Measure(state);
}
// 400 frames are less than 7 seconds of battle.
BENCHMARK_CAPTURE(BattleDisplays, shown, Displays::SHOWN)
    ->Iterations(400)
    ->Unit(benchmark::kMicrosecond)
    ->UseRealTime();
BENCHMARK_CAPTURE(BattleDisplays, hidden, Displays::HIDDEN)
    ->Iterations(400)
    ->Unit(benchmark::kMicrosecond)
    ->UseRealTime();
BENCHMARK_CAPTURE(BattleDisplays, none, Displays::NONE)
    ->Iterations(400)
    ->Unit(benchmark::kMicrosecond)
    ->UseRealTime();
