#include "Screens/Legion/LegionBattle/LegionEnemies.h"

#include "Engine/Data/Find.h"
#include "Screens/Legion/LegionAPI.h"

using namespace Engine;

namespace LegionEnemies {
const LegionEnemyStatus* Find(int enemyIndex) {
  auto& enemies = LegionAPI::Inst()->CurrentLegionEnemyStatusList;
  return FindBy(enemies, &LegionEnemyStatus::enemy_index, enemyIndex);
}
Units UnitsOf(int enemyIndex) {
  Units units = LegionAPI::Inst()->CurrentLegionEnemyUnitStatusList;
  std::erase_if(units, [enemyIndex](auto& unit) { return unit.enemy_index != enemyIndex; });
  return units;
}
int64_t TotalPowerOf(const Units& units) {
  int64_t power = 0;
  for (auto& unit : units) power += unit.total_power;
  return power;
}
int NextIndexAt(const LegionCell& venue) {
  return venue.legionMapStatus ? venue.legionMapStatus->battle_progress : 1;
}

std::optional<DateTime> HealTimeAt(const LegionCell& venue) {
  auto* object = LegionAPI::Inst()->FindObject(venue);
  if (!object || !object->IsRevivable() || !venue.legionMapStatus) return {};
  return venue.legionMapStatus->last_battle_time + TimeSpan::FromSeconds(object->enemy_heal_time);
}
}  // namespace LegionEnemies
