#pragma once
#include <string>

#include "Engine/Core/Fields.h"

// The declared record of one map piece.
struct MstLegionMap {
  int map_id = 0;                     // map the piece belongs to
  int map_index = 0;                  // index of the piece within the map
  TODO /*`LegionMapDetail`*/ detail;  // the piece's cells
  FIELDS(map_id, map_index, detail)
};

// One hexagonal cell.
struct LegionCell {
  int multipleCell = 0;
  bool isBoss = false;  // the object is a boss object (MstLegionObject::IsBoss)
  bool isStop = false;
  bool isFlat = false;  // the object is a flat object (MstLegionObject::IsFlat)
  TODO /*`LegionCell`*/ RootCell;
  TODO /*`UserLegionMapStatus`*/ legionMapStatus;
  bool canAccessCell =
      false;  // the player's tour class opens the cell's area (decided by the tour's client from "a")
  bool isAdjacentToMyCell =
      false;          // the cell touches the player's connected territory (decided by the tour's client)
  TODO                /*three 32-bit floats*/
      worldPosition;  // centre of the cell on the drawn map; the zero vector until the map view places it
  FIELDS(multipleCell, isBoss, isStop, isFlat, RootCell, legionMapStatus, canAccessCell, isAdjacentToMyCell,
         worldPosition)
};

// What stands on a cell: a venue.
struct MstLegionObject {
  int object_id = 0;
  std::string name;
  TODO /*`ConstLegion::ObjectType`*/ object_type;  // FLAT, GATE_BOSS1, GATE_BOSS2, GATE_BOSS3 or FINAL_BOSS
  int object_level = 0;  // level of the venue; selects the area highlight rank together with area and type
  int obstacle = 0;      // 1 for an obstacle, which makes every cell it stands on a stop cell
  bool can_place_unit = false;  // an idol may be stationed on the venue once occupied
  int battle_count = 0, rank = 0, level = 0, weapon_core_level = 0, yield_item_level = 0, yield_item_time = 0;
  int energy = 0;  // energy that the venue yields per hour
  int enemy_heal_time = 0;
  int use_stamina = 0;  // idol energy that a normal or guard battle at the venue costs
  int multiple_cell_type = 0;
  int battle_energy = 0;  // energy bonus shown for beating a guard of the boss venue
  int boss_battle_energy = 0;
  int boss_use_stamina = 0;  // idol energy that a boss battle at the venue costs
  FIELDS(object_id, name, object_type, object_level, obstacle, can_place_unit, battle_count, rank, level,
         weapon_core_level, yield_item_level, yield_item_time, energy, enemy_heal_time, use_stamina,
         multiple_cell_type, battle_energy, boss_battle_energy, boss_use_stamina)
};

// One area of a map.
struct MstLegionMapArea {
  int map_id = 0;
  int area_id = 0;   // key; the value of the cells' "a"
  int class_id = 0;  // tour class that opens the area
  std::string name;  // area name shown on the cell menu
  FIELDS(map_id, area_id, class_id, name)
};

// One player start position.
struct MstLegionMapStartPosition {
  int order_id = 0, start_point = 0;
  int x = 0;  // column of the start cell
  int y = 0;
  FIELDS(order_id, start_point, x, y)
};

struct MstLegionAreaEnemyHighlightRank {
  int area_id = 0;
  TODO /*`ConstLegion::ObjectType`*/ object_type;
  int object_level = 0;
  int enemy_highlight_rank =
      0;  // id of the highlight tile drawn over the cells of venues of this area, type and level
  FIELDS(area_id, object_type, object_level, enemy_highlight_rank)
};

// A curse that can lie on cells.
struct MstLegionCurse {
  int legion_curse_id = 0;  // key; the value of the cells' "di"
  std::string name, description;
  int skill_id = 0;  // skill that the curse applies in battles on the cell
  FIELDS(legion_curse_id, name, description, skill_id)
};
