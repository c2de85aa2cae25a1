#include "Sample/Server/ModeBattle.h"

using namespace Engine;
using UnitConst::TeamType;

namespace Sample {
static StageConst::StageFieldType FieldAgainst(const Content::List& enemies) {
  const bool isIdol = std::ranges::any_of(enemies, [](auto& enemy) { return !enemy["is_enemy"].Or(0); });
  return isIdol ? StageConst::StageFieldType::IDOL_VS_IDOL : StageConst::StageFieldType::IDOL_VS_FAN;
}
static Content::List ScoreSteps(const std::vector<int64_t>& scores) {
  Content::List steps;
  for (int step = 1; int64_t score : scores) {
    steps.push_back(Content::Map{{"label", std::to_string(step)}, {"step", step}, {"score", score}});
    ++step;
  }
  return steps;
}
Content::Map GiftBoxes(const std::vector<int64_t>& scores) {
  return {{"score_step_list", ScoreSteps(scores)}};
}
Content::Map RisingAnger() {
  return {{"boss_berserk_list", ScoreSteps({100'000, 250'000, 500'000, 1'000'000, 2'000'000, 4'000'000})}};
}
Content::Map DescribeBattle(Call& call, const ModeBattle& battle) {
  auto units = battle.player.Describe(TeamType::PLAYER);
  const auto enemies = battle.enemy.Describe(TeamType::ENEMY);
  const auto fieldType =
      battle.fieldType == StageConst::StageFieldType::NONE ? FieldAgainst(enemies) : battle.fieldType;
  units.insert(units.end(), enemies.begin(), enemies.end());
  auto start = BattleOn({{"stage_mode", call.Number("stage_mode")},
                         {"stage_area_id", call.Number("stage_area_id")},
                         {"stage_id", call.Number("stage_id")},
                         {"stage_name", battle.name},
                         {"field_type", int(fieldType)},
                         {"field_bg_battle_id", battle.sceneryId},
                         {"duration", 90},
                         {"fever_gauge", 10000},
                         {"song_id", battle.songId}},
                        std::move(units), call.Random(1 << 30));
  auto& series = start["user_battle"].EditMap();
  series["battle_index"] = call.Number("battle_index");
  series["battle_count"] = battle.battleCount;
  if (!battle.boss.empty()) series["settings"].EditMap()["boss"] = battle.boss;
  return start;
}
void StartBattle(Call& call, const ModeBattle& battle) {
  if (battle.player.IsEmpty()) return call.Refuse("ユニットが編成されていません");
  KeepBattle(call, DescribeBattle(call, battle));
}
int64_t DamageIn(const std::string& statsJson) {
  const auto stats = BattleStatsParam::GetBattleStatsParamFromJson(statsJson);
  int64_t damage = 0;
  for (auto& idol : stats.LeftStatusList) damage += idol.FireTotalDamage;
  return damage;
}
bool EndsReplay(Call& call) {
  auto* kept = call.Find("battles", "id", call.Number("battle_start_id"));
  return kept && kept->Contains("record");
}
bool HasWon(const Call& call) { return call.Number("win_team") == int(TeamType::PLAYER); }

static int64_t Sum(const Call::List& units, const char* figure) {
  int64_t sum = 0;
  for (auto& unit : units) sum += unit[figure].Or(int64_t(0));
  return sum;
}
// What the others have dealt, her side has taken: each as much as she can bear.
static std::vector<BattleStatsUnitStatus> InventFigures(const Call::List& units, const Call::List& others) {
  constexpr int HITS = 14;
  const int64_t taken = HITS * Sum(others, "atk"), strength = std::max<int64_t>(Sum(units, "hp"), 1);
  std::vector<BattleStatsUnitStatus> all;
  for (auto& unit : units) {
    auto& status = all.emplace_back();
    status.UnitId = unit["unit_id"].Or(0);
    status.Rank = unit["rank"].Or(1);
    status.Level = unit["level"].Or(1);
    status.FireTotalDamage = HITS * unit["atk"].Or(int64_t(0));
    status.TargetTotalDamage = taken * unit["hp"].Or(int64_t(0)) / strength;
  }
  return all;
}
std::string InventStats(BattleStatsParam about, const Call::List& left, const Call::List& right) {
  about.LeftMVPType = about.RightMVPType = BattleStatsParam::MVPAttack;
  about.LeftStatusList = InventFigures(left, right);
  about.RightStatusList = InventFigures(right, left);
  return ToJson(about);
}
std::string InventStats(BattleConst::StageMode mode, const std::string& leftName, const Team& left,
                        const std::string& rightName, const Team& right) {
  return InventStats({.StageMode = int(mode),
                      .LeftName = leftName,
                      .RightName = rightName,
                      .LeftFavoriteUnitID = left[0].unitId,
                      .RightFavoriteUnitID = right[0].unitId},
                     left.Describe(TeamType::PLAYER), right.Describe(TeamType::PLAYER));
}
}  // namespace Sample
