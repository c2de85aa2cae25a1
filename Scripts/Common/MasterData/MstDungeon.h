/*
 * Holds the rows for a sample dungeon's preset idols and for dungeon reward boxes. An idol's
 * record carries its whole outfit, from which GetTotalPower works out the stats.
 */
#pragma once
#include "Engine/Core/Fields.h"

// Enough for declaring GetTotalPower; code that calls it needs the full type from Status.h.
struct Status;

// A preset idol of a sample dungeon.
struct MstDungeonSampleDungeonUnit {
  // GetTotalPower reads exclusive_equ_level only when is_exclusive_equip is not 0.
  int dungeon_id = 0, enemy_id = 0, unit_id = 0, init_position = 0, rank = 0, level = 0,
      exclusive_equ_level = 0, is_exclusive_equip = 0;
  // Four accessory slots of id, level and camp; a slot with id 0 adds nothing to the stats.
  int user_equipment_id_1 = 0, user_equipment_level_1 = 0, user_equipment_camp_1 = 0, user_equipment_id_2 = 0,
      user_equipment_level_2 = 0, user_equipment_camp_2 = 0, user_equipment_id_3 = 0,
      user_equipment_level_3 = 0, user_equipment_camp_3 = 0, user_equipment_id_4 = 0,
      user_equipment_level_4 = 0, user_equipment_camp_4 = 0;
  int skin_id = 0, artifact_id = 0, artifact_level = 0, interior_num = 0;
  FIELDS(dungeon_id, enemy_id, unit_id, init_position, rank, level, exclusive_equ_level, is_exclusive_equip,
         user_equipment_id_1, user_equipment_level_1, user_equipment_camp_1, user_equipment_id_2,
         user_equipment_level_2, user_equipment_camp_2, user_equipment_id_3, user_equipment_level_3,
         user_equipment_camp_3, user_equipment_id_4, user_equipment_level_4, user_equipment_camp_4, skin_id,
         artifact_id, artifact_level, interior_num)

  static Status GetTotalPower(const MstDungeonSampleDungeonUnit& record);
};

// A numbered reward box of a dungeon.
struct MstDungeonReward {
  int dungeon_id = 0, number = 0, is_rare = 0, set_id = 0;
  FIELDS(dungeon_id, number, is_rare, set_id)
};
