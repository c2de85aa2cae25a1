// What the server tells of a raid.
#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Written.h"

// One of the groups that fight the same boss.
struct GuildRaidMatching {
  int64_t raid_id = 0, match_id = 0;
  int match_index = 0;
  int64_t guild_id = 0, total_damage = 0;
  int emblem_id = 0;  // 0 or less: none
  Engine::Written name;
  FIELDS(raid_id, match_id, match_index, guild_id, total_damage, emblem_id, name)
};

// One challenge of a member.
struct GuildRaidRecord {
  uint64_t record_id = 0, guild_id = 0, raid_id = 0;
  int64_t user_id = 0;
  uint64_t total_damage = 0;
  std::string stats_json, settings_json, unit_list_json;
  int favorite_unit_id = 0;
  Engine::Written user_name;
  Engine::DateTime create_time;
  FIELDS(record_id, guild_id, raid_id, user_id, total_damage, stats_json, settings_json, unit_list_json,
         favorite_unit_id, user_name, create_time)
};

// A member's place within the group.
struct GuildRaidRankingData {
  uint64_t guild_id = 0, raid_id = 0;
  int64_t user_id = 0;
  int ranking = 0;
  uint64_t record_id = 0;
  Engine::DateTime start_time, end_time;
  FIELDS(guild_id, raid_id, user_id, ranking, record_id, start_time, end_time)
};

// The player's own state.
struct UserRaidData {
  uint64_t raid_id = 0;
  int is_penalty = 0;
  int challenge_count = 0;  // that are left
  int recovery_count = 0;   // resets that were bought
  int64_t total_damage = 0, today_total_damage = 0;
  Engine::DateTime reset_time;
  FIELDS(raid_id, is_penalty, challenge_count, recovery_count, total_damage, today_total_damage, reset_time)

  bool IsPenalty() const { return is_penalty == 1; }
};
