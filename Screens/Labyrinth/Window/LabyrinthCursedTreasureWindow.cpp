/*
 * Offers the first rows of the treasure lots as rewards, the same for each cell, as nothing is
 * filtered by stage.
 */
#include "Screens/Labyrinth/Window/LabyrinthCursedTreasureWindow.h"

#include <ranges>

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;

COMPONENT(LabyrinthCursedTreasureWindow)

void LabyrinthCursedTreasureWindow::SetRewardView() {
  // Fewer than three rows give fewer icons.
  for (auto& lot :
       LabyrinthAPI::Inst()->MST_LABYRINTH_TREASURE_REWARD_LOT | std::views::take(REWARD_ICON_COUNT_MAX))
    AddReward({GiftData::GiftType(lot.gift_type), lot.gift_id, lot.amount, lot.detail_id_1, lot.detail_id_2});
}
