#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/MasterData/Table.h"

// One VIP level.
struct MstVipLevel {
  int level = 0;
  int64_t point = 0;  // VIP points needed to go from this level to the next
  int gift_set_id = 0;
  int auto_reward_hour = 0;  // hours of idle income that accumulate at most
  int auto_reward_bonus = 0, labyrinth_coin_bonus = 0;
  int64_t labyrinth_gold_bonus = 0;
  int arena_free = 0, max_quick_count = 0;
  int guild_hunt_add = 0;  // group-hunt challenges added to the base of 2
  int max_additional_ticket_count = 0, survival_coin_pbm_boost_ratio = 0;
  std::string detail_text;
  FIELDS(level, point, gift_set_id, auto_reward_hour, auto_reward_bonus, labyrinth_coin_bonus,
         labyrinth_gold_bonus, arena_free, max_quick_count, guild_hunt_add, max_additional_ticket_count,
         survival_coin_pbm_boost_ratio, detail_text)
  static constexpr auto KEY = &MstVipLevel::level;

  static constexpr int MIN_LEVEL = 0;
  static const MstVipLevel* getDataByLevel(int level,
                                           const Table<MstVipLevel>& mstVipLevelList);  // else the highest
  static int64_t getNeedPointToLevel(int level, const Table<MstVipLevel>& mstVipLevelList);
};

// One gift of a level's set.
struct MstVipLevelGiftSet {
  int id = 0, gift_set_id = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(id, gift_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount)
};
