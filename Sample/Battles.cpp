/*
 * Plays battles without a screen and prints figures on balance and speed. PlayBattles first lets
 * random parties fight and gathers the outcomes in Statistics, which keeps one Tally for each idol
 * and one for each job. It then searches, stage by stage, for the level at which a fixed party
 * wins the story. All battles get their data through Prepare, and all seeds are fixed, so a run
 * can be repeated; only the measured times differ.
 */
#include "Sample/Battles.h"

#include <chrono>
#include <cstdio>

#include "Engine/Data/Random.h"
#include "Sample/BattleContent.h"
#include "Sample/Server/Battle.h"
#include "Screens/Battle/BattleAssets.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/Network/APIResult.h"

using UnitConst::Job;
using UnitConst::TeamType;

namespace Sample {
namespace {
// Holds sums over battles, which Print divides by their number. It must have had at least one Add
// before Print; Count sees to that by creating an entry only to add to it at once.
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
BattleSimulation Prepare(const BattleSimulation::StartRecords& start) {
  // Fetched on the first call and kept for all later battles. Play starts its clock before
  // Prepare, so this first fetch counts towards the time of the first battle.
  static const auto assets = SampleBattleAssets();
  return {start, *assets->Masters, assets->Config, assets->StageConfig, assets->UnitConfig};
}

// Two parties of random idols, until one has fallen or the time is up.
BattleSimulation::StartRecords RandomBattle(Engine::Random& random, int seed) {
  using enum StageConst::FinishCondition;
  // The list stays shuffled from one call to the next, so a party depends on all the shuffles
  // before it as well as on the generator. It must hold at least five idols.
  static auto idols = AllBattleIdols();
  BattleSimulation::StartRecords start;
  start.Stage.FieldType = StageConst::StageFieldType::IDOL_VS_IDOL;
  start.Stage.Duration = 90;
  // The two conditions mirror each other: either a whole party falls, or the shares of HP decide
  // when the time is up.
  start.Stage.WinCondition = DEAD_ENEMY_ALL | HIGH_HP_RATIO_AT_TIME_UP;
  start.Stage.LoseCondition = DEAD_PLAYER_ALL | LOW_HP_RATIO_AT_TIME_UP;
  start.UserBattle.RandSeed = seed;
  for (auto team : {TeamType::PLAYER, TeamType::ENEMY}) {
    // Shuffled anew for each team, so the same idol may stand on both sides.
    random.Shuffle(idols);
    for (int slot = 1; slot <= 5; ++slot)
      start.UnitList.emplace_back().Apply(MakeBattleUnit(idols[slot - 1], team, slot, 10));
  }
  return start;
}

class Statistics {
 public:
  void Play(const BattleSimulation::StartRecords& start) {
    const auto begin = std::chrono::steady_clock::now();
    BattleSimulation battle = Prepare(start);
    battle.Start();
    const bool hasEnded = battle.PlayToEnd();
    const double took = std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count();
    _seconds += took;
    _slowest = std::max(_slowest, took);
    _ticks += battle.StageStatus.PlayingFrameCount;
    // A battle without an end still counts in the times and ticks above, but in no tally and no
    // length. The cast gives both branches the same type, void.
    hasEnded ? Count(battle) : void(++_unended);
  }
  int Unended() const { return _unended; }
  void Print() {
    for (auto& [id, tally] : _byIdol) tally.Print();
    std::puts("");
    for (auto& [job, tally] : _byJob) tally.Print();
    // Both the search for 30 s and the picking by share below need ascending order.
    std::ranges::sort(_lengths);
    const double ended = double(_lengths.size()), all = ended + _unended;
    // The index of the first length of 30 s or more is the number of shorter battles. Of 100 ended
    // battles with 20 shorter ones and 5 ended by time, 75% are printed as within 30 to 90 s.
    const double withinHalfAMinute = double(std::ranges::lower_bound(_lengths, 30.f) - _lengths.begin());
    // Takes the length at a share of the way through the sorted list, rounded down: of 11 battles,
    // 0.5 picks index 5, the middle one. The list must not be empty, which PlayBattles checks
    // before it prints.
    auto length = [&](double share) { return _lengths[size_t(share * (ended - 1))]; };
    std::printf(
        "\n%.0f battles, %d without an end; the first side won %.0f%%, %.0f%% ended by time\n"
        "length: shortest %.0f s, a tenth below %.0f s, half below %.0f s, nine tenths below %.0f s, longest "
        "%.0f s; %.0f%% within 30 to 90 s\n"
        "speed: %.2f ms for a battle, %.2f ms for the slowest, %.2f microseconds for a tick\n",
        all, _unended, 100. * _won / ended, 100. * _timeUp / ended, length(0), length(0.1), length(0.5),
        length(0.9), length(1), 100. * (ended - withinHalfAMinute - _timeUp) / ended, 1000 * _seconds / all,
        1000 * _slowest, 1e6 * _seconds / _ticks);
  }

