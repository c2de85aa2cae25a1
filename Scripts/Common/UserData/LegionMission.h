#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Engine/Data/Written.h"

struct MstLegionMissionRewardLot;

// The player's progress on one class mission.
struct UserLegionClassMission {
  int64_t user_id = 0;
  int mission_type = 0, mission_id = 0;
  std::string detail;
  int64_t clear_condition = 0;  // count to reach (the gauge's full length)
  int64_t clear_count = 0;
  int complete_mission_id = 0;  // mission completed through this record
  bool is_completed = false;    // the mission's reward has been taken (the row greys out)
  FIELDS(user_id, mission_type, mission_id, detail, clear_condition, clear_count, complete_mission_id,
         is_completed)

  bool IsCleared() const { return clear_count >= clear_condition; }
};

// The community's progress on one mission.
struct LegionMission {
  int64_t legion_id = 0;  // tour community
  int mission_id = 0, clear_count = 0;
  std::string lot_result_csv;
  FIELDS(legion_id, mission_id, clear_count, lot_result_csv)

  bool IsClear() const { return !lot_result_csv.empty(); }
  std::vector<int64_t> LotResult() const;
};

// A line of the odds window: a heading or two prizes.
struct LegionMissionProbParts {
  int viewType = 0;  // VIEW_TYPE_HEADER (0): a lot-rank header; VIEW_TYPE_ITEM (1): a row of up to two prizes
  int rarity = 0;
  float sumRatio = 0;  // sum of the weights of the header's rank
  bool isIncentive = false;
  int indexIncentive = 0;
  int gift_type_1 = 0, gift_id_1 = 0, detail_id_1_1 = 0,
      detail_id_2_1 = 0;  // reward of the first prize: kind, id, two details
  int64_t amount_1 = 0;
  double probability_1 = 0;  // chance of the first prize within its rank, as a fraction
  int item_id_1 = 0;
  int64_t price_1 = 0;
  int gift_type_2 = 0, gift_id_2 = 0, detail_id_1_2 = 0, detail_id_2_2 = 0;
  int64_t amount_2 = 0;
  double probability_2 = 0;
  int item_id_2 = 0;
  int64_t price_2 = 0;
  bool bg_index = false;  // the row uses the alternate background colour

  static constexpr int VIEW_TYPE_HEADER = 0, VIEW_TYPE_ITEM = 1;
  static constexpr float SUM_RATIO_PROBABILITY = 100;
  LegionMissionProbParts() = default;
  LegionMissionProbParts(int rarity, float sumRatio)
      : viewType(VIEW_TYPE_HEADER), rarity(rarity), sumRatio(sumRatio) {}
  LegionMissionProbParts(const MstLegionMissionRewardLot* first, const MstLegionMissionRewardLot* second,
                         float sumRatio, bool isBgColor);
};

// A community's place in a progress ranking.
struct LegionProgressRanking {
  int64_t legion_id = 0;  // tour community
  int legion_season_id = 0, ranking_id = 0;
  int64_t rank = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(legion_id, legion_season_id, ranking_id, rank, create_time, update_time)
};

// A community's line of the boss-damage ranking.
struct LegionDamageRanking {
  int64_t legion_id = 0;  // tour community
  int legion_season_id = 0, rank = 0;
  int send_reward = 0;  // the band's rewards have been sent
  Engine::Written name;
  int member_count = 0, emblem_id = 0;
  int64_t total_damage = 0;  // damage dealt to bosses
  int cycle = 0;  // number of rounds of the final boss that the community reached, shown beside the damage
  Engine::DateTime create_time, update_time;
  FIELDS(legion_id, legion_season_id, rank, send_reward, name, member_count, emblem_id, total_damage, cycle,
         create_time, update_time)
};

// The declared record of one bid-lottery goods of the community's trade shop.
struct LegionTrade {
  int64_t legion_id = 0;  // tour community
  int64_t trade_id = 0;
  int shop_trade_id = 0;
  int64_t top_user_id = 0;  // member holding the highest number
  Engine::DateTime limit_time, create_time, update_time;
  FIELDS(legion_id, trade_id, shop_trade_id, top_user_id, limit_time, create_time, update_time)
};

// One member's drawn number in a finished lottery.
struct LegionTradeHistory {
  int64_t trade_id = 0, user_id = 0;
  int score = 0;     // number the member drew
  int notified = 0;  // the member has been told the result
  Engine::DateTime create_time, update_time;
  FIELDS(trade_id, user_id, score, notified, create_time, update_time)
};
