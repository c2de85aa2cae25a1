#include "Scripts/Common/MasterData/MstHotel.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MasterTable.h"

const MstHotelInteriorSubCategory* MstHotelInterior::SubCategory() const {
  return MasterData::Inst().MASTER_HOTEL_INTERIOR_SUB_CATEGORY.Find(sub_category_id);
}

MASTER_TABLE("MstHotelInterior", MASTER_HOTEL_INTERIOR)
MASTER_TABLE("MstHotelInteriorBonus", MASTER_HOTEL_INTERIOR_BONUS_LIST)
MASTER_TABLE("MstHotelInteriorSkill", MASTER_HOTEL_INTERIOR_SKILL_LIST)
KEYED_MASTER_TABLE("MstHotelInteriorSubCategory", MASTER_HOTEL_INTERIOR_SUB_CATEGORY)
KEYED_MASTER_TABLE("MstHotelRoomShape", MASTER_HOTEL_ROOM_SHAPE)
