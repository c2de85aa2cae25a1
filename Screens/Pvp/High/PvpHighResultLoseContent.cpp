/*
 * Adds the empty-reward text to the shared result panel and keeps it hidden when the battle is a
 * replay.
 */
#include "Screens/Pvp/High/PvpHighResultLoseContent.h"

#include "Screens/Battle/BattleSeries.h"

using namespace Engine;

COMPONENT(PvpHighResultLoseContent)

void PvpHighResultLoseContent::Setup(int sceneID, const APIResult& reply, bool isSkip, int canBattleCount) {
  PvpHighResultContentBase::Setup(sceneID, reply, isSkip, canBattleCount);
  _emptyRewardTextObj->SetActive(!BattleSeries::IsReplay());
}
