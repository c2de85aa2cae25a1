#include "Sample/Server/IdolStrength.h"

#include "Sample/Server/Battle.h"
#include "Sample/Server/Rewards.h"
#include "Screens/Hotel/HotelConst.h"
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
// What the rates of a gain add to it. The client, which shows the same power, has one formula for gear and
// lessons and another for the rest; they differ in their last digit.
Status WithShares(const Status& base, Status gain) {
  gain.AddShares(base, gain.hp_rate, gain.atk_rate, gain.def_rate);
  return gain;
}
Status WithRates(const Status& base, Status gain) {
  gain.AddRatesOf(base, gain.hp_rate, gain.atk_rate, gain.def_rate);
  return gain;
}
// Between two rows of a table the stats rise in a straight line, in single precision as on the screens.
Status StatusAt(const char* table, const char* key, const Value& id, int level) {
  const Value* lower = nullptr;
  for (auto& row : Content::Table(table)) {
    if (row[key] != id) continue;
    const int to = row["level"].Or(0);
    if (lower && to > level) {
      const int from = (*lower)["level"].Or(0);
      const float ratio = float(level - from) / float(to - from);
      Row between = row.AsMap();
      for (auto& [stat, value] : between) {
        const float start = (*lower)[stat].Or(0.f);
        value = TowardZero(start + ratio * (value.Or(0.f) - start));
      }
      return StatusIn(between);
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

constexpr float OWN_LABEL = 0.3f;  // more counts an accessory of the idol's label
Status AccessoryAt(const Value& accessory, int level) {
  return StatusAt("MstEquipmentStatus", "equipment_id", accessory["equipment_id"], level);
}
Status Accessories(const Call& call, const Row& idol, const Value& campId) {
  Status sum;
  const Value all = call.player.Get("UserUnitEquipment");
  for (auto& piece : all.AsList()) {
    if (piece["equip_user_unit_id"] != idol.Get("user_unit_id")) continue;
    sum += AccessoryAt(piece, piece["level"].Or(0));
    if (piece["camp"] == campId) sum += AccessoryAt(piece, 0) * OWN_LABEL;  // of what it is when new
  }
  return sum;
}
bool WearsCostume(const Row& idol, int rank) {
  constexpr int FIRST_RANK = 9;
  return idol.Get("is_exclusive_equip").Or(0) == 1 && rank >= FIRST_RANK;
}
Status Costume(const Row& idol, int rank) {
  if (!WearsCostume(idol, rank)) return {};
  return StatusAt("MstExclusiveEquipmentStatus", "exclusive_equipment_id", idol.Get("unit_id"),
                  idol.Get("exclusive_equ_level").Or(0));
}
Status Charm(const Call& call, const Row& idol) {
  const Value id = OwnRow(call, "UserArtifactEquip", "user_unit_id", idol.Get("user_unit_id"))["artifact_id"];
  return StatusAt("MstArtifactStatus", "artifact_id", id,
                  OwnRow(call, "UserArtifact", "artifact_id", id)["level"].Or(0));
}
// "hp:300#critical_rate:100"
Status EffectOf(const Value& text, int64_t times = 1) {
  Status sum;
  EachPair(text.ToText(), [&](std::string_view name, int64_t value) {
    sum += StatusIn(Row{{std::string(name), value * times}});
  });
  return sum;
}
Status Potential(const Row& idol, int job) {
  Status sum;
  for (auto& step : Content::Table("MstUnitPotential"))
    if (step["job"] == job && step["potential_level"].Or(0) <= idol.Get("potential_level").Or(0))
      sum += EffectOf(step["effect"]);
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

// The interiors of the dorm, so many of each, serve a label.
Status Interiors(const Call& call, const Value& campId) {
  using HotelConst::InteriorBonusType;
  Status sum;
  if (call.player.Get("UserHotelRoom").AsList().empty()) return sum;
  const Value owned = call.player.Get("UserHotelInterior");
  for (auto& bonus : Content::Table("MstHotelInteriorBonus")) {
    if (bonus["bonus_type"] != int(InteriorBonusType::CAMP) || bonus["bonus_target_id"] != campId) continue;
    for (auto& interior : owned.AsList())
      if (interior["interior_id"] == bonus["interior_id"])
        sum +=
            EffectOf(bonus["effect"], std::min(interior["amount"].Or(0), bonus["max_duplicate_count"].Or(0)));
  }
  return sum;
}

// How far an idol has brought the place that she fills; one that is released for good counts in full.
int PosterStep(const Call& call, const Value& place) {
  const Value kept = OwnRow(call, "UserUnitDiary", "diary_unit_id", place["diary_unit_id"]);
  if (kept["unit_open"] == 1) return std::numeric_limits<int>::max();
  const Value entries = call.player.Get("UserUnitDiaryEntryUnitList");
  for (auto& entry : entries.AsList())
    if (!kept.IsNil() && entry["user_id"] == kept["target_id"] &&
        entry["user_unit_id"] == kept["user_unit_id"])
      return entry["rank"].Or(0);
  return 0;
}
// The place that lags behind decides what a poster gives to those whom it shows.
Status Poster(const Call& call, const Value& characterId) {
  auto shows = [&](const Value& place) {
    auto* unit = Content::Find("MstUnit", "unit_id", place["unit_id"]);
    return unit && unit->Get("character_id") == characterId;
  };
  auto& places = Content::Table("MstUnitDiaryUnit");
  auto own = std::ranges::find_if(places.rbegin(), places.rend(), shows);
  if (own == places.rend()) return {};
  int step = std::numeric_limits<int>::max();
  for (auto& place : places)
    if (place["diary_id"] == (*own)["diary_id"]) step = std::min(step, PosterStep(call, place));
  Status reached;
  for (auto& row : Content::Table("MstUnitDiaryStatus"))
    if (row["diary_id"] == (*own)["diary_id"] && row["step"].Or(0) <= step) reached = StatusIn(row);
  return reached;
}

// Each memory serves its idol, a complete series everybody.
Status Memories(const Call& call, const Value& characterId) {
  const Value owned = call.player.Get("UserMemory");
  auto gain = [](const Value& row) {
    return StatusIn(*Content::Find("MstMemoryStatus", "status_id", row["status_id"]));
  };
  Status sum;
  for (auto& series : Content::Table("MstMemorySeries")) {
    bool isComplete = true;
    for (auto& memory : Content::Table("MstMemory")) {
      if (memory["series_id"] != series["series_id"]) continue;
      const bool isOwned = std::ranges::count(owned.AsList(), memory["memory_id"],
                                              [](auto& row) { return row["memory_id"]; }) > 0;
      if (isOwned && memory["character_id"] == characterId) sum += gain(memory);
      isComplete &= isOwned;
    }
    if (isComplete) sum += gain(series);
  }
  return sum;
}
// The paid steps of the common level serve every idol of the player, in a slot or not.
float PartOfNextLevel(const Call& call) {
  constexpr float STEPS = 11;
  return float(std::max(call.player.Get("LevelSyncStatus")["step"].Or(0) - 1, 0)) / STEPS;
}
}  // namespace

double RankGrowth(int rank) { return 0.6 + 0.1 * rank; }

Status GainsOf(const Call& call, const Row& idol, int level, int rank) {
  const int unitId = idol.Get("unit_id").Or(0);
  const Row figures = BattleFigures(unitId);
  auto grown = [&](double growth) {
    auto of = [&](const char* figure) { return std::llround(figures.Get(figure).Or(0.0) * growth); };
    return Status{.hp = of("hp"), .atk = of("atk"), .def = of("def")};
  };
  const int job = figures.Get("job").Or(0);
  const Value character = figures.Get("character_id"), camp = figures.Get("camp_id");
  const bool isHelper = idol.Contains("is_helper"), isOnTrial = !idol.Contains("user_unit_id");
  const float part = isHelper || isOnTrial ? 0 : PartOfNextLevel(call);
  // Rounded as the client does it, which shows the same power.
  auto ranked = [&](int at) {
    return Status::Lerp(grown(GrowthAt(1) * RankGrowth(rank)), grown(GrowthAt(TOP_LEVEL) * RankGrowth(rank)),
                        float(at - 1) / float(TOP_LEVEL - 1));
  };
  const Status base = Status::Lerp(ranked(level), ranked(level + 1), part);
  Status gains = base - grown(GrowthAt(level));
  if (isHelper) return gains;
  const Status lessons = Lessons(call, job);
  gains += WithRates(base, Interiors(call, camp));
  if (isOnTrial) return gains + WithRates(base, lessons);  // no poster shows the card that is lent
  const Status accessories = Accessories(call, idol, camp), geared = base + accessories;
  gains += accessories + WithShares(geared, Costume(idol, rank)) + WithShares(geared, Charm(call, idol)) +
           WithShares(base, lessons) + WithShares(base, Poster(call, character));
  for (auto& gain : {Potential(idol, job), Trust(call, character), Memories(call, character),
                     StatusIn(Row(call.player.Get("UserPvpGloryBuff").AsMap()))})
    gains += WithRates(base, gain);
  return gains;
}

Row SkillsOf(const Call& call, const Row& idol, int rank) {
  if (idol.Contains("is_helper")) return {};
  const Value job = BattleFigures(idol.Get("unit_id").Or(0)).Get("job");
  const int lessons = call.player.Get("UserJobBuff")[Format("job_{0}_level", job.Or(0))].Or(0);
  Row skills;
  for (auto& skill : Content::Table("MstJobBuffSkill"))
    if (skill["job"] == job && skill["open_level"].Or(0) <= lessons)
      skills[Format("job_buff_skill_level_{0}", skill["position_id"].Or(1))] = skill["skill_level"];
  auto* costume = Content::Find("MstExclusiveEquipment", "unit_id", idol.Get("unit_id"));
  if (costume && WearsCostume(idol, rank)) {
    skills["skill_equip"] =
        Row{{"skill_id", costume->Get("skill_id")}, {"skill_mode", int(UnitConst::SkillMode::PASSIVE)}};
    for (auto& stage : Content::Table("MasterExclusiveEquipmentSkillUnlockModel"))
      if (stage["exclusive_equipment_level"].Or(0) <= idol.Get("exclusive_equ_level").Or(0))
        skills["ex_equip_skill_level"] = stage["skill_level"];
  }

  const Value id = OwnRow(call, "UserArtifactEquip", "user_unit_id", idol.Get("user_unit_id"))["artifact_id"];
  auto* charm = Content::Find("MstArtifact", "artifact_id", id);
  if (!charm) return skills;
  constexpr int FIRST_SKILL = 9000, FIRST_EFFECT = 100;  // see Content/StateEffect/charms.txt
  skills["artifact_id"] = charm->Get("skill_id").Or(FIRST_SKILL) - FIRST_SKILL + FIRST_EFFECT;
  const int level = OwnRow(call, "UserArtifact", "artifact_id", id)["level"].Or(0);
  for (auto& stage : Content::Table("ArtifactSkillUnlock"))
    if (stage["level"].Or(0) <= level && stage["for_job"] == int(charm->Get("category").Or(0) > 0))
      skills["artifact_skill_level"] = stage["skill_level"];
  return skills;
}

double AccessoryPower(const Value& accessory, const Value& campId) {
  const auto power = double(AccessoryAt(accessory, accessory["level"].Or(0)).TotalPower());
  return accessory["camp"] == campId ? power + power * OWN_LABEL : power;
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
