#include "Screens/Chat/ChatView/ChatPrivateListItem.h"

#include "Screens/Chat/ChatAPI.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"

using namespace Engine;

COMPONENT(ChatPrivateListItem)
FIELDS_IN(ChatPrivateListItem, ChatPartnerView, _button, _selectedMark, _pinIcon, _newPostBadge)

void ChatPrivateListItem::Init(const ChatRoomData& room, Action<int64_t> onTap) {
  ShowPartner(room);
  auto tap = [onTap, userId = UserID()] { onTap(userId); };
  _button->OnlyOnClick(this, tap);
  _icon->SetClickEvent(tap);
}
void ChatPrivateListItem::UpdatePropertyValues(int64_t selectedUserId) {
  _selectedMark->SetActive(UserID() == selectedUserId);
  _pinIcon->SetActive(ChatAPI::Inst().IsPin(UserID()));
  _newPostBadge->SetActive(ChatAPI::Inst().HasBadge(UserID()));
}
