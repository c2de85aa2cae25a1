#include "Screens/Hotel/EntryPoints/HotelInputBlocker.h"

#include "Screens/Hotel/EntryPoints/HotelWorldViewController.h"
#include "Screens/Hotel/Rooms/HotelRoomController.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"

using namespace Engine;

static constexpr float HOLD_SECONDS = .5f, FINE_SCROLL = .2f;
static constexpr int LEFT_BUTTON = -1;

void HotelInputBlocker::Init(Ptr<HotelWorldViewController> worldView, Ptr<NowHotelRoomHolder> roomHolder) {
  _worldView = worldView;
  _roomHolder = roomHolder;
}
void HotelInputBlocker::OnPress(const Pointer& pointer) {
  if (pointer.finger < LEFT_BUTTON || _finger || !_roomHolder || !_roomHolder->RoomObject()) return;
  const Vector2 point = _worldView->ToWorld(pointer.position);
  _finger = pointer.finger;
  _isDragging = false;
  _isTouchingRoom = IsEditing && _roomHolder->RoomObject()->Contains(point);
  _hitTargetOnPointDown = _roomHolder->UnitAt(point);
  if (_isTouchingRoom) OnTouchWorld({point, true});
  if (_hitTargetOnPointDown) Run(CarryWhenHeld());
}
Routine HotelInputBlocker::CarryWhenHeld() {
  co_await Seconds(HOLD_SECONDS, Clock::UNSCALED);
  if (!_hitTargetOnPointDown) co_return;
  _worldView->ResetFollower();
  _hotelCarryUnitByUserInput.emplace(_hitTargetOnPointDown, _roomHolder);
}
void HotelInputBlocker::OnDrag(const Pointer& pointer) {
  if (pointer.finger != _finger) return;
  _isDragging = true;
  if (_isTouchingRoom) {
    OnTouchWorld({_worldView->ToWorld(pointer.position)});
  } else if (_hotelCarryUnitByUserInput) {
    _hotelCarryUnitByUserInput->Move(pointer.delta * _worldView->UnitsPerPixel());
  } else if (!_hitTargetOnPointDown) {
    _roomHolder->SetAllUnitInertiaActive(false);
    _worldView->ResetFollower();
    _worldView->MoveWorld(pointer.delta);
  }
}
void HotelInputBlocker::OnRelease(const Pointer& pointer) {
  if (pointer.finger != _finger) return;
  _finger.reset();
  StopRoutines();
  _roomHolder->SetAllUnitInertiaActive(true);
  if (auto carry = std::exchange(_hotelCarryUnitByUserInput, std::nullopt)) {
    carry->Release();
  } else if (_hitTargetOnPointDown) {
    _worldView->SetFollower(_hitTargetOnPointDown->object());
    _roomHolder->RoomController()->OnClickUnitByUserAsync(_hitTargetOnPointDown).Forget();
  } else if (!_isDragging && !_isTouchingRoom) {
    OnPointerUpBlank();
  }
}
void HotelInputBlocker::OnWheel(const Pointer& pointer) {
  if (_worldView)
    _worldView->SetZoomValueScroll(-pointer.wheel.y * (Input::KeyHeld(KeyCode::SHIFT) ? FINE_SCROLL : 1));
}
