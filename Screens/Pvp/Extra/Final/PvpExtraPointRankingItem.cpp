#include "Screens/Pvp/Extra/Final/PvpExtraPointRankingItem.h"

#include "Screens/Pvp/Extra/Final/PvpExtraPlayerSlot.h"
#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Icon/PvpRankPlate.h"
#include "Scripts/Common/UI/PanelValueView.h"

using namespace Engine;

FIELDS_IN(PvpExtraPointRankingItem, Component, _rankPlate, _player, _point, _textSeason)

void PvpExtraPointRankingItem::Init(const APIResult& row, int rank) {
  _rankPlate->Show(rank, "位");
  _player->ShowPlayer(row);
  _player->Icon()->SetClickEvent(
      [userId = row["user_id"].Or(int64_t(0))] { PvpPlayerRow::OpenProfile(userId); });
  _point->SetText(row["point"].Or(0));
  _textSeason->text = Format("更新シーズン： シーズン{0}", row["last_season_id"].Or(0));
}
