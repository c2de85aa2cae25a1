/*
 * Fills a rival's card with the player, the league place and the hourly coin, and runs the
 * caller's action on a tap of the battle button, which is disabled when canBattle is false.
 */
#include "Screens/Pvp/High/PvpHighRivalInfo.h"

#include "Screens/Pvp/High/PvpHighLeaguePlace.h"

using namespace Engine;

FIELDS_IN(PvpHighRivalInfo, PvpPlayerRow, _place, _txtRewardCoins, _btnBattle)

void PvpHighRivalInfo::Init(const Rival& rival, bool canBattle, Action<> moveBattleEvent) {
  ShowPlayer({rival.user_id, rival.favorite_unit_id, rival.favorite_frame_id, rival.name, rival.power});
  _place->Show(rival.league_rank, rival.rank, "<size=32>位");
  _txtRewardCoins->text = Format("<color=#ff438c>{0}<color=#564759>/h", rival.coin_add);
  _btnBattle->interactable = canBattle;
  _btnBattle->OnlyOnClick(this, moveBattleEvent);
}
