// One room in the list: its picture, its name, the start of its latest message, and whether that is unread.
#pragma once
#include "Engine/Engine.h"

struct MstTalkRoom;
struct UserTalkRoom;

class TalkRoomIcon : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int MAX_MESSAGE_SIZE = 14;
  void Set(const UserTalkRoom& room, const MstTalkRoom& mstTalkRoom, Engine::Picture sprite);
  void SetOnSelect(Engine::Action<Engine::Ptr<TalkRoomIcon>> onSelect);
  void SetBadge(bool unRead);
  void SetSelected(bool isSelected);  // the open room cannot be tapped

  int RoomId = 0, MessageId = 0;
  bool IsMultiple = false, IsNewMessage = false;
  std::string Name;

 private:
  Engine::Ptr<Engine::Button> _buttonTalkRoom;
  Engine::Ptr<Engine::Image> _imageUnitRoomIcon, _imageGroupRoomIcon;
  Engine::Ptr<Engine::Label> _roomName, _message;
  Engine::Ptr<Engine::SceneObject> _objBadge, _objSelectIcon;
};
