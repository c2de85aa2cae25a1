#include "Sample/Server/TourEnemies.h"

#include <ranges>

#include "Sample/Server/Battle.h"
#include "Sample/Server/TourMap.h"

using namespace Engine;
using namespace ConstLegion;

namespace Sample::Tour {
namespace {
constexpr int BOSS_SLOT = 3, RIVAL_ATTEMPTS = 4;
constexpr int64_t BOSS_HP = 999'999'999;  // it is the score that fells her

REGISTER Part(VENUE, [](Call& call) { Enemies(call).Send(); });
}  // namespace

Enemies::Enemies(Call& call, int x, int y) : x(x), y(y), _call(call) { Heal(); }
const Row& Enemies::Object() const { return *ObjectAt(x, y); }
Row& Enemies::Kept() const {
  return _call.Player("tour_enemies").EditMap()[LegionCell::GetHashKey(x, y)].EditMap();
}
Row& Enemies::Kept(int index) const { return Kept()[std::to_string(index)].EditMap(); }
Value::List& Enemies::List(const char* name) const { return Kept()[name].EditList(); }

// An unfinished venue is as new again after its time, and a beaten final boss gives an encore.
void Enemies::Heal() const {
  const Row venue = VenueAt(_call, x, y);
  const int seconds = Object().Get("enemy_heal_time").Or(0);
  const auto state = UserCellState(venue.Get("state").Or(0));
  if (seconds < 1 || (state != UserCellState::BATTLE && state != UserCellState::BOSS_DEFEAT)) return;
  if (state == UserCellState::BOSS_DEFEAT) CountRound();  // older worlds waited for the encore with it
  if (_call.now < venue.Get("last_battle_time").Or(_call.now) + TimeSpan::FromSeconds(seconds)) return;
  Kept() = {};
  for (auto* field : {"state", "user_id"}) EditVenue(_call, x, y)[field] = 0;
  EditVenue(_call, x, y)["battle_progress"] = 1;
}
void Enemies::CountRound() const {
  if (!std::exchange(Kept(Count())["is_counted"], true).Or(false))
    Community(_call).Set("cycle", Community(_call).Get("cycle").Or(0) + 1);
}

BattleType Enemies::TypeOf(int index) const {
  if (!BossAt(x, y)) return BattleType::NORMAL;
  if (index < Count()) return BattleType::GUARD;
  return Object().Get("object_type") == int(ObjectType::FINAL_BOSS) ? BattleType::FINAL_BOSS
                                                                    : BattleType::GATE_BOSS;
}
int Enemies::Defeated(std::optional<BattleType> ofType) const {
  int defeated = 0;
  for (int index = 1; index <= Count(); ++index)
    defeated += IsDefeated(index) && (!ofType || TypeOf(index) == ofType);
  return defeated;
}
Team Enemies::TeamOf(int index) const {
  const int level = Object().Get("level").Or(1);
  if (!IsBossType(TypeOf(index))) return SomeTeam(std::abs(x * 7 + y * 13) + index, level);
  Team team{};
  team[BOSS_SLOT - 1] = {.unitId = BossAt(x, y)->At("boss_id").Or(0), .level = level};
  return team;
}
Value::List Enemies::UnitsOf(int index) const {
  auto units = TeamOf(index).Describe(UnitConst::TeamType::ENEMY);
  for (auto& each : units) {
    Row& unit = each.EditMap();
    const int slot = unit["slot_id"].Or(0);
    const bool isBoss = IsBossType(TypeOf(index));
    const int64_t maxHp = isBoss ? BOSS_HP : unit["hp"].Or(int64_t(0));
    const int left = IsDefeated(index) ? 0 : Kept(index).Get(Format("hp_{0}", slot)).Or(FULL_HP);
    unit["rank"] = Object().Get("rank");
    unit["max_hp"] = maxHp;
    unit["hp"] = (maxHp * left + FULL_HP - 1) / FULL_HP;
    unit["sp"] = Kept(index).Get(Format("sp_{0}", slot)).Or(0);
    if (isBoss)
      for (auto* score : {"max_score", "limit_score"}) unit[score] = FullScore() - Damage();
  }
  return units;
}

int64_t Enemies::FullScore() const {
  return BossAt(x, y) ? BossAt(x, y)->At("full_score").Or(int64_t(0)) : 0;
}
int64_t Enemies::Damage() const {
  int64_t damage = 0;
  for (auto& entry : Log()) damage += entry["damage"].Or(int64_t(0));
  return damage;
}
// Some rivals have tried before the player, and each day brings another; the last of the gauge is left to the
// player. Their entries have their own ids.
Value::List Enemies::Log() const {
  Value::List log(List("log").rbegin(), List("log").rend());
  int64_t left = FullScore() - !IsDefeated(Count());
  for (auto& entry : log) left -= entry["damage"].Or(int64_t(0));
  const int days = (_call.now - Season(_call)["map_open"].Or(_call.now)).Days();
  for (auto& rival : Rival::All() | std::views::take(RIVAL_ATTEMPTS + std::max(days, 0))) {
    const int64_t damage = FullScore() / (14 + 3 * (&rival - Rival::All().data())) + rival.userId % 97;
    if (damage > left) break;
    left -= damage;
    log.push_back(Row{{"id", rival.userId}, {"user_id", rival.userId}, {"damage", damage}});
  }
  return log;
}

void Enemies::Send() const {
  Value::List statuses, units;
  for (int index = 1; index <= Count(); ++index) {
    statuses.push_back(Row{{"x", x},
                           {"y", y},
                           {"enemy_index", index},
                           {"battle_type", int(TypeOf(index))},
                           {"state", int(IsDefeated(index) ? EnemyState::DEFEAT : EnemyState::NONE)}});
    for (auto& unit : UnitsOf(index)) {
      Row status{{"enemy_index", index}, {"position", unit["slot_id"]}};
      for (auto* field : {"unit_id", "rank", "level", "hp", "sp", "max_hp", "total_power"})
        status[field] = unit[field];
      for (int n = 1; n <= 4; ++n)
        status[Format("skill_id_{0}", n)] = unit[Format("skill_{0}", n)]["skill_id"].Or(0);
      if (IsBossType(TypeOf(index))) status["full_score"] = FullScore(), status["damage"] = Damage();
      units.push_back(std::move(status));
    }
  }
  _call.reply["CurrentLegionEnemyStatusList"] = std::move(statuses);
  _call.reply["CurrentLegionEnemyUnitStatusList"] = std::move(units);
  if (auto* boss = BossAt(x, y))
    _call.reply["CurrentLegionBoss"] = *Content::Find("MstLegionBoss", "boss_id", boss->At("boss_id"));
}
}  // namespace Sample::Tour
