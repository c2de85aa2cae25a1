/*
 * Builds a card for each rival in a reply and replaces all cards when the update button loads a
 * new list. A tap on a card first fetches that rival's defence parties and then hands the
 * completed rival to the owner's action.
 */
#include "Screens/Pvp/High/PvpHighRivalList.h"

#include "Screens/Pvp/High/PvpHighBattleController.h"
#include "Screens/Pvp/High/PvpHighRivalInfo.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

FIELDS_IN(PvpHighRivalList, Component, _rivalLayoutGroup, _btnUpdate, _templateRival)

void PvpHighRivalList::Init(const APIResult& entries, bool canBattle, Action<Rival> onSelectRival) {
  // Both values are stored before the first rows are built, because later reloads use them again.
  _canBattle = canBattle;
  _onSelectRival = std::move(onSelectRival);
  _btnUpdate->OnlyOnClick(this, [this] { return LoadRivalList(1); });
  ShowRivals(entries);
}
Task<> PvpHighRivalList::LoadRivalList(int refresh) {
  const APIResult reply =
      co_await Server::Change("PvpHigh", "getHighRivalList", {{"refresh", refresh}}).With(token());
  ShowRivals(reply["RivalList"]);
}
void PvpHighRivalList::ShowRivals(const APIResult& entries) {
  // Without this the new cards would be added to the old ones.
  _rivalLayoutGroup->DestroyChildren();
  // Each card's action keeps its own copy of the rival, as the tap comes long after the loop has
  // ended.
  for (auto& rival : entries.Rows<Rival>())
    PvpRows::Add(_templateRival, _rivalLayoutGroup, "Rival")->Init(rival, _canBattle, {this, [this, rival] {
                                                                                         return OnMoveBattle(
                                                                                             rival);
                                                                                       }});
}
// The rival is taken by value, so the coroutine still owns it after the wait and can add the
// parties to it.
Task<> PvpHighRivalList::OnMoveBattle(Rival rival) {
  const APIResult reply =
      co_await Server::Change("PvpHigh", "getRivalDefenceParty", {{"enemy_user_id", rival.user_id}})
          .With(token());
  rival.SetParties(reply["EnemyInfoList"], PvpHighBattleController::MAX_BATTLE_COUNT);
  _onSelectRival(rival);
}
