// The records of the chronicle event's page, of its boss and of the ranking.
#pragma once
#include "Engine/Core/Fields.h"
#include "Engine/Data/Written.h"

struct MstEventChronicle {
  int event_id = 0, reward_item_id = 0, use_item_id = 0, exchange_item_id = 0, dungeon_id = 0,
      prologue_episode_id = 0, jump_gift_pack_category = 0, recommended_reward_item_id = 0,
      recommended_reward_amount = 0;
  FIELDS(event_id, reward_item_id, use_item_id, exchange_item_id, dungeon_id, prologue_episode_id,
         jump_gift_pack_category, recommended_reward_item_id, recommended_reward_amount)
};

// Today's challenges of the boss.
struct UserEventChronicleStatus {
  int event_id = 0, boss_battle_count = 0, boss_battle_count_max = 0;
  FIELDS(event_id, boss_battle_count, boss_battle_count_max)

  int ChallengesLeft() const { return std::max(0, boss_battle_count_max - boss_battle_count); }
};

struct MstEventChronicleBoss {
  int event_id = 0, boss_id = 0;
  int enemy_group_id = 0;  // its first unit is the boss
  int open_pass_day = 0, image_unit_id = 0;
  std::string name, desc;
  int is_open = 0, cleared = 0;
  FIELDS(event_id, boss_id, enemy_group_id, open_pass_day, image_unit_id, name, desc, is_open, cleared)
};

// A band of ranks that earn the same rewards; `ranking_upper` is the best of them.
struct MstEventChronicleBossRanking {
  int event_id = 0, boss_id = 0, ranking_upper = 0, ranking_lower = 0, reward_set_id = 0;
  FIELDS(event_id, boss_id, ranking_upper, ranking_lower, reward_set_id)

  bool Contains(int rank) const { return ranking_upper <= rank && rank <= ranking_lower; }
};

struct MstEventChronicleBossRankingReward {
  int reward_set_id = 0, reward_id = 0, gift_type = 0, gift_id = 0;
  int64_t amount = 0;
  int detail_id_1 = 0, detail_id_2 = 0;
  FIELDS(reward_set_id, reward_id, gift_type, gift_id, amount, detail_id_1, detail_id_2)
};

// The player's own entry of the ranking.
struct UserEventChronicleBossRanking {
  int64_t user_id = 0;
  int server_id = 0, event_id = 0, boss_id = 0;
  int64_t point = 0;
  int rank = 0;
  FIELDS(user_id, server_id, event_id, boss_id, point, rank)

  bool IsRanked() const { return rank > 0; }
};

struct EventChronicleBossRanking {
  int64_t user_id = 0;
  int server_id = 0, event_id = 0, boss_id = 0;
  int64_t point = 0;
  Engine::Written name;
  int favorite_unit_id = 0, favorite_frame_id = 0, rank = 0;
  FIELDS(user_id, server_id, event_id, boss_id, point, name, favorite_unit_id, favorite_frame_id, rank)
};
