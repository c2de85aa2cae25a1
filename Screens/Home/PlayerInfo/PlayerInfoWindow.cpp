#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"

#include "Screens/Home/PlayerInfo/PlayerInfoPanel.h"
#include "Screens/Home/PlayerInfo/ProfileFriendButtons.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(PlayerInfoWindow)
FIELDS_IN(PlayerInfoWindow, VantorWindow, _playerInfo, _friendButtons, _ownButtons, _btnClose)

void PlayerInfoWindow::Init(int64_t userID, Action<> onFriendBlock, Action<> onFriendDelete,
                            Action<> onFriendRequest, bool canEdit) {
  _userID = userID;
  _canEdit = canEdit;
  const Action<> close(this, [this] { Close(); });
  _btnClose->OnlyOnClick(this, close);
  _friendButtons->SetEvent({onFriendBlock, onFriendDelete, onFriendRequest, close});
}
Task<> PlayerInfoWindow::Prepare(Token token) {
  auto reply = co_await Server::Ask("Home", "getProfileData", {{"user_id", _userID}}, token);
  auto& user = UserData::Inst();
  if (reply.ContainsKey("UserFriendBlackList"))
    user.UpdateData(APIResult(
        Value::Map{{"UserData", Value::Map{{"UserFriendBlackList", reply["UserFriendBlackList"]}}}}));
  user.IsAchievementBadgeActive = reply["IsAchievementBadge"].Or(false);

  const bool isMyProfile = _userID == user.USER_STATUS->user_id;
  _playerInfo->Show(reply, isMyProfile, isMyProfile && _canEdit);
  _friendButtons->Show(_userID, reply, isMyProfile);
  _ownButtons->SetActive(isMyProfile && _canEdit);
}
