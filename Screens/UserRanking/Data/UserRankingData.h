// The records of the players' rankings.
#pragma once
#include "Engine/Core/Fields.h"
#include "Engine/Data/Written.h"
#include "Scripts/Const/UserConst.h"

// One entry, with the values of all rankings.
struct UserRankingData {
  int64_t user_id = 0, total_power = 0;
  int liked = 0, can_like = 0;
  int camp_cor_pt = 0, camp_bri_pt = 0, camp_tev_pt = 0, camp_dur_pt = 0;
  int stage_area_id = 0, stage_stage_id = 0, tower_floor_id = 0;  // 0: does not take part
  FIELDS(user_id, total_power, liked, can_like, camp_cor_pt, camp_bri_pt, camp_tev_pt, camp_dur_pt,
         stage_area_id, stage_stage_id, tower_floor_id)
  std::string GetViewDataStr(UserRankingConst::MenuEnum menu) const;
};

struct RankingUserInfo {
  int64_t user_id = 0;
  Engine::Written name;
  int favorite_unit_id = 0, favorite_skin_id = 0, favorite_frame_id = 0, extra_frame_id = 0;
  int64_t total_power = 0;
  FIELDS(user_id, name, favorite_unit_id, favorite_skin_id, favorite_frame_id, extra_frame_id, total_power)
};

// A threshold whose prize everybody may claim once somebody of the server has reached it.
struct RewardWinningData {
  int reward_id = 0;
  int64_t achievement = 0;
  FIELDS(reward_id, achievement)
  std::string Describe(UserRankingConst::MenuEnum menu) const;
};

struct TopLogUser {
  std::string time;
  int ranking = 0;  // 1: was there first
  int64_t user_id = 0;
  FIELDS(time, ranking, user_id)
};

// Those who reached a threshold first.
struct RankingLog {
  int ranking_id = 0, reward_id = 0, server_id = 0;
  std::string top5_log_json;
  FIELDS(ranking_id, reward_id, server_id, top5_log_json)
  std::vector<TopLogUser> TopLogUserList() const;
};

struct RankingRewardStatus {
  int ranking_id = 0;
  std::string reward_received_info;  // a decimal number of any size; bit n stands for reward n
  FIELDS(ranking_id, reward_received_info)
  bool IsObtained(int rewardId) const;
};

// One ranking of one server, or of all.
struct RankingBoard {
  std::vector<UserRankingData> RankingList;  // the best first
  std::vector<RankingUserInfo> UserList;
  std::vector<::RankingLog> RankingLog;
  FIELDS(RankingList, UserList, RankingLog)
  RankingUserInfo ProfileOf(int64_t userId) const;  // only the id when there is none
  int RankOf(int64_t userId) const;                 // 0: not in the list
};
