#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Written.h"

// A battle of the points league.
struct UserPvpHistory {
  int64_t id = 0;  // history entry id
  int64_t user_id = 0, rival_user_id = 0;
  int season_id = 0, entry_day = 0, grade = 0, point = 0;
  int change_point = 0;      // the player's points gained by the battle (negative: lost)
  int is_win = 0;            // 1 when the player won
  int favorite_unit_id = 0;  // the opponent's favourite idol (shown as the icon)
  int favorite_frame_id = 0;
  bool is_rematched = false;  // a rematch against this entry has been fought
  Engine::Written name;
  int64_t power = 0;  // the opponent's party power
  int rand_seed = 0;  // random seed of the battle, for replay
  std::string stats_json, settings_json, unit_list_json;
  Engine::DateTime create_time, update_time;
  FIELDS(id, user_id, rival_user_id, season_id, entry_day, grade, point, change_point, is_win,
         favorite_unit_id, favorite_frame_id, is_rematched, name, power, rand_seed, stats_json, settings_json,
         unit_list_json, create_time, update_time)
};

// A battle of the high league.
struct UserPvpHighHistory {
  int64_t id = 0;  // history entry id
  int64_t user_id = 0, rival_user_id = 0;
  int season_id = 0, league_rank = 0, rank = 0;
  int add_coin = 0;  // arena coin gained
  int is_win = 0;    // 1 when the player won
  int favorite_unit_id = 0, favorite_frame_id = 0;
  Engine::Written name;
  int64_t power = 0;  // the opponent's party power
  FIELDS(id, user_id, rival_user_id, season_id, league_rank, rank, add_coin, is_win, favorite_unit_id,
         favorite_frame_id, name, power)
};

// One ranking line.
struct UserPvpRanking {
  int64_t user_id = 0;
  int point = 0, rank = 0, rank_in_guild = 0, favorite_unit_id = 0, favorite_skin_id = 0,
      favorite_frame_id = 0, extra_frame_id = 0;
  int64_t power = 0;
  int is_friend = 0;        // 1 when a friend of the player
  int is_guild_member = 0;  // 1 when in the player's group
  int league_rank = 0, main_league_rank = 0;
  Engine::Written name;
  FIELDS(user_id, point, rank, rank_in_guild, favorite_unit_id, favorite_skin_id, favorite_frame_id,
         extra_frame_id, power, is_friend, is_guild_member, league_rank, main_league_rank, name)
};

// What the star stage gives to every idol.
struct UserPvpGloryBuff {
  int level = 0;  // glory-buff level; 0 none
  int hp = 0, atk = 0;
  int hp_rate = 0;  // HP rate, in hundredths of a percent of the idol's base HP
  int atk_rate = 0;
  FIELDS(level, hp, atk, hp_rate, atk_rate)
};
