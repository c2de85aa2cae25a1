#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Scripts/Const/CatalystKinds.h"

// A boost that idols pick up on their way through a map.
struct MstCatalyst {
  int catalyst_id = 0;
  std::string name;
  CatalystConst::CatalystRank catalyst_rank;
  CatalystConst::ApplyType apply_type;  // what it applies to
  int apply_id = 0;       // the camp, idol equip type or unit it applies to, by apply_type; 0 none
  int add_status_id = 0;  // status bonus the catalyst grants
  std::string detail;     // description; a backslash followed by n stands for a line break
  int icon_id = 0;
  FIELDS(catalyst_id, name, catalyst_rank, apply_type, apply_id, add_status_id, detail, icon_id)
  static constexpr auto KEY = &MstCatalyst::catalyst_id;

  static constexpr int CATALYST_INFO_MAX_LINE_NUM = 4, CATALYST_INFO_MAX_CHAR_NUM_EACH_LINE = 13;
  std::string GetDescriptionText(bool isShortVersion) const;
};

// Catalyst lottery row.
struct MstCatalystLot {
  int catalyst_lot_id = 0, lot_id = 0, catalyst_id = 0, ratio = 0;
  int64_t amount_limit = 0;
  FIELDS(catalyst_lot_id, lot_id, catalyst_id, ratio, amount_limit)
};
