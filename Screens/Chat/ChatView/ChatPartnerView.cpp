#include "Screens/Chat/ChatView/ChatPartnerView.h"

#include "Screens/Chat/ChatAPI.h"
#include "Screens/Chat/ChatManager.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"

using namespace Engine;

FIELDS_IN(ChatPartnerView, Component, _icon, _textName, _relationIcon)

void ChatPartnerView::ShowPartner(const ChatRoomData& room) {
  _userId = room.target_user_id;
  object()->name = Format("Partner{0}", _userId);
  auto* user = ChatAPI::Inst().GetEntryUserData(_userId);
  _textName->text = user ? user->user_name : room.name;
  _icon->object()->SetActive(user);
  if (user) _icon->Init(user->favorite_unit_id, user->favorite_frame_id);

  const auto status = ChatAPI::Inst().GetTargetUserStatus(_userId, room.IsDelete());
  auto* mark = ChatManager::Inst()->StatusIconSpriteList().Find(int(status));
  _relationIcon->object()->SetActive(mark);
  if (mark) _relationIcon->sprite = *mark;
}
