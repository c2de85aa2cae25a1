/*
 * Fills the shared result panel and then, except in a replay, shows the high league's ticket in
 * the reward area, passing canBattleCount on to that row.
 */
#include "Screens/Pvp/High/PvpHighResultWinContent.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;

COMPONENT(PvpHighResultWinContent)

void PvpHighResultWinContent::Setup(int sceneID, const APIResult& reply, bool isSkip, int canBattleCount) {
  PvpHighResultContentBase::Setup(sceneID, reply, isSkip, canBattleCount);
  if (!BattleSeries::IsReplay())
    PvpRows::ShowTicket(_rootReward, AppConstData::Item::ItemId::ARENA_TICKET_HIGH, canBattleCount);
}
