#include "Screens/Pvp/Shared/PvpPlayerRow.h"

#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UI/PanelValueView.h"

using namespace Engine;

FIELDS_IN(PvpPlayerRow, Component, _favoriteIcon, _txtName, _txtPower)

void PvpPlayerRow::OpenProfile(int64_t userId) { ShowWindow<PlayerInfoWindow>(userId); }
void PvpPlayerRow::ShowPlayer(const Player& player) {
  _favoriteIcon->Init(player.unitId, player.frameId, player.extraFrameId, player.skinId);
  _favoriteIcon->SetClickEvent([userId = player.userId] {
    if (userId) OpenProfile(userId);
  });
  _txtName->text = player.name;
  _txtPower->SetStatus(player.power);
}
