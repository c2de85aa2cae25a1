// The room bar: the name of the room on show, and a button for each room. In the own dorm rooms are renamed
// and the third one is built here.
#pragma once
#include "Engine/Engine.h"

class HotelRoomSelector : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(bool isMyRoom, Engine::Action<int> onClickSelectRoom);   // with the room on show selected
  static std::string ValidateRoomName(const std::string& roomName);  // what is wrong with it; empty: nothing

 private:
  struct RoomButton {
    Engine::Ptr<Engine::Button> ButtonRoom;
    Engine::Ptr<Engine::SceneObject> Selected, Lock;
    FIELDS(ButtonRoom, Selected, Lock)
  };
  void UpdateButton();
  void OnClickRoom(int roomId);
  bool CanBuild(int roomId) const;
  Engine::Task<> OpenRoom3();
  void AskRoomName();
  Engine::Task<> ChangeRoomName(int roomId, std::string inputName);

  Engine::Ptr<Engine::Label> _textRoomName;
  Engine::Ptr<Engine::Button> _buttonEditRoomName;
  std::vector<RoomButton> _roomBottons;
  Engine::Ptr<Engine::SceneObject> _badgeRoom3;
  bool _isMyRoom = false;
  int _selectedRoomId = 0;
  Engine::Action<int> _onClickSelectRoom;
};
