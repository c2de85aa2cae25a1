#pragma once

#include "Engine/Core/Fields.h"

struct UserMemory {
  int memory_id = 0;
  int is_played_anime = 0;  // 1 once the acquisition animation has been shown
  FIELDS(memory_id, is_played_anime)
  static constexpr auto KEY = &UserMemory::memory_id;

  bool IsPlayedAnime() const { return is_played_anime == 1; }
};
