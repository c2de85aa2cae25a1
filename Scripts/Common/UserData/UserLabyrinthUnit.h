#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

struct UserLabyrinthUnitGroup {
  int64_t user_id = 0;
  int unit_group_id = 0;  // the group (enemy party, rental offer or support entry)
  int position = 0, unit_id = 0, unit_rank = 0, unit_level = 0;
  int equipment_1_id = 0;  // accessory in slot 1 (MstEquipment key; 0 = none)
  int equipment_1_level = 0;
  int equipment_1_camp = 0;  // its label camp (compared with the idol's camp)
  int equipment_2_id = 0, equipment_2_level = 0, equipment_2_camp = 0;
  int equipment_3_id = 0;      // slot 3
  int equipment_3_level = 0;   // slot 3
  int equipment_3_camp = 0;    // slot 3
  int equipment_4_id = 0;      // slot 4
  int equipment_4_level = 0;   // slot 4
  int equipment_4_camp = 0;    // slot 4
  int is_exclusive_equip = 0;  // 1 when the idol wears its costume
  int exclusive_equ_level = 0;
  int artifact_id = 0;  // charm id, 0 = none
  int artifact_level = 0;
  std::string status_json;  // server-computed total stat block as JSON text, or empty
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, unit_group_id, position, unit_id, unit_rank, unit_level, equipment_1_id, equipment_1_level,
         equipment_1_camp, equipment_2_id, equipment_2_level, equipment_2_camp, equipment_3_id,
         equipment_3_level, equipment_3_camp, equipment_4_id, equipment_4_level, equipment_4_camp,
         is_exclusive_equip, exclusive_equ_level, artifact_id, artifact_level, status_json, create_time,
         update_time)
};

struct UserLabyrinthUserUnit {
  int64_t friend_user_id = 0;  // the friend who lends the idol, 0 when not a friend's
  int sample_unit_event_id = 0;
  int64_t laby_user_unit_id = 0;
  int64_t ref_user_unit_id = 0;  // the player's own idol (UserUnit.user_unit_id), 0 when not one
  int laby_unit_group_id = 0;    // unit group of a rented or friend's idol
  int position = 0, hp = 0, sp = 0;
  Engine::DateTime
      create_time;  // creation (replaced by the owned idol's creation time once an own idol is resolved)
  Engine::DateTime update_time;
  FIELDS(friend_user_id, sample_unit_event_id, laby_user_unit_id, ref_user_unit_id, laby_unit_group_id,
         position, hp, sp, create_time, update_time)
};
