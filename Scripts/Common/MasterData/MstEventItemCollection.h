#pragma once

#include "Engine/Core/Fields.h"

// One exchange entry.
struct MstEventItemCollectionReward {
  int event_id = 0, reward_id = 0;
  int reward_group_id = 0;  // key of the gifts of the entry in MstEventItemCollectionRewardGroup
  int prev_reward_id = 0;   // entry that must have been exchanged at least once before this one; 0 for none
  int use_item_id = 0;      // item paid (the event currency)
  int use_item_amount = 0;  // normal price
  int sp_use_item_amount = 0;
  int exchange_count_limit = 0;  // how often the entry can be exchanged
  FIELDS(event_id, reward_id, reward_group_id, prev_reward_id, use_item_id, use_item_amount,
         sp_use_item_amount, exchange_count_limit)
};

// One gift of an entry or milestone.
struct MstEventItemCollectionRewardGroup {
  int event_id = 0, reward_group_id = 0, gift_type = 0, gift_id = 0, amount = 0;
  FIELDS(event_id, reward_group_id, gift_type, gift_id, amount)
};

// One milestone of the total collected.
struct MstEventItemCollectionTotalReward {
  int event_id = 0;
  int reward_id = 0;         // milestone id; milestones are claimed in ascending id
  int reward_group_id = 0;   // key of the milestone's gifts
  int total_get_count = 0;   // total currency collected that reaches the milestone
  bool is_received = false;  // milestone claimed; recomputed by the client after each load
  bool is_achieved = false;  // milestone reached; recomputed by the client after each load
  FIELDS(event_id, reward_id, reward_group_id, total_get_count, is_received, is_achieved)
};
