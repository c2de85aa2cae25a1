// Shows a picture just taken of a room, and saves it as the one that friends see.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class HotelCaptureWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Picture texture, int currentRoomId);

 private:
  Engine::Task<> SaveImage(int currentRoomId);

  Engine::Ptr<Engine::RawImage> _imageScreenShot;
  Engine::Ptr<Engine::Button> _buttonExecute, _buttonCancel;
};
