// Look-ups in the enemies of the venue that the store has last been told of.
#pragma once
#include "Scripts/Common/UserData/LegionEnemy.h"

class LegionCell;

namespace LegionEnemies {
using Units = std::vector<LegionEnemyUnitStatus>;

const LegionEnemyStatus* Find(int enemyIndex);
Units UnitsOf(int enemyIndex);
int64_t TotalPowerOf(const Units& units);
int NextIndexAt(const LegionCell& venue);

// When they have healed from the player's last battle there; none if they never do, or none has been fought.
std::optional<Engine::DateTime> HealTimeAt(const LegionCell& venue);
}  // namespace LegionEnemies
