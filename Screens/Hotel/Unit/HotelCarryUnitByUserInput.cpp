/*
 * Lets the player drag one idol: the constructor stops and lifts her, Move shifts her, and Release
 * sets her down and returns her to the controller's wandering.
 */
#include "Screens/Hotel/Unit/HotelCarryUnitByUserInput.h"

#include "Screens/Hotel/Rooms/HotelIsometry.h"
#include "Screens/Hotel/Rooms/HotelRoomController.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"

using namespace Engine;

HotelCarryUnitByUserInput::HotelCarryUnitByUserInput(Ptr<HotelUnitSDModel> target,
                                                     Ptr<NowHotelRoomHolder> roomHolder)
    : _target(target),
      _roomHolder(roomHolder),
      _pickedUpAt(target->Place()),
      _pulledTo(HotelIsometry::FromFloor(_pickedUpAt)) {
  _target->Stop(HotelUnitSDModel::Attention::BUSY);
  _target->SetLifted(true);
}
void HotelCarryUnitByUserInput::Move(Vector2 movement) {
  if (!_target) return;
  // Kept unclamped: pulled 3 past the edge, it must come back 3 before she moves again.
  _pulledTo = _pulledTo + movement;
  _target->SetPlace(_roomHolder->RoomObject()->FloorGrids()->Clamp(HotelIsometry::ToFloor(_pulledTo)));
}
void HotelCarryUnitByUserInput::Release() {
  if (!_target) return;
  _target->SetLifted(false);
  auto controller = _roomHolder->RoomController();
  // On an unfit cell she returns to where she was picked up.
  if (!controller->CanStandOn(_target->GetCurrentLocalPos())) _target->SetPlace(_pickedUpAt);
  controller->LetWander(_target);
}
