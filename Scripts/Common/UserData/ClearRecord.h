#pragma once
#include <cstdint>
#include <string>

#include "Engine/Data/Written.h"

// Who has cleared a stage, and how: a line of the window that lists such parties.
struct ClearRecord {
  Engine::Written Name;
  int64_t UserId = 0;
  int BattleIndex = 0;
  int64_t TotalPower = 0;
  int FavoriteUnitId = 0, FavoriteFrameId = 0;
  std::string StatsJson;  // the statistics of one battle, or an array of them

  // From a record of the server with these keys.
  template <class Record>
  static ClearRecord Of(const Record& clear) {
    return {clear.name,        clear.user_id,          clear.battle_index,
            clear.total_power, clear.favorite_unit_id, clear.favorite_frame_id,
            clear.stats_json};
  }
};
