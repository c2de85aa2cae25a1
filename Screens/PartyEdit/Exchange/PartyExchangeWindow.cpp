/*
 * Adds the opponent to the base window, which handles the player's plates and their exchange.
 */
#include "Screens/PartyEdit/Exchange/PartyExchangeWindow.h"

#include "Screens/PartyEdit/Exchange/PartyExchangeStock.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(PartyExchangeWindow)
FIELDS_IN(PartyExchangeWindow, PartyExchangeWindowS, _player, _enemy, _rootEnemyList, _vsIcons)

void PartyExchangeWindow::Init(const WindowParam& param, OnExchange onExchangeParty) {
  const bool isUnderWay = param.PartyEditMode == BattleConst::PartyEditMode::PREPARE_BATTLE;
  // The index counts from 0, so it equals the number of battles behind: 2 locks teams 1 and 2. In
  // other modes none is locked.
  PartyExchangeWindowS::Init(param.Player.UnitList, isUnderWay ? param.CurrentBattleIndex : 0,
                             onExchangeParty);
  _player.Show(param.Player);
  _enemy.Show(param.Enemy);
  // These plates are for show and are not kept, so their buttons are turned off.
  for (auto& plate : CreatePlates(param.Enemy.UnitList, _rootEnemyList)) plate->Btn()->SetEnabled(false);
  for (size_t i = 0; i < _vsIcons.size(); ++i) _vsIcons[i]->SetActive(i < param.Player.UnitList.size());
}
void PartyExchangeWindow::SideView::Show(const Side& side) {
  Name->text = side.Name;
  Icon->object()->SetActive(side.IsUser);
  if (side.IsUser) Icon->Init(side.FavoriteUnitId, side.FavoriteFrameId);
}
