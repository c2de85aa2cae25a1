// One place in one of the patterns in which the idols of a group's members stand.
#pragma once
#include "Engine/Core/Fields.h"

struct MstGuildUnit {
  int pattern_id = 0, pattern_index = 0;  // both from 1; the player's idol takes the first place
  int pos_x = 0, pos_y = 0;
  // Lists with commas. Their entries of one index form a pose.
  std::string motion_type, motion_id, facial_up_id, facial_low_id;
  int flip = 0;
  FIELDS(pattern_id, pattern_index, pos_x, pos_y, motion_type, motion_id, facial_up_id, facial_low_id, flip)
};
