/*
 * Finds the battle that fits the cell and shows its first gifts, five at most. The stage comes
 * from the cell's link, the rank from its enemy event.
 */
#include "Screens/Labyrinth/Window/LabyrinthEnemyInfoWindow.h"

#include <ranges>

#include "Screens/Labyrinth/LabyrinthAPI.h"

using namespace Engine;

COMPONENT(LabyrinthEnemyInfoWindow)

void LabyrinthEnemyInfoWindow::SetRewardView() {
  auto api = LabyrinthAPI::Inst();
  auto* link = api->GetLink(_stage.event_cell_id);
  const int enemyRank = api->GetEnemyEvent(_stage)->enemy_rank;
  // All four values must match. A null link fails each row before it is read, so the search finds
  // nothing and no reward is added.
  auto battle = std::ranges::find_if(api->MASTER_LABYRINTH_BATTLE_LIST, [&](auto& row) {
    return link && row.difficulty == _stage.difficulty && row.floor_id == _stage.floor_id &&
           row.stage_id == link->stage_id && row.enemy_rank == enemyRank;
  });
  if (battle == api->MASTER_LABYRINTH_BATTLE_LIST.end()) return;
  for (auto& gift : battle->GiftDataList | std::views::take(REWARD_ICON_COUNT_MAX)) AddReward(gift);
}
