/*
 * Shows the room sizes as a row of buttons and hands the caller the one chosen. Initialize ties
 * the buttons to one shared event, and SelectShapeAsync waits on that event, so a tap counts just
 * while it is being awaited.
 */
#include "Screens/Hotel/Hud/HotelRoomShapeSelector.h"

#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using namespace HotelConst;

FIELDS_IN(HotelRoomShapeSelector, Component, _contents)

static bool IsOpen(int shapeId) {
  auto& hotel = UserHotelData::Inst()->MyHotel;
  // S needs no flag; an id that is neither S nor M is judged by the flag for L.
  return shapeId == ROOM_SIZE_S || (shapeId == ROOM_SIZE_M ? hotel.is_open_size_m : hotel.is_open_size_l);
}
static void ExplainLock(int shapeId) {
  const bool isM = shapeId == ROOM_SIZE_M;
  Tell(Format("{0}サイズはインテリアの所持数が{1}以上で解放されます", isM ? "M" : "L",
              isM ? OPEN_ROOM_SIZE_M_INTERIOR_COUNT : OPEN_ROOM_SIZE_L_INTERIOR_COUNT));
}

void HotelRoomShapeSelector::Initialize(int shapeId) {
  // Ids count up from ROOM_SIZE_S, so the contents must lie in the order of the ids.
  for (int id = ROOM_SIZE_S; auto& content : _contents)
    content.Button->OnlyOnClick(this, [this, id = id++] { _tapped(id); });
  Select(shapeId);
  UpdateLocked();
}
void HotelRoomShapeSelector::UpdateLocked() {
  for (int id = ROOM_SIZE_S; auto& content : _contents) content.Lock->SetActive(!IsOpen(id++));
}
void HotelRoomShapeSelector::Select(int shapeId) {
  _currentShapeId = shapeId;
  for (int id = ROOM_SIZE_S; auto& content : _contents)
    content.Background->color = id++ == shapeId ? ConstUIColor::BG_PLATE_MENUPANEL_SELECTED : Color{};
}
Task<int> HotelRoomShapeSelector::SelectShapeAsync(Token token) {
  for (;;) {
    const int shapeId = co_await _tapped.Once(token);
    if (!IsOpen(shapeId)) {
      ExplainLock(shapeId);
    } else if (shapeId != _currentShapeId) {
      // The mark moves before the caller learns of the choice; a locked or unchanged shape leads
      // back to waiting.
      Select(shapeId);
      co_return shapeId;
    }
  }
}
