#pragma once
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/Map.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Const/BattleConst.h"

struct MstUnit;

// A unit of an enemy party.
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
  static constexpr auto KEY = &MstEnemyGroup::id;

  int interior_skill_level() const { return interior_count >= 3; }
  const ::MstUnit* MstUnit() const;
};

// How a stage of a mode is staged. Area or stage 0 stand for all.
struct MstStageIndex {
  int stage_mode = 0;  // stage mode the entry belongs to (BattleConst::StageMode value)
  int stage_area_id = 0;
  int stage_id = 0;  // stage; 0 matches every stage of the area
  std::string stage_name, stage_detail;
  int field_bg_battle_id = 0;
  int song_id = 0;  // live song of the stage, or one of the two constants below
  FIELDS(stage_mode, stage_area_id, stage_id, stage_name, stage_detail, field_bg_battle_id, song_id)

  static constexpr int SONG_ID_SONG_SELECTOR = -1, SONG_ID_OVERRIDE_SONG_AND_CAN_NOT_SELECT_SONG = -2;
  using Dict = Engine::Map<BattleConst::StageMode, std::vector<MstStageIndex>>;
  static Dict GetDict(const Table<MstStageIndex>& list);
};
