#include "Screens/Chat/ChatView/ChatPrivateListWindowItem.h"

#include "Engine/Data/Written.h"
#include "Screens/Chat/ChatAPI.h"
#include "Screens/Chat/ChatStamp/FaceStamps.h"
#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

COMPONENT(ChatPrivateListWindowItem)
FIELDS_IN(ChatPrivateListWindowItem, ChatPartnerView, _textLastMessage, _pinButton, _talkButton,
          _restoreButton)

std::string ChatPrivateListWindowItem::Shorten(const std::string& message) {
  const std::string plain = WithoutTags(message);
  return LengthOf(plain) > LAST_MESSAGE_LIMIT ? Cut(plain, 0, LAST_MESSAGE_LIMIT) + "..." : plain;
}
void ChatPrivateListWindowItem::Init(const ChatRoomData& room, const Actions& actions) {
  ShowPartner(room);
  const std::string lastMessage = Shorten(ChatAPI::Inst().GetLastMessage(UserID()));
  _textLastMessage->text = FaceStamps::ToColouredSigns(Written(lastMessage));
  _icon->SetClickEvent([userId = UserID()] { ShowWindow<PlayerInfoWindow>(userId); });
  auto offer = [this](Ptr<Button> button, bool isShown, Action<int64_t> action) {
    button->object()->SetActive(isShown);
    button->OnlyOnClick(this, [action, userId = UserID()] { action(userId); });
  };
  offer(_pinButton->Button(), !room.IsDelete(), actions.pin);
  offer(_talkButton, !room.IsDelete(), actions.talk);
  offer(_restoreButton, room.IsDelete(), actions.restore);
  _pinButton->SetSelectButton(ChatAPI::Inst().IsPin(UserID()));
}
