#include "Sample/Server/IdolStrength.h"

#include "Sample/Server/Battle.h"
#include "Sample/Server/Rewards.h"
#include "Scripts/Common/PairList.h"

using namespace Engine;

namespace Sample {
namespace {
using Row = Value::Map;

Status StatusIn(const Value& row) {
  Status status;
  Fill(status, row);
  return status;
}
Status WithRatesOf(const Status& base, Status share) {
  share.AddShares(base, share.hp_rate, share.atk_rate, share.def_rate);
  return share;
}
// Between two rows of a table the stats rise in a straight line.
Status StatusAt(const char* table, const char* key, const Value& id, int level) {
  const Value* lower = nullptr;
  for (auto& row : Content::Table(table)) {
    if (row[key] != id) continue;
    const int to = row["level"].Or(0);
    if (lower && to > level) {
      const int from = (*lower)["level"].Or(0);
      return Status::Lerp(StatusIn(*lower), StatusIn(row), float(level - from) / float(to - from));
    }
    lower = &row;
  }
  return lower ? StatusIn(*lower) : Status::Empty;
}
Value OwnRow(const Call& call, const char* table, const char* key, const Value& id) {
  const Value rows = call.player.Get(table);
  for (auto& row : rows.AsList())
    if (row[key] == id) return row;
  return {};
}

Status Accessories(const Call& call, const Row& idol) {
  Status sum;
  const Value all = call.player.Get("UserUnitEquipment");
  for (auto& piece : all.AsList())
    if (piece["equip_user_unit_id"] == idol.Get("user_unit_id"))
      sum += StatusAt("MstEquipmentStatus", "equipment_id", piece["equipment_id"], piece["level"].Or(0));
  return sum;
}
Status Costume(const Row& idol, int rank) {
  constexpr int FIRST_RANK = 9;
  if (idol.Get("is_exclusive_equip").Or(0) != 1 || rank < FIRST_RANK) return {};
  return StatusAt("MstExclusiveEquipmentStatus", "exclusive_equipment_id", idol.Get("unit_id"),
                  idol.Get("exclusive_equ_level").Or(0));
}
Status Charm(const Call& call, const Row& idol) {
  const Value id = OwnRow(call, "UserArtifactEquip", "user_unit_id", idol.Get("user_unit_id"))["artifact_id"];
  return StatusAt("MstArtifactStatus", "artifact_id", id,
                  OwnRow(call, "UserArtifact", "artifact_id", id)["level"].Or(0));
}
Status Potential(const Row& idol, int job) {
  Status sum;
  for (auto& step : Content::Table("MstUnitPotential"))
    if (step["job"] == job && step["potential_level"].Or(0) <= idol.Get("potential_level").Or(0))
      EachPair(step["effect"].ToText(), [&](std::string_view name, int64_t value) {
        sum += StatusIn(Row{{std::string(name), value}});
      });
  return sum;
}
Status Trust(const Call& call, const Value& characterId) {
  auto* buff = Content::Find("MstEpisodeTrustBuff", "trust_status_id",
                             OwnRow(call, "UserCharacter", "character_id", characterId)["trust_level"]);
  return buff ? StatusIn(*buff) : Status::Empty;
}
Status Lessons(const Call& call, int job) {
  const Value levels = call.player.Get("UserJobBuff");
  Status sum;
  if (auto* overall = Content::Find("MstJobBuffAll", "level", levels["job_all_level"]))
    sum = StatusIn(*overall);
  for (auto& lesson : Content::Table("MstJobBuff"))
    if (lesson["job"] == job && lesson["level"] == levels[Format("job_{0}_level", job)])
      sum += StatusIn(lesson) + Status{.hp_rate = lesson["hp_percentage"].Or(0),
                                       .atk_rate = lesson["atk_percentage"].Or(0),
                                       .def_rate = lesson["def_percentage"].Or(0)};
  return sum;
}
}  // namespace

double RankGrowth(int unitId, int rank) { return 1 + 0.1 * std::max(0, rank - FirstRankOf(unitId)); }

Status GainsOf(const Call& call, const Row& idol, int level, int rank) {
  const int unitId = idol.Get("unit_id").Or(0);
  const Row figures = BattleFigures(unitId);
  auto grown = [&](double growth) {
    auto of = [&](const char* figure) { return std::llround(figures.Get(figure).Or(0.0) * growth); };
    return Status{.hp = of("hp"), .atk = of("atk"), .def = of("def")};
  };
  const int job = figures.Get("job").Or(0);
  const Status base = grown(GrowthAt(level) * RankGrowth(unitId, rank));
  const Status adorned = base + Accessories(call, idol);
  return adorned - grown(GrowthAt(level)) + WithRatesOf(adorned, Costume(idol, rank) + Charm(call, idol)) +
         WithRatesOf(base,
                     Potential(idol, job) + Trust(call, figures.Get("character_id")) + Lessons(call, job));
}

// One that serves a single camp serves it twice as well.
int CatalystRate(const Call::List& held, int campId) {
  constexpr int RATE_FOR_A_RANK = 200, FOR_A_CAMP = 2;
  int rate = 0;
  for (auto& one : held)
    if (auto* catalyst = Content::Find("MstCatalyst", "catalyst_id", one["catalyst_id"])) {
      const int weight = catalyst->Get("apply_type") != FOR_A_CAMP ? 1
                         : catalyst->Get("apply_id") == campId     ? 2
                                                                   : 0;
      rate += RATE_FOR_A_RANK * weight * catalyst->Get("catalyst_rank").Or(0) * one["amount"].Or(1);
    }
  return rate;
}
}  // namespace Sample
