/*
 * Adds the ticket with the challenge count to the base panel.
 */
#include "Screens/PvpGlory/Ladder/PvpGloryResultWinContent.h"

#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;

COMPONENT(PvpGloryResultWinContent)

void PvpGloryResultWinContent::Setup(const Outcome& outcome, bool isWin) {
  PvpGloryResultContentBase::Setup(outcome, isWin);
  // A replay carries no real count, only the default 0, so its reward part is not touched.
  if (!outcome.isReplay)
    PvpRows::ShowTicket(_rootReward, AppConstData::Item::ItemId::ARENA_TICKET_GLORY, outcome.canBattleCount);
}
