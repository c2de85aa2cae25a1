#include "Sample/Battles.h"

#include <chrono>
#include <cstdio>

#include "Engine/Data/Random.h"
#include "Sample/BattleContent.h"
#include "Sample/Server/Battle.h"
#include "Screens/Battle/BattleAssets.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using UnitConst::Job;
using UnitConst::TeamType;

namespace Sample {
namespace {
struct Tally {
  std::string name;
  int battles = 0, wins = 0, deaths = 0;
  double damage = 0, taken = 0, recovery = 0, control = 0, exSkills = 0;
  void Add(const BattleUnit& unit, bool isWin) {
    auto& record = unit.Status.Record;
    name = unit.Status.Data.Name;
    ++battles;
    wins += isWin;
    deaths += unit.Status.IsDead();
    damage += double(record.FireData.TotalDamage);
    taken += double(record.TargetData.TotalDamage);
    recovery += double(record.FireData.TotalRecovery);
    control += record.FireData.TotalCc;
    exSkills += record.FireData.TotalDurationData.ExSkill;
  }
  void Print() const {
    std::printf(
        "%4d battles  won %3.0f%%  fell %3.0f%%  damage %6.0f  taken %6.0f  healed %6.0f  control %4.1f  ex "
        "%3.1f  %s\n",
        battles, 100. * wins / battles, 100. * deaths / battles, damage / battles, taken / battles,
        recovery / battles, control / battles, exSkills / battles, name.c_str());
  }
};
// How strong the first party has to be for each stage of the story: most of five tries are won.
void PlayStory(const BattleAssets& assets) {
  int level = 1;
  for (auto& area : Content::Table("AreaLength")) {
    std::printf("area %d:", area["area_id"].Or(0));
    for (int stage = 1, last = area["stages"].Or(0); stage <= last; ++stage) {
      for (; level < 240; ++level) {
        int wins = 0;
        for (int seed = 0; seed < 5; ++seed) {
          auto reply = BattleStart(
              area["area_id"].Or(0), stage,
              {{300301, level}, {400401, level}, {200201, level}, {100101, level}, {500501, level}}, seed);
          BattleSimulation::StartRecords start;
          start.Apply(reply);
          BattleSimulation battle(start, *assets.Masters, assets.Config, assets.StageConfig,
                                  assets.UnitConfig);
          battle.Start();
          wins += battle.PlayToEnd() && battle.StageStatus.IsWin();
        }
        if (wins >= 3) break;
      }
      std::printf(" %d", level);
    }
    std::puts("");
  }
}
}  // namespace

int PlayBattles(int count, int seed) {
  auto held = SampleBattleAssets();
  auto& assets = *held;
  Engine::Random random{uint64_t(seed)};
  auto idols = AllBattleIdols();
  std::map<int, Tally> byIdol;
  std::map<Job, Tally> byJob;
  std::vector<float> lengths;
  int won = 0, timeUp = 0, failed = 0;
  double seconds = 0, slowest = 0, ticks = 0;
  for (int i = 0; i < count; ++i) {
    BattleSimulation::StartRecords start;
    start.Stage.FieldType = StageConst::StageFieldType::IDOL_VS_IDOL;
    start.Stage.Duration = 90;
    start.Stage.WinCondition =
        StageConst::FinishCondition::DEAD_ENEMY_ALL | StageConst::FinishCondition::HIGH_HP_RATIO_AT_TIME_UP;
    start.Stage.LoseCondition =
        StageConst::FinishCondition::DEAD_PLAYER_ALL | StageConst::FinishCondition::LOW_HP_RATIO_AT_TIME_UP;
    start.UserBattle.RandSeed = seed + i;
    for (auto team : {TeamType::PLAYER, TeamType::ENEMY}) {
      random.Shuffle(idols);
      for (int slot = 1; slot <= 5; ++slot)
        start.UnitList.emplace_back().Apply(MakeBattleUnit(idols[slot - 1], team, slot, 10));
    }
    auto begin = std::chrono::steady_clock::now();
    BattleSimulation battle(start, *assets.Masters, assets.Config, assets.StageConfig, assets.UnitConfig);
    battle.Start();
    bool ended = battle.PlayToEnd();
    double took = std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count();
    seconds += took;
    slowest = std::max(slowest, took);
    auto& stage = battle.StageStatus;
    ticks += stage.PlayingFrameCount;
    if (!ended) {
      ++failed;
      continue;
    }
    battle.OnFinishLine();
    battle.OnFinishRecord();
    lengths.push_back(stage.UpTime);
    won += stage.IsWin();
    timeUp += stage.ResultReason != StageConst::FinishCondition::DEAD_ENEMY_ALL &&
              stage.ResultReason != StageConst::FinishCondition::DEAD_PLAYER_ALL;
    for (auto* unit : battle.FieldBattleUnitList) {
      bool isWin = (unit->Status.Team == TeamType::PLAYER) == stage.IsWin();
      byIdol[unit->Status.UnitId].Add(*unit, isWin);
      auto& job = byJob[unit->Status.Job];
      job.Add(*unit, isWin);
      job.name = UnitConst::GetJobText(unit->Status.Job);
    }
  }
  if (lengths.empty()) return 1;
  for (auto& [id, tally] : byIdol) tally.Print();
  std::puts("");
  for (auto& [job, tally] : byJob) tally.Print();
  std::sort(lengths.begin(), lengths.end());
  auto length = [&](double share) { return lengths[size_t(share * double(lengths.size() - 1))]; };
  std::printf(
      "\n%d battles, %d without an end; the first side won %.0f%%, %.0f%% ended by time\n"
      "length: shortest %.0f s, a tenth below %.0f s, half below %.0f s, nine tenths below %.0f s, longest "
      "%.0f s; %.0f%% within 30 to 90 s\n"
      "speed: %.2f ms for a battle, %.2f ms for the slowest, %.2f microseconds for a tick\n",
      count, failed, 100. * won / double(lengths.size()), 100. * timeUp / double(lengths.size()), length(0),
      length(0.1), length(0.5), length(0.9), length(1),
      100. * double(lengths.end() - std::ranges::lower_bound(lengths, 30.f) - timeUp) /
          double(lengths.size()),
      1000 * seconds / count, 1000 * slowest, 1e6 * seconds / ticks);
  std::puts("\nlevel that the first party needs for each stage of the story:");
  PlayStory(assets);
  return failed ? 1 : 0;
}
}  // namespace Sample
