#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One owned accessory.
struct UserUnitEquipment {
  int64_t user_id = 0;
  int64_t user_equipment_id = 0;   // id of this owned accessory
  int64_t equip_user_unit_id = 0;  // user unit id of the idol wearing it; below 1 when nobody wears it
  int equipment_id = 0;
  int position_index = 0;  // position slot (1 to 4) of the accessory
  int exp = 0;             // experience fed so far
  int level = 0;           // current level (0 is the unraised level)
  int camp = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, user_equipment_id, equip_user_unit_id, equipment_id, position_index, exp, level, camp,
         create_time, update_time)
};

// Player-data key "UserUnitEquipmentCampLotteryResult", list.
struct UserUnitEquipmentCampLotteryResult {
  int64_t user_id = 0;
  int64_t user_equipment_id = 0;  // the accessory drawn for
  int camp = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, user_equipment_id, camp, create_time, update_time)
};

struct UserEquipmentAutoDisassembleSetting {
  int64_t user_id = 0;
  int rank_setting = 0;  // flag set of accessory ranks dismantled automatically
  int equip_type_setting = 0;
  FIELDS(user_id, rank_setting, equip_type_setting)
};
