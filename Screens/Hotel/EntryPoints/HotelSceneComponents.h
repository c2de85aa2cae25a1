// The fixed parts of the dorm screen.
#pragma once
#include "Engine/Engine.h"

class HotelEditRoomComponents;
class HotelInputBlocker;
class HotelRoomCapture;
class HotelShowRoomComponents;
class HotelUnitGiftCanvas;
class HotelWorldViewController;

class HotelSceneComponents : public Engine::Component {
 public:
  HAS_FIELDS
  enum class View { SHOW, EDIT, CAPTURE };
  Engine::Ptr<HotelWorldViewController> WorldView;
  Engine::Ptr<HotelInputBlocker> InputPanel;
  Engine::Ptr<Engine::Button> BackButton;
  Engine::Ptr<HotelShowRoomComponents> ShowRoomComponents;
  Engine::Ptr<HotelEditRoomComponents> EditRoomComponents;
  Engine::Ptr<HotelRoomCapture> RoomCapture;

  void Show(View view);
  void PressWayBack();  // the button that leads out of what is on show
  Engine::Ptr<HotelUnitGiftCanvas> NewGiftCanvas();

 private:
  Engine::Ptr<Engine::SceneObject> _visitors;  // their names and gifts
  Engine::Ptr<HotelUnitGiftCanvas> _giftCanvasOrigin;
};
