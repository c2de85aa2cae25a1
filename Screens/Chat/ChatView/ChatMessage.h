// One post: who wrote it and when, and a text, a stamp or a shared venue. The player's own stand on the
// right.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Chat/Data/ChatDataBase.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"

class ChatMessage : public Engine::Component {
 public:
  HAS_FIELDS
  // While the tour's map is there, it listens and moves to the venue.
  static inline Engine::Event<int, int> GoToCell;

  void Init(const ChatDataBase& post, Engine::Action<> closeAction);  // which closes the chat
  void ActiveDateLayout(Engine::DateTime date);
  int64_t TargetUserId() const { return _targetUserId; }

 private:
  struct MessageContent {
    Engine::Ptr<Engine::SceneObject> Root, Frame;
    Engine::Ptr<FavoriteIcon> UserIcon;
    Engine::Ptr<Engine::Label> UserName, PostTime, Message;
    Engine::Ptr<Engine::Image> Stamp;
    Engine::Ptr<Engine::Button> Button;
    FIELDS(Root, Frame, UserIcon, UserName, PostTime, Message, Stamp, Button)
  };
  void ShowBody(const MessageContent& content, const ChatDataBase& post, Engine::Action<> closeAction);
  static Engine::Task<> GoToVenue(LegionChatSharedCellData venue, Engine::Action<> closeAction);

  MessageContent _own, _other;
  Engine::Ptr<Engine::SceneObject> _dateLayout;
  Engine::Ptr<Engine::Label> _dateText;
  int64_t _targetUserId = 0;
};
