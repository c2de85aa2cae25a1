#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// The player's steps so far.
struct UserEventUnitExchange {
  int64_t user_id = 0;
  int event_id = 0;
  int unit_coin = 0;        // steps paid with unit coins
  int guild_coin = 0;       // steps paid with group coins
  int labyrinth_coin = 0;   // steps paid with labyrinth coins
  int arena_coin = 0;       // steps paid with arena coins
  int item_id = 0;          // the event item paid in directly
  int64_t item_amount = 0;  // steps paid with that item
  FIELDS(user_id, event_id, unit_coin, guild_coin, labyrinth_coin, arena_coin, item_id, item_amount)

  int64_t ExchangeProgressCount() const {
    return unit_coin + guild_coin + labyrinth_coin + arena_coin + item_amount;
  }
};

// The player's progress on one panel.
struct UserEventPanelMission {
  int64_t user_id = 0;
  int event_id = 0, mission_id = 0;
  int64_t count = 0;  // progress toward clear_condition
  int status = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, event_id, mission_id, count, status, create_time, update_time)
};

// How often the player took one exchange entry.
struct UserEventPanelMissionExchange {
  int64_t user_id = 0;
  int event_id = 0, exchange_id = 0;
  int exchange_count = 0;  // times taken
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, event_id, exchange_id, exchange_count, create_time, update_time)
};

// How often the player exchanged one entry.
struct UserEventItemCollectionReward {
  int64_t user_id = 0;
  int event_id = 0, reward_id = 0;
  int exchange_count = 0;  // times exchanged
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, event_id, reward_id, exchange_count, create_time, update_time)
};

// The player's total in one item-collection event.
struct UserEventItemCollectionStatus {
  int64_t user_id = 0;
  int event_id = 0;
  int64_t total_get_count = 0;  // total currency collected in the event
  int get_reward_id = 0;        // highest milestone id claimed
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, event_id, total_get_count, get_reward_id, create_time, update_time)
};
