#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"

struct UserStatus;

// exp is what this level takes, not the sum.
struct MstUserLevel {
  int level = 0;
  int64_t exp = 0;  // experience needed within this level to reach the next one
  int stamina = 0;
  FIELDS(level, exp, stamina)
  static constexpr auto KEY = &MstUserLevel::level;

  struct Progress {
    int64_t gained, needed;  // none is needed without a record of the level
  };
  static Progress ProgressOf(const UserStatus& player);  // on his present level
};
