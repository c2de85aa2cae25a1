#include "Screens/Pvp/Extra/Window/PvpExtraQualifyRankingParts.h"

#include "Scripts/Common/Icon/PvpRankPlate.h"
#include "Scripts/Common/UI/PanelValueView.h"

using namespace Engine;

COMPONENT(PvpExtraQualifyRankingParts)
FIELDS_IN(PvpExtraQualifyRankingParts, PvpPlayerRow, _rankPlate, _point)

void PvpExtraQualifyRankingParts::Init(const PvpExtraQualifyRanking& ranking) {
  ShowPlayer({ranking.user_id, ranking.favorite_unit_id, ranking.favorite_frame_id, ranking.name,
              ranking.total_power});
  _rankPlate->Show(ranking.rank, "位");
  _point->SetText(ranking.point);
}
