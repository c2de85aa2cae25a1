#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Written.h"
#include "Scripts/Common/UserData/ClearRecord.h"

// The player's way up the tower of a camp.
struct UserTower {
  int64_t user_id = 0;
  int camp_id = 0;   // the camp of the road; the road of a camp is the first record with that camp_id
  int floor_id = 0;  // last stage cleared on the road
  Engine::DateTime clear_time;  // time of the clear (ranking entry)
  int myRanking = 0;            // the player's place in the stage's first-clear ranking (ranking entry)
  int unit_position = 0;        // place of an idol in the clearing party (ranking entry)
  int unitid = 0, rank = 0, level = 0, favorite_skin_id = 0, favorite_frame_id = 0, extra_frame_id = 0,
      exclusive_equ_level = 0, is_exclusive_equip = 0;
  int64_t total_power = 0;
  Engine::Written name;
  float equipment_status = 0;  // equipment figure of the entry, as the server gives it
  int favorite_unit_id = 0, guild_emblem_id = 0;
  int content_id = 0;  // content-release id that unlocks the road
  int section_id = 0, next_floor_id = 0, max_floor_id = 0;
  int is_open_day = 0;                     // at least 1 when the road is open today
  int is_unlock = 0;                       // at least 1 when the road is unlocked
  std::string open_day_text;               // the days on which the road opens, for the lock message
  int left_stage_count = 0;                // stages that can still be challenged today
  bool has_challenge_count_limit = false;  // whether the daily stage limit applies
  int max_challenge_count = 0;             // the daily stage limit
  int song_id = 0;                         // the song of the road's battles
  FIELDS(user_id, camp_id, floor_id, clear_time, myRanking, unit_position, unitid, rank, level,
         favorite_skin_id, favorite_frame_id, extra_frame_id, exclusive_equ_level, is_exclusive_equip,
         total_power, name, equipment_status, favorite_unit_id, guild_emblem_id, content_id, section_id,
         next_floor_id, max_floor_id, is_open_day, is_unlock, open_day_text, left_stage_count,
         has_challenge_count_limit, max_challenge_count, song_id)

  bool IsUnlock() const { return is_unlock > 0; }
  bool IsOpenDay() const { return is_open_day > 0; }
  bool CanAccess() const { return IsUnlock() && IsOpenDay(); }
  bool CanChallengeStage(int stageId) const;  // the next one only
  bool IsMaxStage(int stageId) const { return stageId >= max_floor_id; }
};

// A player who has cleared the stage.
struct UserTowerClearRanking {
  int id = 0;
  int64_t user_id = 0;
  int camp_id = 0, floor_id = 0, battle_index = 0;
  Engine::Written name;
  int64_t total_power = 0;
  int favorite_unit_id = 0, favorite_frame_id = 0;
  std::string stats_json;  // the battle's statistics record in JSON (BattleStatsParam)
  FIELDS(id, user_id, camp_id, floor_id, battle_index, name, total_power, favorite_unit_id, favorite_frame_id,
         stats_json)

  ClearRecord ToClearRecord() const { return ClearRecord::Of(*this); }
};

// Another player on the same road.
struct UserTowerChallenger {
  int64_t user_id = 0;
  int next_floor_id = 0, camp_id = 0, favorite_unit_id = 0, favorite_frame_id = 0;
  Engine::Written name;
  int64_t total_power = 0;
  int is_same_guild = 0;  // 1 when in the player's group
  int is_friend = 0;      // 1 when a friend
  FIELDS(user_id, next_floor_id, camp_id, favorite_unit_id, favorite_frame_id, name, total_power,
         is_same_guild, is_friend)
};
