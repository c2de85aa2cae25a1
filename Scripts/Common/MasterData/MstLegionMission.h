#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/GiftData.h"

// One community mission.
struct MstLegionMission {
  int mission_id = 0;
  int clear_condition = 0;  // count to reach
  int priority = 0;
  std::string description;
  FIELDS(mission_id, clear_condition, priority, description)
};

// The reward of a community mission: tickets of a lot rank.
struct MstLegionMissionReward {
  int mission_id = 0;
  int reward_subset = 0;  // reward row within the mission
  int item_id = 0;
  int lot_rank = 0;  // lot rank from which the mission's prizes are drawn
  int64_t amount = 0;
  FIELDS(mission_id, reward_subset, item_id, lot_rank, amount)
};

// One prize of a lot rank.
struct MstLegionMissionRewardLot {
  int64_t id = 0;  // key; the ids listed in LegionMission::lot_result_csv
  int lot_rank = 0;
  int shop_trade_id = 0;  // trade-shop goods that the prize stands for
  int64_t ratio = 0;      // weight of the prize within its rank
  int item_id = 0, gift_item_id = 0;
  int64_t quantity = 0, price = 0;
  FIELDS(id, lot_rank, shop_trade_id, ratio, item_id, gift_item_id, quantity, price)

  GiftData ToGiftData() const { return {GiftData::GiftType::ITEM, gift_item_id, quantity}; }
};

// A progress ranking of the season.
struct MstLegionProgressRanking {
  int ranking_id = 0;
  int condition_type = 0;  // kind of progress ranked
  int condition_param_1 = 0;
  int64_t condition_count = 0;
  int required_user_count = 0, reward_set_id = 0;
  std::string description;
  FIELDS(ranking_id, condition_type, condition_param_1, condition_count, required_user_count, reward_set_id,
         description)
};

// A reward band of the boss-damage ranking.
struct MstLegionBossDamageRanking {
  int legion_season_id = 0;
  int ranking_upper = 0;  // best place of the band
  // Worst place of the band; a place p is in the band when ranking_upper ≤ p ≤ ranking_lower.
  int ranking_lower = 0;
  int legion_reward_set_id = 0;  // reward set of the band (MstLegionBossDamageRankingReward::reward_set_id)
  int guild_emblem_id = 0;       // group emblem granted to the band's communities
  FIELDS(legion_season_id, ranking_upper, ranking_lower, legion_reward_set_id, guild_emblem_id)
};

// One reward of a set.
struct MstLegionBossDamageRankingReward {
  int reward_set_id = 0, subset = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(reward_set_id, subset, gift_type, gift_id, detail_id_1, detail_id_2, amount)
};
