#include "Screens/Labyrinth/AutoProgress/LabyrinthAutoProgressStrategy.h"

#include "Screens/Labyrinth/LabyrinthRecords.h"

using namespace Engine;
using namespace LabyrinthConst;

using enum EventType;

static std::vector<EventType> PreferredBy(AutoProgressMode mode) {
  switch (mode) {
    case AutoProgressMode::AUTO_PRIORITY_LIVE_CELL:
      return {ENEMY_NORMAL, ENEMY_ELITE, UNIT_BATTLE_ACQUISITION, TREASURE_BATTLE_ACQUISITION};
    case AutoProgressMode::AUTO_PRIORITY_SHOP_CELL:
      return {SHOP};
    case AutoProgressMode::AUTO_PRIORITY_SKIN_CELL:
      return {UNIT_BATTLE_ACQUISITION, UNIT_FREE_ACQUISITION};
    default:
      return {};
  }
}

std::optional<int> LabyrinthAutoProgressStrategy::SelectCell(const LabyrinthRecords& run,
                                                             const std::vector<int>& nextCellIds,
                                                             Orders orders) {
  auto current = run.GetCell();
  if (!current) return {};
  if (current->open < CellStatus::CATALYST_ACQUIRED)
    return orders.IsStart ? std::optional(current->event_cell_id) : std::nullopt;

  auto firstOf = [&](const std::vector<EventType>& types) -> std::optional<int> {
    for (int id : nextCellIds)
      if (auto cell = run.GetCell(id); cell && std::ranges::count(types, EventType(cell->event_type)))
        if (cell->open == CellStatus::UNEXECUTED || IsWarp(EventType(cell->event_type))) return id;
    return {};
  };
  if (current->event_type == int(ENEMY_BOSS)) {
    if (current->open == CellStatus::CATALYST_ACQUIRED) return current->event_cell_id;
    if (current->floor_id >= MAX_FLOOR_ID) return {};
    return firstOf({current->floor_id == 1 ? WARP_NORMAL : WARP_SELECT});
  }
  if (run.MinHpRatioByPartyUnit < orders.HealBelow)
    if (auto rest = firstOf({HEAL, REVIVAL_LABYRINTH})) return rest;
  if (auto preferred = firstOf(PreferredBy(orders.Mode))) return preferred;
  if (nextCellIds.empty()) return {};
  const int any = nextCellIds[size_t(Random::Shared().Range(0, int(nextCellIds.size())))];
  return run.StatusOf(any) == CellStatus::UNEXECUTED ? std::optional(any) : std::nullopt;
}
