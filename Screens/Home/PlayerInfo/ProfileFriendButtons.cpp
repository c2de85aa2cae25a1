#include "Screens/Home/PlayerInfo/ProfileFriendButtons.h"

#include "Screens/Chat/ChatWindow.h"
#include "Screens/Friend/FriendAPI.h"
#include "Screens/Friend/FriendDeleteConfirmationWindow.h"
#include "Screens/Friend/FriendRules.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserFriend.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;

COMPONENT(ProfileFriendButtons)
FIELDS_IN(ProfileFriendButtons, Component, _btnBlock, _btnDM, _btnRoom, _btnFriendRequest, _btnFriendDelete)

void ProfileFriendButtons::Show(int64_t userID, const APIResult& profile, bool isMyProfile) {
  using Confirmation = FriendDeleteConfirmationWindow;
  const bool isFriend = profile["IsFriend"].Or(0) != 0;
  auto offer = [this](Ptr<Button> button, bool isShown, auto action) {
    button->object()->SetActive(isShown);
    button->OnlyOnClick(this, action);
  };
  offer(_btnFriendRequest, !isMyProfile && !isFriend, [=, this] { return OnFriendRequest(userID); });
  offer(_btnFriendDelete, isFriend, [=, this] {
    ShowWindow<Confirmation>(userID, AndClose(_events.onFriendDelete), Confirmation::Status::FRIEND_DELETE);
  });
  offer(_btnBlock, !isMyProfile, [=, this] {
    ShowWindow<Confirmation>(userID, AndClose(_events.onFriendBlock), Confirmation::Status::BLACKLIST);
  });
  offer(_btnDM, !isMyProfile, [=, this] { return OpenChatAsync(userID); });
  offer(_btnRoom, profile["OpenHotel"].Or(false) && ScreenFlows::Current() != ScreenName::Hotel,
        [userID] { Start(Common::Inst().get(), [userID] { return OnButtonFriendHotel(userID); }).Forget(); });
}
Action<> ProfileFriendButtons::AndClose(Action<> first) {
  return {nullptr, [first, close = _events.closeWindow] {
            first();
            close();
          }};
}
Task<> ProfileFriendButtons::OnFriendRequest(int64_t userID) {
  auto& user = UserData::Inst();
  if (FriendRules::RequestsLeftToday() <= 0)
    co_return void(Tell(Format("フレンド申請上限は1日に{0}件です。", FriendConst::FRIEND_SENDREQUEST_MAX)));
  if (user.USER_FRIEND_BLACK_LIST.Find(&UserFriend::target_id, userID))
    co_return void(Tell("ブロック中のため申請できません。"));
  co_await FriendAPI::Request("sendFriendRequest", {{"target_id", userID}}).With(token());
  _btnFriendRequest->interactable = false;
  Tell("申請しました。");
  _events.onFriendRequest();
}
Task<> ProfileFriendButtons::OpenChatAsync(int64_t userID) {
  co_await ChatAPI::Inst().OpenPrivateChatRoomRoutine(userID).With(token());
  if (auto chat = ChatWindow::Inst())
    chat->OpenChatRoom(userID, AppConstData::Chat::Type::PRIVATE);
  else
    ShowWindow<ChatWindow>(AppConstData::Chat::Type::PRIVATE, userID);
  _events.closeWindow();
}
Task<> ProfileFriendButtons::OnButtonFriendHotel(int64_t userID) {
  co_await Common::Inst()->WindowManager->CloseAllWindow();
  co_await ScreenFlows::Open(ScreenName::Hotel, {{"targetHotelUserId", userID}});
}
