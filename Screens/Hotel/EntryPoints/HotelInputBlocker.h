// The pointer over the room: a drag pans, the wheel zooms, a tap on an idol follows her, and holding her
// picks her up. During an edit a press inside the room belongs to the edit.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Hotel/Unit/HotelCarryUnitByUserInput.h"

class HotelWorldViewController;

class HotelInputBlocker : public Engine::Component,
                          public Engine::PressHandler,
                          public Engine::DragHandler,
                          public Engine::WheelHandler {
 public:
  struct WorldTouch {
    Engine::Vector2 Point;  // in the world
    bool IsNew = false;     // the pointer has just gone down
  };
  void Init(Engine::Ptr<HotelWorldViewController> worldView, Engine::Ptr<NowHotelRoomHolder> roomHolder);

  bool IsEditing = false;
  Engine::Event<WorldTouch> OnTouchWorld;  // during an edit, when the pointer goes down or moves
  Engine::Event<> OnPointerUpBlank;

 protected:
  void OnPress(const Engine::Pointer& pointer) override;
  void OnDrag(const Engine::Pointer& pointer) override;
  void OnRelease(const Engine::Pointer& pointer) override;
  void OnWheel(const Engine::Pointer& pointer) override;

 private:
  Engine::Routine CarryWhenHeld();

  Engine::Ptr<HotelWorldViewController> _worldView;
  Engine::Ptr<NowHotelRoomHolder> _roomHolder;
  std::optional<int> _finger;  // the one that is down
  bool _isDragging = false, _isTouchingRoom = false;
  Engine::Ptr<HotelUnitSDModel> _hitTargetOnPointDown;
  std::optional<HotelCarryUnitByUserInput> _hotelCarryUnitByUserInput;
};
