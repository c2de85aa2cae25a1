#include <benchmark/benchmark.h>

#include "Sample/BattleContent.h"
#include "Sample/Server/Battle.h"
#include "Screens/Battle/Unit/BattleUnit.h"

// A whole battle of five against five with all skills, skipped: it must fit into one frame (16 ms).
static void SkippedBattle(benchmark::State& state) {
  auto assets = Sample::SampleBattleAssets();
  auto reply =
      Sample::BattleStart(1, 4, {{100101, 5}, {400401, 5}, {300301, 5}, {500501, 5}, {200201, 5}}, 3);
  BattleSimulation::StartRecords start;
  start.Stage.Apply(reply["stage"]);
  start.UserBattle.Apply(reply["user_battle"]);
  for (auto& unit : reply["unit_list"].AsList()) {
    auto& record = start.UnitList.emplace_back();
    record.Apply(unit);
    record.Hp = record.MaxHp = 10'000'000;  // it lasts the full 90 seconds
  }
  int ticks = 0;
  for (auto _ : state) {
    BattleSimulation battle(start, *assets->Masters, assets->Config, assets->StageConfig, assets->UnitConfig);
    battle.Start();
    battle.PlayToEnd();
    ticks = battle.StageStatus.PlayingFrameCount;
  }
  state.counters["ticks"] = ticks;
}
BENCHMARK(SkippedBattle)->Unit(benchmark::kMillisecond);
