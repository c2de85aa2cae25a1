// What the server tells of a group's fund.
#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

struct MstGuildFundProject {
  int project_id = 0, rank = 0;
  std::string name, detail;
  int64_t amount = 0;  // support points at which it is achieved
  int image_id = 0;
  FIELDS(project_id, rank, name, detail, amount, image_id)
};

// One way of investing.
struct MstGuildFundPrice {
  int type = 0;
  int count_max = 0;  // until the next reset
  int use_item_id = 0;
  int64_t use_amount = 0;
  int add_fund = 0;       // support points, before the bonus
  int reward_amount = 0;  // group coins for the investor
  std::string name;
  FIELDS(type, count_max, use_item_id, use_amount, add_fund, reward_amount, name)

  int PointsAt(int bonusRatio) const;
};

// One tier of the bonus that the members' purchases in the shop bring.
struct MstGuildFundBonus {
  static constexpr int NO_BONUS_RATIO = 100;
  int purchase_member_count = 0, reward_count = 0, is_random = 0, ration = 0;
  int invest_bonus_ratio = 0;  // in percent
  std::string detail;
  FIELDS(purchase_member_count, reward_count, is_random, ration, invest_bonus_ratio, detail)
};

struct MstGuildFundReward {
  int project_id = 0;
  int reward_id = 0;  // its group, from 1
  int reward_index = 0, item_type = 0, item_id = 0;
  int64_t amount = 0;
  int detail_id_1 = 0, detail_id_2 = 0, is_rare = 0;
  FIELDS(project_id, reward_id, reward_index, item_type, item_id, amount, detail_id_1, detail_id_2, is_rare)
};

// How often the player has invested in each way since its last reset.
struct UserGuildFundStatus {
  int64_t user_id = 0;
  int fund_count_1 = 0, fund_count_2 = 0, fund_count_3 = 0;
  Engine::DateTime last_fund_time;
  FIELDS(user_id, fund_count_1, fund_count_2, fund_count_3, last_fund_time)
};

// One run of a project.
struct GuildFund {
  int64_t guild_id = 0;
  int fund_id = 0, project_id = 0;
  int64_t total_amount = 0;
  Engine::DateTime start_time, achieved_time;
  int reward_count = 0;
  FIELDS(guild_id, fund_id, project_id, total_amount, start_time, achieved_time, reward_count)
};

// One investment.
struct GuildFundLog {
  int64_t guild_id = 0;
  int fund_id = 0;
  int64_t user_id = 0, amount = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(guild_id, fund_id, user_id, amount, create_time, update_time)
};

// All that one member has invested in one run.
struct GuildFundMemberInvested {
  int64_t user_id = 0, amount = 0;
  FIELDS(user_id, amount)
};