 private:
  void Count(BattleSimulation& battle) {
    using enum StageConst::FinishCondition;
    // Both finishing steps run before the units' records are read into the tallies.
    battle.OnFinishLine();
    battle.OnFinishRecord();
    auto& stage = battle.StageStatus;
    _lengths.push_back(stage.UpTime);
    _won += stage.IsWin();
    // Any end other than the fall of a whole party is taken as an end by time.
    _timeUp += stage.ResultReason != DEAD_ENEMY_ALL && stage.ResultReason != DEAD_PLAYER_ALL;
    for (auto* unit : battle.FieldBattleUnitList) {
      // IsWin speaks for the player's side. For an enemy in a lost stage both comparisons are
      // false, and false == false makes it a win for that unit.
      const bool isWin = (unit->Status.Team == TeamType::PLAYER) == stage.IsWin();
      _byIdol[unit->Status.UnitId].Add(*unit, isWin);
      auto& job = _byJob[unit->Status.Job];
      job.Add(*unit, isWin);
      // Add has just written the idol's name here, so the job's name has to be set after it.
      job.name = UnitConst::GetJobText(unit->Status.Job);
    }
  }

  std::map<int, Tally> _byIdol;
  std::map<Job, Tally> _byJob;
  std::vector<float> _lengths;
  int _won = 0, _timeUp = 0, _unended = 0;
  double _seconds = 0, _slowest = 0, _ticks = 0;
};

// An odd number of tries leaves no draw: TRIES / 2 is 2, so three wins of five are needed.
constexpr int TRIES = 5, HIGHEST = 240;
BattleSimulation::StartRecords StoryBattle(int area, int stage, int level, int seed) {
  BattleSimulation::StartRecords start;
  start.Apply(BattleStart(
      area, stage, {{300301, level}, {400401, level}, {200201, level}, {100101, level}, {500501, level}},
      seed));
  return start;
}
// The seeds are the same for each level, so asking again gives the same answer. A battle that does
// not end counts as not won.
bool WinsStage(int area, int stage, int level) {
  int wins = 0;
  for (int seed = 0; seed < TRIES; ++seed) {
    BattleSimulation battle = Prepare(StoryBattle(area, stage, level, seed));
    battle.Start();
    wins += battle.PlayToEnd() && battle.StageStatus.IsWin();
  }
  return wins > TRIES / 2;
}
// Of the power that the opponents show.
double ShareOfPower(int area, int stage, int level) {
  double own = 0, theirs = 0;
  for (auto& unit : StoryBattle(area, stage, level, 0).UnitList)
    (unit.Team == TeamType::PLAYER ? own : theirs) += double(unit.TotalPower);
  return own / theirs;
}
void PrintNeedsOfStory() {
  std::puts("\nwhat the first party needs to win most of its tries: level, and power beside the opponents'");
  for (auto& row : Content::Table("AreaLength")) {
    const int area = row["area_id"].Or(0), stages = row["stages"].Or(0);
    std::printf("area %d:", area);
    for (int stage = 1; stage <= stages; ++stage) {
      int lost = 0, won = HIGHEST;
      // Halves the gap between a level that loses and one that wins, starting with 120, until they
      // are neighbours; 240 levels take at most eight rounds. This relies on a higher level not
      // doing worse. Neither 0 nor HIGHEST is played, so a printed 240 may also mean that no tried
      // level won.
      while (won - lost > 1) {
        const int level = (lost + won) / 2;
        (WinsStage(area, stage, level) ? won : lost) = level;
      }
      std::printf("  %d %.0f%%", won, 100 * ShareOfPower(area, stage, won));
    }
    std::puts("");
  }
}
}  // namespace

int PlayBattles(int count) {
  Engine::Random random{1};
  Statistics statistics;
  for (int i = 0; i < count; ++i) statistics.Play(RandomBattle(random, 1 + i));
  // Without a single ended battle there are no lengths to print. A count of 0 ends here too, with
  // 1 as the result.
  if (statistics.Unended() == count) return 1;
  statistics.Print();
  PrintNeedsOfStory();
  return statistics.Unended() ? 1 : 0;
}
}  // namespace Sample
