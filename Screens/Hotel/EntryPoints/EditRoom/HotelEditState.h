// What all who take part in the edit of a room share. Nothing of it reaches the server before it is
// confirmed.
#pragma once
#include "Engine/Core/Scene.h"
#include "Screens/Hotel/Interiors/HotelInteriorHasAmountHolder.h"
#include "Screens/Hotel/Requests/HotelInteriorChangedLogStocker.h"
#include "Screens/Hotel/Requests/InEditRoomInfoHolder.h"

class HotelSceneComponents;
class NowHotelRoomHolder;

class HotelEditState : public Engine::Component {
 public:
  Engine::Ptr<HotelSceneComponents> Scene;
  Engine::Ptr<NowHotelRoomHolder> RoomHolder;
  InEditRoomInfoHolder RoomInfo;
  HotelInteriorChangedLogStocker Changes;
  HotelInteriorHasAmountHolder FreeAmounts;
};
