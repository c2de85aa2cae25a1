#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// An unlocked hunt stage of the group.
struct GuildHuntUnlock {
  int64_t guild_id = 0;
  int day_id = 0, stage_id = 0;
  int64_t largest_damage = 0;
  int64_t user_id = 0;  // member who unlocked it
  Engine::DateTime open_time, close_time, reset_time, create_time, update_time;
  FIELDS(guild_id, day_id, stage_id, largest_damage, user_id, open_time, close_time, reset_time, create_time,
         update_time)
};

// One hunt battle of a member.
struct GuildHuntLog {
  int64_t id = 0, guild_id = 0;
  int stage_id = 0;
  int64_t user_id = 0;
  int favorite_unit_id = 0;
  int64_t damage = 0;
  std::string detail;
  std::string param_json;  // the battle's parameters, as JSON text
  std::string stats_json;  // the battle's statistics, as the battle statistics JSON of the statistics window
  std::string settings_json, unit_list_json;
  Engine::DateTime create_time, update_time;
  FIELDS(id, guild_id, stage_id, user_id, favorite_unit_id, damage, detail, param_json, stats_json,
         settings_json, unit_list_json, create_time, update_time)
};

// The player's tries on a hunt stage.
struct UserGuildHuntStatus {
  int64_t user_id = 0;
  int stage_id = 0;
  int remaining_count = 0;        // tries left on the stage
  int challenge_count_max = 0;    // most tries on the stage
  int64_t last_total_damage = 0;  // total damage of the player's last try; above 0 once the stage was tried
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, stage_id, remaining_count, challenge_count_max, last_total_damage, create_time, update_time)
};
