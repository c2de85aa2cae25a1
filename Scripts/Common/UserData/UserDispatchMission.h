#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One slot of the player's lineup.
struct UserDispatchMission {
  int64_t user_id = 0;
  int dispatch_index = 0, dispatch_mission_id = 0;
  int dispatched = 0;          // non-zero while idols are out on the job
  int receive_reward = 0;      // non-zero once the job's reward was received
  int64_t user_unit_id_1 = 0;  // first idol sent (the player's unit id; 0 when none)
  int64_t user_unit_id_2 = 0, user_unit_id_3 = 0;
  int rate = 0;
  Engine::DateTime dispatch_end_time, create_time, update_time;
  FIELDS(user_id, dispatch_index, dispatch_mission_id, dispatched, receive_reward, user_unit_id_1,
         user_unit_id_2, user_unit_id_3, rate, dispatch_end_time, create_time, update_time)
};

// The player's dispatch settings and counters.
struct UserDispatchMissionStatus {
  int64_t user_id = 0;
  // Lineup refreshes made in the current day; a refresh is free while this is 2 or less.
  int update_count = 0;
  int auto_dispatch = 0;  // the automatic-dispatch switch
  int high_rarity = 0;    // 1 when the lineup includes rare jobs
  Engine::DateTime include_high_rare_time, next_day_time, create_time, update_time;
  FIELDS(user_id, update_count, auto_dispatch, high_rarity, include_high_rare_time, next_day_time,
         create_time, update_time)
};
