#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"

#include "Screens/Home/PlayerInfo/PlayerInfoPanel.h"
#include "Screens/Home/PlayerInfo/ProfileFriendButtons.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(PlayerInfoWindow)
FIELDS_IN(PlayerInfoWindow, VantorWindow, _playerInfo, _friendButtons, _ownButtons, _canvasInfoPanel,
          _btnClose)

void PlayerInfoWindow::Init(int64_t userID, Action<> onFriendBlock, Action<> onFriendDelete,
                            Action<> onFriendRequest, bool canEdit) {
  const Action<> close(this, [this] { Close(); });
  _btnClose->OnlyOnClick(this, close);
  _friendButtons->SetEvent({onFriendBlock, onFriendDelete, onFriendRequest, close});
  Load(userID, canEdit).Forget();
}
Task<> PlayerInfoWindow::Load(int64_t userID, bool canEdit) {
  auto reply = co_await Server::Ask("Home", "getProfileData", {{"user_id", userID}}, token());
  auto& user = UserData::Inst();
  if (reply.ContainsKey("UserFriendBlackList"))
    user.UpdateData(APIResult(
        Value::Map{{"UserData", Value::Map{{"UserFriendBlackList", reply["UserFriendBlackList"]}}}}));
  user.IsAchievementBadgeActive = reply.GetValue<bool>("IsAchievementBadge");

  const bool isMyProfile = userID == user.USER_STATUS->user_id;
  _playerInfo->Show(reply, isMyProfile, isMyProfile && canEdit);
  _friendButtons->Show(userID, reply, isMyProfile);
  _ownButtons->SetActive(isMyProfile && canEdit);
  _canvasInfoPanel->alpha = 1;
}
