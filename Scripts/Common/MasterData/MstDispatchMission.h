#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One dispatch job of the player's current lineup.
struct MstDispatchMission {
  int dispatch_mission_id = 0;  // job id; a player slot refers to it
  int dispatch_index = 0, type = 0;
  int rank = 0;      // difficulty, shown as that many stars (1 to 5)
  int second = 0;    // duration of the job in seconds
  int unit_num = 0;  // idols the job takes
  int other_unit_num = 0;
  int unit_rank = 0;      // unit rank an idol must have to count for the rank condition
  int unit_rank_num = 0;  // idols of at least unit_rank the job needs
  int camp_id_1 = 0, camp_id_2 = 0, camp_id_3 = 0, item_id = 0;
  int64_t item_num = 0;
  int priority = 0;
  int enable_auto = 0;  // 0 keeps the job out of automatic dispatch
  std::string name, description;
  Engine::DateTime open, close;
  FIELDS(dispatch_mission_id, dispatch_index, type, rank, second, unit_num, other_unit_num, unit_rank,
         unit_rank_num, camp_id_1, camp_id_2, camp_id_3, item_id, item_num, priority, enable_auto, name,
         description, open, close)
};

// Dispatch allowances per VIP level.
struct MstDispatchMissionLevel {
  int vip_level = 0, mission_num = 0;
  int item_max = 0;  // the most dispatch tickets (item 2050004) the player can hold at that level
  FIELDS(vip_level, mission_num, item_max)
};
