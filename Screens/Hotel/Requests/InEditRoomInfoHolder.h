// The shape and the skins of the room that is being edited.
#pragma once
#include "Engine/Core/Event.h"
#include "Engine/Data/Value.h"

struct MstHotelInterior;
struct UserHotelRoom;

class InEditRoomInfoHolder {
 public:
  using Skin = Engine::Reactive<int>;  // an interior's id
  Skin Floor, Wall, Background;

  void Initialize(const UserHotelRoom& targetRoom);
  void SetShape(int shapeId) { _shapeId = shapeId; }
  int ShapeId() const { return _shapeId; }
  Skin* SkinOf(const MstHotelInterior& interior);  // the one that it can replace; none for what is no skin
  void AddRoomChangedLogToRequestParameter(Engine::Value::Map& postData) const;

 private:
  int _roomId = 0, _shapeId = 0;
};
