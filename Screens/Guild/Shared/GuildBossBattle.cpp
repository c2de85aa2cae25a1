/*
 * Starts a battle against a group's boss, either directly or by way of the party screen, and shows
 * the statistics of a finished one.
 */
#include "Screens/Guild/Shared/GuildBossBattle.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/Battle/Window/BattleStatsWindow.h"
#include "Screens/PartyEdit/PartyEditOrder.h"

using namespace Engine;

Task<> GuildBossBattle::Open(bool usePartyEdit) const {
  constexpr int HIDDEN_POWER = -1;
  auto battle = BattleSeries::Describe(stageMode, 0, stageId, 0);
  battle.onWin = battle.onLose = resultProc;
  // The party and the enemies are passed on only to the party screen; the direct start works from
  // the description of the battle alone.
  if (!usePartyEdit) return BattleSeries::StartWithoutPartyEdit(std::move(battle));
  return OpenPartyEdit(
      {.battle = std::move(battle), .parties = {party}, .enemies = {enemies}, .enemyPower = HIDDEN_POWER});
}
void GuildBossBattle::ShowStats(const std::string& statsJson, const ResultProc& resultProc) {
  BattleStatsWindow::Create({BattleStatsParam::GetBattleStatsParamFromJson(statsJson)}, true,
                            {resultProc, resultProc});
}
