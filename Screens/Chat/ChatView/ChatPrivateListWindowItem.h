// A private room in the list of all: it can be pinned and entered, or restored when it was deleted.
#pragma once
#include "Screens/Chat/ChatView/ChatPartnerView.h"

class CommonUIButton;

class ChatPrivateListWindowItem : public ChatPartnerView {
 public:
  HAS_FIELDS
  static constexpr int LAST_MESSAGE_LIMIT = 43;
  struct Actions {
    Engine::Action<int64_t> pin, talk, restore;  // each gets the partner
  };
  void Init(const ChatRoomData& room, const Actions& actions);
  static std::string Shorten(const std::string& message);

 private:
  Engine::Ptr<Engine::Label> _textLastMessage;
  Engine::Ptr<CommonUIButton> _pinButton;
  Engine::Ptr<Engine::Button> _talkButton, _restoreButton;
};
