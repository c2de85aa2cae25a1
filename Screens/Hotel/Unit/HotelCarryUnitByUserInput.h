// An idol whom the player has picked up. She stays over the floor, and is not set down on furniture.
#pragma once
#include "Engine/Core/Object.h"
#include "Engine/Data/Vector.h"

class HotelUnitSDModel;
class NowHotelRoomHolder;

class HotelCarryUnitByUserInput {
 public:
  HotelCarryUnitByUserInput(Engine::Ptr<HotelUnitSDModel> target, Engine::Ptr<NowHotelRoomHolder> roomHolder);
  void Move(Engine::Vector2 movement);  // in the world
  void Release();

 private:
  Engine::Ptr<HotelUnitSDModel> _target;
  Engine::Ptr<NowHotelRoomHolder> _roomHolder;
  Engine::Vector2 _pickedUpAt;
  Engine::Vector2 _pulledTo;  // in the room, also beyond the floor
};
