/*
 * Measures the battle simulation in two ways: the time of a whole skipped battle, and the time and
 * allocations of a tick in which no unit acts. Both take their start from Records, which builds
 * the same stage with the same party and seed each time.
 */
#include <benchmark/benchmark.h>

#include "Sample/BattleContent.h"
#include "Sample/Server/Battle.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/Network/APIResult.h"

extern long allocations;

static BattleSimulation::StartRecords Records(bool canAct) {
  auto reply =
      Sample::BattleStart(1, 4, {{100101, 5}, {400401, 5}, {300301, 5}, {500501, 5}, {200201, 5}}, 3);
  BattleSimulation::StartRecords start;
  start.Apply(reply);
  for (auto& record : start.UnitList) {
    // Both values are raised together, so the units still start with full HP.
    record.Hp = record.MaxHp = 10'000'000;  // it lasts the full 90 seconds
    if (!canAct) record.NormalAttack = record.ExSkill = record.Skill2 = record.Skill3 = record.Skill4 = {};
  }
  return start;
}

// A whole battle of five against five with all skills, skipped: it must fit into one frame (16 ms).
static void SkippedBattle(benchmark::State& state) {
  auto assets = Sample::SampleBattleAssets();
  auto start = Records(true);
  int ticks = 0;
  for (auto _ : state) {
    BattleSimulation battle(start, *assets->Masters, assets->Config, assets->StageConfig, assets->UnitConfig);
    battle.Start();
    battle.PlayToEnd();
    // The start is the same in each round, so the last count stands for all of them.
    ticks = battle.StageStatus.PlayingFrameCount;
  }
  state.counters["ticks"] = ticks;
}
BENCHMARK(SkippedBattle)->Unit(benchmark::kMillisecond);

// Nobody does anything: such a tick takes no memory.
static void QuietTick(benchmark::State& state) {
  auto assets = Sample::SampleBattleAssets();
  auto start = Records(false);
  // Keeps the time limit out of reach however many ticks the benchmark chooses to run.
  start.Stage.Duration = 1'000'000;
  BattleSimulation battle(start, *assets->Masters, assets->Config, assets->StageConfig, assets->UnitConfig);
  battle.Start();
  // Lets the opening of the battle pass first, so that its allocations are not counted.
  for (int i = 0; i < 500; ++i) battle.OnFixedUpdateAsPlaying(BattleSimulation::FIXED_DELTA_TIME);
  const long before = allocations;
  for (auto _ : state) battle.OnFixedUpdateAsPlaying(BattleSimulation::FIXED_DELTA_TIME);
  state.counters["allocations"] = double(allocations - before);
}
BENCHMARK(QuietTick);
