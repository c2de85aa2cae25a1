#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// A story scene recorded for the player in the chronicle.
struct UserEventScenario {
  int64_t user_id = 0;
  int scenario_id = 0;
  FIELDS(user_id, scenario_id)
};

// The player's chronicle state.
struct UserEventScenarioStatus {
  int64_t user_id = 0;
  int event_id = 0, stage_id = 0, boss_battle_energy = 0;
  Engine::DateTime last_boss_battle_time, last_login_time;
  int start_level = 0, stage_enemy_type = 0, stage_check_max = 0, dungeon_area_check_max = 0;
  Engine::DateTime last_showed_event_scenario_top_time, last_opened_exchange_when_exchangeable_time,
      create_time, update_time;
  FIELDS(user_id, event_id, stage_id, boss_battle_energy, last_boss_battle_time, last_login_time, start_level,
         stage_enemy_type, stage_check_max, dungeon_area_check_max, last_showed_event_scenario_top_time,
         last_opened_exchange_when_exchangeable_time, create_time, update_time)
};

// Progress on one chronicle mission.
struct UserEventScenarioMission {
  int64_t user_id = 0;
  int event_id = 0, mission_id = 0;
  int64_t clear_count = 0;  // progress toward clear_condition
  int status = 0;           // 0 in progress, 1 cleared with the reward waiting, 2 reward received
  FIELDS(user_id, event_id, mission_id, clear_count, status)
};

// The player's result against one boss.
struct UserEventScenarioBossResult {
  int64_t user_id = 0;
  int event_id = 0, boss_id = 0, status = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, event_id, boss_id, status, create_time, update_time)
};

// How often the player took one exchange entry.
struct UserEventScenarioExchange {
  int64_t user_id = 0;
  int event_id = 0, exchange_id = 0, exchange_count = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, event_id, exchange_id, exchange_count, create_time, update_time)
};

// The player's multiple-pass purchase state.
struct UserEventScenarioMultipleBuy {
  int64_t user_id = 0;
  int event_id = 0, status = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, event_id, status, create_time, update_time)
};
