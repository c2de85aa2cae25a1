// The viewfinder over the room, with the shutter and a button that makes the idols pose.
#pragma once
#include "Engine/Engine.h"

class CommonUIButton;
class NowHotelRoomHolder;

class HotelRoomCapture : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> BootFlow(Engine::Ptr<NowHotelRoomHolder> roomHolder);  // until the player has had enough
  Engine::Ptr<Engine::Button> CancelButton() const { return _btnCancelCapture; }

 private:
  Engine::Task<> Capture();
  Engine::Task<> TogglePose();
  void SetPosing(bool isPosing);

  Engine::Ptr<Engine::Button> _btnExecuteCapture, _btnCancelCapture;
  Engine::Ptr<CommonUIButton> _btnDoMotion;
  Engine::Ptr<NowHotelRoomHolder> _nowRoomHolder;
  bool _isPlayingMotion = false;
};
