#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// The state of one cell of the community's map.
struct UserLegionMapStatus {
  int64_t legion_id = 0;  // tour community whose map this is
  int x = 0, y = 0;
  TODO /*`ConstLegion::UserCellState`*/ state;
  int64_t user_id = 0;       // player who holds the cell or fights for it; 0 for nobody
  int is_camp = 0;           // above 0 when the cell is its holder's camp
  int64_t user_unit_id = 0;  // owned-unit id of the idol stationed on the cell; 0 for none
  int battle_progress = 0;
  bool is_battle_started = false;    // a battle for the cell has been started
  Engine::DateTime get_energy_time;  // when the holder last collected the cell's energy
  Engine::DateTime get_weapon_time;  // when the holder last collected the cell's materials
  Engine::DateTime last_battle_time;
  int energy_base_amount_per_hour = 0;
  int energy_amount_up_rate = 0;     // yield factor in ten-thousandths (10000 = × 1)
  Engine::DateTime energy_end_time;  // the cell yields nothing after this time
  FIELDS(legion_id, x, y, state, user_id, is_camp, user_unit_id, battle_progress, is_battle_started,
         get_energy_time, get_weapon_time, last_battle_time, energy_base_amount_per_hour,
         energy_amount_up_rate, energy_end_time)
};
