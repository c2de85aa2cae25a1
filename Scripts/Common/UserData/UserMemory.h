#pragma once

#include "Engine/Core/Fields.h"

// Player-data key "UserMemory", list.
struct UserMemory {
  int memory_id = 0;
  int is_played_anime = 0;  // 1 once the acquisition animation has been shown
  FIELDS(memory_id, is_played_anime)
};
