// A partner in the side list of the chat's private tab.
#pragma once
#include "Screens/Chat/ChatView/ChatPartnerView.h"

class ChatPrivateListItem : public ChatPartnerView {
 public:
  HAS_FIELDS
  void Init(const ChatRoomData& room, Engine::Action<int64_t> onTap);
  void UpdatePropertyValues(int64_t selectedUserId);

 private:
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<Engine::SceneObject> _selectedMark, _pinIcon, _newPostBadge;
};
