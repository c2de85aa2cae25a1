#include "Screens/Pvp/High/PvpHighRankingInfo.h"

#include "Scripts/Common/Icon/PvpRankPlate.h"

using namespace Engine;

COMPONENT(PvpHighRankingInfo)
FIELDS_IN(PvpHighRankingInfo, PvpPlayerRow, _rankPlate, _txtCoin)

void PvpHighRankingInfo::Init(const Rival& entry) {
  ShowPlayer({entry.user_id, entry.favorite_unit_id, entry.favorite_frame_id, entry.name, entry.power});
  _rankPlate->Show(entry.rank);
  _txtCoin->text = Format("+{0}<size=24>/h", entry.coin_add);
}
