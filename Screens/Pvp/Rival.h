// Another player whose stored defense parties can be fought.
#pragma once
#include "Engine/Data/Written.h"
#include "Screens/Battle/Data/UnitParams.h"

struct Rival {
  using Party = std::vector<UnitParams::Record>;
  int64_t user_id = 0;
  int favorite_unit_id = 0, favorite_frame_id = 0, favorite_skin_id = 0, extra_frame_id = 0;
  int rank = 0;  // below 1: not in the ranking
  int64_t power = 0;
  int point = 0;
  Engine::Written name;
  int league_rank = 0, main_league_rank = 0, is_friend = 0, is_guild_member = 0, battle_add_point = 0;
  int coin_add = 0;  // arena coin per hour
  FIELDS(user_id, favorite_unit_id, favorite_frame_id, favorite_skin_id, extra_frame_id, rank, power, point,
         name, league_rank, main_league_rank, is_friend, is_guild_member, battle_add_point, coin_add)
  std::vector<Party> unit_param_list;

  // With the one party that the entry lists as "EnemyInfoList".
  static Rival WithParty(const Engine::Value& entry);
  void AddParty(const Engine::Value& units);
  // From a map of "EnemyInfoList0", "EnemyInfoList1" and so on.
  void SetParties(const Engine::Value& lists, int count);
};
