// The vocabulary of the territory tour that its records speak.
#pragma once
#include "Engine/Core/Enum.h"

namespace ConstLegion {
ENUM(ScheduleState, NONE, ENTRY, MATCHING, OPEN, REENTRY_CLOSE, CLOSE)
ENUM(EntryType, NONE, CASUAL, SERIOUS)
ENUM(BattleType, NORMAL, GUARD, GATE_BOSS, FINAL_BOSS)
ENUM(EnemyState, NONE, BATTLE, DEFEAT)
ENUM(CellDifficulty, EASY, NORMAL, HARD)
ENUM(UserCellState, NONE, BATTLE, OCCUPIED, BOSS_DEFEAT, DISCARD = 5)
ENUM(LEGION_GROUND_CELL_STATE, NONE, OCCUPANCY, OTHER_OCCUPANCY_ADJACENCY, OTHER_OCCUPANCY_NONADJACENCY,
     BOSSDEFEAT, SELECT, UNSELECT, CLOSE, DISCARD)
ENUM(MiniMapCell, MINE = 1, OTHER_OCCUPY, ADJACENCY, CAMP, GATE_BOSS, FINAL_BOSS)
ENUM(ObjectType, FLAT = 1, GATE_BOSS1, GATE_BOSS2, GATE_BOSS3, FINAL_BOSS)
ENUM(BadgeType, OFF, ON, ON_CONDITION)
ENUM(PositionType, MEMBER = 1, SUB_LEADER, LEADER)
ENUM(ShopTradePageIndex, EXCHANGE = 1, TRADE)

constexpr bool IsBossType(BattleType type) {
  return type == BattleType::GATE_BOSS || type == BattleType::FINAL_BOSS;
}
}  // namespace ConstLegion
