// The base stats of a unit at a rank and level, read from a file of their own.
#pragma once
#include <string_view>
#include <vector>

#include "Scripts/Common/UserData/Status.h"

struct MstUnitStatusBase {
  int unit_id = 0, rank = 0, level = 0;
  int64_t hp = 0, atk = 0, def = 0;
  int critical_rate = 0, agi = 0, avoidance_rate = 0, insight = 0, tenacity = 0;

  // The columns in this order; a file may end with the critical rate. An error when they are no numbers.
  void Set(const std::vector<std::string_view>& dataList);
  ::Status Status() const;
};
