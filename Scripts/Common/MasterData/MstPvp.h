#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"

// A bracket of ranks, both ends included, and its rewards.
struct MstPvpRanking {
  int id = 0, grade = 0;
  int type = 0;           // reward kind; the points league uses 1 and 2 for its daily and season rewards
  int ranking_upper = 0;  // best rank of the bracket
  int ranking_lower = 0;  // worst rank of the bracket (inclusive: ranking_upper ≤ rank ≤ ranking_lower)
  int reward_id = 0;
  FIELDS(id, grade, type, ranking_upper, ranking_lower, reward_id)
};

struct MstPvpReward {
  int reward_id = 0, inner_id = 0, item_type = 0, item_id = 0;
  int64_t amount = 0;
  FIELDS(reward_id, inner_id, item_type, item_id, amount)
};

struct MstPvpWinRewardLot {
  int grade = 0, inner_id = 0, ratio = 0, item_type = 0, item_id = 0;
  int64_t amount = 0;
  FIELDS(grade, inner_id, ratio, item_type, item_id, amount)
};

struct MstPvpBattleReward {
  int reward_id = 0;
  int battle_count = 0;  // number of season battles that earns it
  int gift_type = 0, gift_id = 0;
  int64_t amount = 0;
  FIELDS(reward_id, battle_count, gift_type, gift_id, amount)
};
