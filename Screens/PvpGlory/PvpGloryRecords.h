// The records of the star stage and of its hall of fame, as replies carry them.
#pragma once
#include "Engine/Data/Written.h"
#include "Engine/Engine.h"

struct UserPvpGlory {
  static constexpr int BATTLE_COUNT_MAX = 3;  // free challenges
  int season_id = 0, can_battle = 0, position = 0;
  int battle_count = 0, added_battle_count = 0;  // challenges used, and bought
  int recover_count = 0, is_player = 0;
  Engine::DateTime recover_time;
  FIELDS(season_id, can_battle, position, battle_count, added_battle_count, recover_count, is_player,
         recover_time)
  bool IsPlayer() const { return is_player != 0; }
  int ChallengesLeft() const { return BATTLE_COUNT_MAX + added_battle_count - battle_count; }
};

// What the player's rank earns as time passes.
struct UserPvpGloryAutoReward {
  int season_id = 0;
  int saved_amount = 0;     // at `start_time`
  int second_for_coin = 0;  // below 1: nothing accrues
  Engine::DateTime start_time, end_time;
  int coin_max = 0;
  FIELDS(season_id, saved_amount, second_for_coin, start_time, end_time, coin_max)
};

struct MstPvpGloryAddBattleCountCost {
  int recover_count = 0;  // 1 prices the first extra challenge
  int cost = 0;
  FIELDS(recover_count, cost)
};

struct PvpGloryRival {
  int64_t user_id = 0;  // negative: played by the computer
  int favorite_unit_id = 0, favorite_frame_id = 0, server_id = 0, level = 0, rank = 0;
  int64_t total_power = 0;
  Engine::Written name;
  int can_battle = 0;
  int64_t guild_id = 0;
  int mutual_follower_count = 0, mutual_follower_max = 0, common_follower_count = 0, common_follower_max = 0;
  FIELDS(user_id, favorite_unit_id, favorite_frame_id, server_id, level, rank, total_power, name, can_battle,
         guild_id, mutual_follower_count, mutual_follower_max, common_follower_count, common_follower_max)
  bool IsNpc() const { return user_id < 0; }
};

// The ranker whom the player follows.
struct PvpGloryFollowingUserData : PvpGloryRival {
  int season_id = 0, follow_type = 0;
  FIELDS_OF(PvpGloryRival, season_id, follow_type)
};

// One of a ranker's followers.
struct UserPublicPvpGloryFollow {
  int season_id = 0, rank = 0, follow_id = 0;
  int64_t follower_user_id = 0;
  Engine::Written follower_user_name;
  Engine::DateTime follow_time;
  int favorite_unit_id = 0, favorite_frame_id = 0;
  int64_t guild_id = 0;
  int server_id = 0;
  int64_t total_power = 0;
  int follow_type = 0;
  FIELDS(season_id, rank, follow_id, follower_user_id, follower_user_name, follow_time, favorite_unit_id,
         favorite_frame_id, guild_id, server_id, total_power, follow_type)
};

// A request for a mutual follow that waits for the player's answer.
struct UserPvpGloryFollowerRequest {
  int64_t user_id = 0;
  int season_id = 0;
  int64_t follower_user_id = 0;
  int level = 0, favorite_unit_id = 0, favorite_frame_id = 0;
  int64_t guild_id = 0, total_power = 0;
  Engine::Written name;
  FIELDS(user_id, season_id, follower_user_id, level, favorite_unit_id, favorite_frame_id, guild_id,
         total_power, name)
};

// One that the player has sent.
struct UserPvpGloryFollowRequest {
  int64_t user_id = 0;  // the ranker
  int season_id = 0, follow_type = 0, rank = 0, accepted = 0;
  Engine::DateTime accepted_time, receive_time;
  FIELDS(user_id, season_id, follow_type, rank, accepted, accepted_time, receive_time)
};
