#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"

// The run's cell state as four JSON texts.
struct UserDungeonCell {
  int64_t user_id = 0;
  int dungeon_id = 0;
  std::string cell_state_list;    // JSON of a UserDungeonCellStateList
  std::string cell_release_list;  // JSON of a UserDungeonCellReleaseList
  std::string adv_log_list;       // JSON of a UserDungeonAdvLogList
  std::string cell_root_list;     // JSON of a UserDungeonCellRootList
  FIELDS(user_id, dungeon_id, cell_state_list, cell_release_list, adv_log_list, cell_root_list)
};
