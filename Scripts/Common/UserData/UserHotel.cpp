#include "Scripts/Common/UserData/UserHotel.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/NumberList.h"
#include "Scripts/Common/UserData/UserTable.h"

const ::MstHotelInterior* UserHotelInterior::MstHotelInterior() const {
  return MasterData::Inst().MASTER_HOTEL_INTERIOR.Find(interior_id);
}
const ::MstHotelInterior* UserHotelRoomLayout::MstHotelInterior() const {
  return MasterData::Inst().MASTER_HOTEL_INTERIOR.Find(interior_id);
}
const MstHotelRoomShape* UserHotelRoom::Shape() const {
  return MasterData::Inst().MASTER_HOTEL_ROOM_SHAPE.Find(shape_id);
}
std::vector<int> UserHotelRoom::UnitIds() const {
  return unit_ids.empty() ? std::vector<int>(5) : NumbersOf(unit_ids);
}

USER_TABLE("UserHotelInterior", USER_HOTEL_INTERIOR)
USER_TABLE("UserHotelLike", USER_HOTEL_LIKE_LIST, HOTEL_BADGE)
USER_TABLE("UserHotelRoom", USER_HOTEL_ROOM_LIST)
USER_TABLE("UserHotelRoomLayout", USER_HOTEL_ROOM_LAYOUT_LIST)
