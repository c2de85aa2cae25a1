#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"

struct UserDungeonHelperGroup {
  int64_t user_id = 0;
  int dungeon_id = 0;
  int x = 0;  // x coordinate of the helper's cell
  int y = 0;  // y coordinate of the helper's cell
  int position = 0, dungeon_unit_group_id = 0, unit_id = 0, unit_rank = 0, unit_level = 0;
  int equipment_1_id = 0;  // accessory in slot 1 (MstEquipment key; 0 = none)
  int equipment_2_id = 0;  // accessory in slot 2
  int equipment_3_id = 0;  // accessory in slot 3
  int equipment_4_id = 0;  // accessory in slot 4
  FIELDS(user_id, dungeon_id, x, y, position, dungeon_unit_group_id, unit_id, unit_rank, unit_level,
         equipment_1_id, equipment_2_id, equipment_3_id, equipment_4_id)
};
