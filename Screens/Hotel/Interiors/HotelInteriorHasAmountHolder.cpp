/*
 * Keeps a count of unused pieces by interior id, worked out from the stored amounts, layouts and
 * rooms, and shifted by one at a time during an edit.
 */
#include "Screens/Hotel/Interiors/HotelInteriorHasAmountHolder.h"

#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"

void HotelInteriorHasAmountHolder::RefreshAll() {
  _hasInteriorAmounts.clear();
  // No event per interior is raised here; listeners get a single one when the whole map is ready.
  for (auto& interior : UserData::Inst().USER_HOTEL_INTERIOR) RefreshOne(*interior);
  OnAllRefreshed();
}
void HotelInteriorHasAmountHolder::RefreshOne(const UserHotelInterior& interior) {
  auto& user = UserData::Inst();
  const int id = interior.interior_id;
  int free = interior.amount;
  free -=
      int(std::ranges::distance(user.USER_HOTEL_ROOM_LAYOUT_LIST.All(&UserHotelRoomLayout::interior_id, id)));
  // A room counts once. Three owned, two of them the floors of two rooms, leave 3 - 2 = 1.
  for (auto& room : user.USER_HOTEL_ROOM_LIST)
    if (room->floor == id || room->wall == id || room->background == id) --free;
  _hasInteriorAmounts.Set(id, free);
}
void HotelInteriorHasAmountHolder::Refresh(int interiorId, bool onNext) {
  if (auto interior = UserData::Inst().USER_HOTEL_INTERIOR.Find(interiorId))
    RefreshOne(*interior);
  else
    _hasInteriorAmounts.Set(interiorId, 0);
  if (onNext) OnOneAmountUpdated(interiorId);
}
int HotelInteriorHasAmountHolder::AmountOf(int interiorId) const {
  auto* amount = _hasInteriorAmounts.Find(interiorId);
  return amount ? *amount : 0;
}
void HotelInteriorHasAmountHolder::Change(int interiorId, int by) {
  // Such a change lives in this map alone; the next refresh of the id overwrites it from the
  // stored data.
  _hasInteriorAmounts[interiorId] += by;
  OnOneAmountUpdated(interiorId);
}
