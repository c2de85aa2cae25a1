#include "Screens/Pvp/High/PvpHighHistoryInfo.h"

#include "Screens/Pvp/High/PvpHighBattleController.h"
#include "Screens/Pvp/High/PvpHighLeaguePlace.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/Pvp/Shared/PvpRows.h"

using namespace Engine;

COMPONENT(PvpHighHistoryInfo)
FIELDS_IN(PvpHighHistoryInfo, PvpPlayerRow, _place, _imgResult, _btnDetail)

void PvpHighHistoryInfo::Init(const UserPvpHighHistory& history) {
  const bool isWin = history.is_win == 1;
  ShowPlayer({history.rival_user_id, history.favorite_unit_id, history.favorite_frame_id, history.name,
              history.power});
  _place->Show(history.league_rank, history.rank, "<size=24>位");
  PvpRows::ShowOutcome(_imgResult, isWin);
  _btnDetail->OnlyOnClick(this, [this, id = history.id, isWin] {
    return PvpMatch::LoadStats("PvpHigh", id, isWin, PvpHighBattleController::ReplayProcs(), token());
  });
}
