/*
 * Holds the edited room's skins as reactive ids: Initialize copies them from the saved room,
 * SkinOf hands out the one to change, and the request map is filled from their present values.
 */
#include "Screens/Hotel/Requests/InEditRoomInfoHolder.h"

#include "Screens/Hotel/HotelConst.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/UserData/UserHotel.h"

void InEditRoomInfoHolder::Initialize(const UserHotelRoom& targetRoom) {
  _roomId = targetRoom.room_id;
  _shapeId = targetRoom.shape_id;
  Floor.Set(targetRoom.floor);
  Wall.Set(targetRoom.wall);
  Background.Set(targetRoom.background);
}
InEditRoomInfoHolder::Skin* InEditRoomInfoHolder::SkinOf(const MstHotelInterior& interior) {
  using Kind = HotelConstant::StaticInteriorSubCategory;
  // A number outside the enum survives the cast and matches no case, so the result has to be
  // tested before use.
  switch (Kind(interior.sub_category_id)) {
    case Kind::Floor:
      return &Floor;
    case Kind::Wall:
      return &Wall;
    case Kind::Background:
      return &Background;
  }
  return nullptr;
}
void InEditRoomInfoHolder::AddRoomChangedLogToRequestParameter(Engine::Value::Map& postData) const {
  postData["room_id"] = _roomId;
  postData["shape_id"] = _shapeId;
  postData["floor"] = Floor.value();
  postData["wall"] = Wall.value();
  postData["background"] = Background.value();
}
