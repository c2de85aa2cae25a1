#include "Screens/Pvp/High/PvpHighHistoryInfo.h"

#include "Screens/Pvp/High/PvpHighBattleController.h"
#include "Screens/Pvp/High/PvpHighLeaguePlace.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/Pvp/Shared/PvpRequest.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

COMPONENT(PvpHighHistoryInfo)
FIELDS_IN(PvpHighHistoryInfo, PvpPlayerRow, _place, _imgResult, _btnDetail)

void PvpHighHistoryInfo::Init(const UserPvpHighHistory& history) {
  const bool isWin = history.is_win == 1;
  ShowPlayer({history.rival_user_id, history.favorite_unit_id, history.favorite_frame_id, history.name,
              history.power});
  _place->Show(history.league_rank, history.rank, "<size=24>位");
  ImageAttach::Load(_imgResult, ImageAttach::Hide::COLOR, isWin ? WIN_PATH : LOSE_PATH);
  _btnDetail->OnlyOnClick(this, [this, id = history.id, isWin] { return ShowStats(id, isWin); });
}
Task<> PvpHighHistoryInfo::ShowStats(int64_t historyId, bool isWin) {
  const APIResult reply =
      co_await PvpRequest::Send("PvpHigh", "getBattleStats", {{"history_id", historyId}}, token());
  PvpMatch::ShowStats(PvpMatch::ReadStats(reply["BattleStatsJson"]), isWin,
                      PvpHighBattleController::ReplayProcs());
}
