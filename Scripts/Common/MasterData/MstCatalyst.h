#pragma once
#include <string>

#include "Engine/Core/Fields.h"

// Master key "MstCatalyst".
struct MstCatalyst {
  int catalyst_id = 0;
  std::string name;
  TODO /*`CatalystConst::CatalystRank`*/ catalyst_rank;
  TODO /*`CatalystConst::ApplyType`*/ apply_type;  // what it applies to
  int apply_id = 0;       // the camp, idol equip type or unit it applies to, by apply_type; 0 none
  int add_status_id = 0;  // status bonus the catalyst grants
  std::string detail;     // description; a backslash followed by n stands for a line break
  int icon_id = 0;
  FIELDS(catalyst_id, name, catalyst_rank, apply_type, apply_id, add_status_id, detail, icon_id)
};

// Catalyst lottery row.
struct MstCatalystLot {
  int catalyst_lot_id = 0, lot_id = 0, catalyst_id = 0, ratio = 0, amount_limit = 0;
  FIELDS(catalyst_lot_id, lot_id, catalyst_id, ratio, amount_limit)
};
