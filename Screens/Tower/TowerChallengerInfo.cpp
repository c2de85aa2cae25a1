#include "Screens/Tower/TowerChallengerInfo.h"

#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UserData/UserTower.h"

using namespace Engine;

FIELDS_IN(TowerChallengerInfo, Component, _icon, _userName, _totalPower, _friendMark, _guildMark)

void TowerChallengerInfo::Init(const UserTowerChallenger& neighbor) {
  _icon->Init(neighbor.favorite_unit_id, neighbor.favorite_frame_id);
  _icon->SetClickEvent([userId = neighbor.user_id] { ShowWindow<PlayerInfoWindow>(userId); });
  _userName->text = neighbor.name;
  _totalPower->SetStatus(neighbor.total_power);
  _friendMark->SetActive(neighbor.is_friend == 1);
  _guildMark->SetActive(neighbor.is_friend == 1 && neighbor.is_same_guild == 1);
}
