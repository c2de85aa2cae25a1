#include "Screens/Pvp/Extra/Final/PvpExtraPlayerSlot.h"

#include "Engine/Data/Written.h"
#include "Screens/Pvp/Extra/Window/PvpExtraPlayerInfoWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

FIELDS_IN(PvpExtraPlayerSlot, Component, _favoriteIcon, _textPlayerName, _textGuildName, _textRank, _image1st,
          _emptyPlace, _ownFrame)

void PvpExtraPlayerSlot::LoadUserData(const Value& player, int rank) {
  const int64_t userId = player["user_id"].Or(int64_t(0));
  _emptyPlace->SetActive(userId == 0);
  _ownFrame->SetActive(userId == UserData::Inst().USER_STATUS->user_id);
  ShowPlayer(player);
  _favoriteIcon->object()->SetActive(userId != 0);
  _favoriteIcon->SetClickEvent([userId] { PvpExtraPlayerInfoWindow::Create(userId); });
  if (_image1st) _image1st->SetActive(!userId && rank == 1);
  if (_textRank) _textRank->text = userId || rank == 1 ? "" : Format("{0}位", rank);
}
void PvpExtraPlayerSlot::ShowPlayer(const Value& player) {
  const int extraFrame = player["extra_frame_id"].Or(player["exrtra_frame_id"].Or(0));
  if (const int unitId = player["favorite_unit_id"].Or(0))
    _favoriteIcon->Init(unitId, player["favorite_frame_id"].Or(1), extraFrame,
                        player["favorite_skin_id"].Or(0));
  _textPlayerName->text = Written(player["name"].ToText());
  _textGuildName->text = Written(player["guild_name"].ToText());
}
