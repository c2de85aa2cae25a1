/*
 * Fills one row of the match history and lets its button load the statistics of that match.
 */
#include "Screens/PvpGlory/Ladder/PvpGloryHistoryInfo.h"

#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Screens/PvpGlory/Ladder/PvpGloryResultContentBase.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"

using namespace Engine;

COMPONENT(PvpGloryHistoryInfo)
FIELDS_IN(PvpGloryHistoryInfo, PvpPlayerRow, _textRank, _textServer, _imgResult, _btnStats)

void PvpGloryHistoryInfo::Init(const UserPvpGloryHistory& history) {
  const bool isWin = history.is_win == 1;
  // Computer players have ids below 1, which are raised to 0: -42 is passed on as 0.
  ShowPlayer({std::max<int64_t>(history.rival_user_id, 0), history.favorite_unit_id,
              history.favorite_frame_id, history.name, history.power});
  _textRank->text = Format("{0}位", history.rank);
  _textServer->text = UtilPvpGlory::ServerName(history.rival_server_id);
  PvpRows::ShowOutcome(_imgResult, isWin);
  // Copies the id and the result, since `history` is a reference that may be gone at the click.
  // The empty outcome makes the result panel read its ranks from the reply.
  _btnStats->OnlyOnClick(this, [this, id = history.id, isWin] {
    return PvpMatch::LoadStats("PvpGlory", id, isWin, PvpGloryResultContentBase::Procs({}), token());
  });
}
