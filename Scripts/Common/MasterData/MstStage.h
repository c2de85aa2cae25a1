#pragma once
#include <string>

#include "Engine/Core/Fields.h"

// One enemy unit of an enemy group.
struct MstEnemyGroup {
  int id = 0;
  int group_id = 0;  // the enemy group (party) the unit belongs to
  int unit_id = 0, rank = 0, level = 0;
  int position = 0;  // slot of the unit in the enemy party
  int equip_rank = 0, equip_level = 0;
  int is_exclusive_equip = 0;  // 1 when it wears its exclusive equipment
  int exclusive_equ_level = 0;
  int interior_count = 0;  // number of dorm interiors counted for its interior bonus
  FIELDS(id, group_id, unit_id, rank, level, position, equip_rank, equip_level, is_exclusive_equip,
         exclusive_equ_level, interior_count)
};

// A stage's presentation entry for one stage mode.
struct MstStageIndex {
  int stage_mode = 0;  // stage mode the entry belongs to (BattleConst::StageMode value)
  int stage_area_id = 0;
  int stage_id = 0;  // stage; 0 matches every stage of the area
  std::string stage_name, stage_detail;
  int field_bg_battle_id = 0;
  int song_id = 0;  // live song of the stage, or one of the two constants below
  FIELDS(stage_mode, stage_area_id, stage_id, stage_name, stage_detail, field_bg_battle_id, song_id)
};
