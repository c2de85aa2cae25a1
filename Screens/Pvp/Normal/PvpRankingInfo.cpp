/*
 * Fills a ranking row with the player, the rank plate and the points. The player's extra frame and
 * skin are passed too, which the history rows leave out.
 */
#include "Screens/Pvp/Normal/PvpRankingInfo.h"

#include "Screens/Pvp/Normal/PvpSceneManager.h"
#include "Scripts/Common/Icon/PvpRankPlate.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(PvpRankingInfo)
FIELDS_IN(PvpRankingInfo, PvpPlayerRow, _rankPlate, _txtPoint, _btnPoint)

void PvpRankingInfo::Init(const UserPvpRanking& entry) {
  ShowPlayer({entry.user_id, entry.favorite_unit_id, entry.favorite_frame_id, entry.name, entry.power,
              entry.extra_frame_id, entry.favorite_skin_id});
  _rankPlate->Show(entry.rank);
  // The points are shown as rounded text, so close scores can look alike.
  _txtPoint->SetText(VantorTextFormat::ToRoundedItemAmountText(entry.point));
  // Captures nothing, because the point info does not depend on the row.
  _btnPoint->OnlyOnClick(this, [] { PvpSceneManager::OpenPointInfo(); });
}
