#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/GiftData.h"

struct MstItem;

// One exchange entry.
struct MstEventItemCollectionReward {
  int event_id = 0, reward_id = 0;
  int reward_group_id = 0;  // key of the gifts of the entry in MstEventItemCollectionRewardGroup
  int prev_reward_id = 0;   // entry that must have been exchanged at least once before this one; 0 for none
  int use_item_id = 0;      // item paid (the event currency)
  int64_t use_item_amount = 0;  // normal price
  int64_t sp_use_item_amount = 0;
  int exchange_count_limit = 0;  // how often the entry can be exchanged
  FIELDS(event_id, reward_id, reward_group_id, prev_reward_id, use_item_id, use_item_amount,
         sp_use_item_amount, exchange_count_limit)

  bool IsSP() const { return sp_use_item_amount > 0; }
  int64_t UseItemAmount() const { return sp_use_item_amount >= 1 ? sp_use_item_amount : use_item_amount; }
};

// One gift of an entry or milestone.
struct MstEventItemCollectionRewardGroup {
  int event_id = 0, reward_group_id = 0, gift_type = 0, gift_id = 0;
  int64_t amount = 0;
  FIELDS(event_id, reward_group_id, gift_type, gift_id, amount)

  ::GiftData::GiftType GiftType() const { return ::GiftData::GiftType(gift_type); }
  bool IsItem() const { return GiftType() == ::GiftData::GiftType::ITEM; }
  const ::MstItem* MstItem() const;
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
