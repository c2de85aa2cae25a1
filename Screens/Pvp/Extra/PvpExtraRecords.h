// What the server has told of the grand prix. A reply replaces the records that it carries and leaves the
// others.
#pragma once
#include "Engine/Data/Written.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Scripts/Common/MasterData/Table.h"

struct PvpExtraSeason {
  int season_id = 0;  // below 1: no grand prix is held
  int enable = 0;
  Engine::DateTime open, close_qualify, open_final_tournament, lock_party, open_best_32, open_best_16,
      open_best_8, open_best_4, open_best_2, open_best_1, close;
  int phase = 0;  // AppConstData::Pvp::ExtraPhase
  std::string phase_name;
  int enable_bet = 0, enable_edit_party = 0, is_joined = 0, badge_bet_reward = 0;
  FIELDS(season_id, enable, open, close_qualify, open_final_tournament, lock_party, open_best_32,
         open_best_16, open_best_8, open_best_4, open_best_2, open_best_1, close, phase, phase_name,
         enable_bet, enable_edit_party, is_joined, badge_bet_reward)
};

struct PvpExtraQualifyRanking {
  int64_t user_id = 0;
  int season_id = 0, pool_id = 0, point = 0;
  Engine::Written name;
  int favorite_unit_id = 0, favorite_frame_id = 0;
  int64_t total_power = 0;
  int rank = 0;
  FIELDS(user_id, season_id, pool_id, point, name, favorite_unit_id, favorite_frame_id, total_power, rank)
};

struct MstPvpExtraRank {
  int rank_id = 0;  // 1 is the lowest
  std::string rank_name;
  int point_min = 0, point_max = 0, limit_count = 0, first_reward_gem = 0, first_reward_coin = 0;
  FIELDS(rank_id, rank_name, point_min, point_max, limit_count, first_reward_gem, first_reward_coin)
  static constexpr auto KEY = &MstPvpExtraRank::rank_id;
  static constexpr auto ICON_PATH = "PvpExtra/Rank/grandprix_icon_rank{0:D2}.png";
};

struct UserPvpExtra {
  int season_id = 0, pool_id = 0;
  int battle_count = 0, win_count = 0;  // of today
  int win_streak = 0, rank_id_max = 0, use_point = 0, qualify_free_battle_count = 0,
      qualify_battle_count_max = 0;
  std::vector<int> qualify_use_gem;  // the price of each battle; the last holds for all later ones
  FIELDS(season_id, pool_id, battle_count, win_count, win_streak, rank_id_max, use_point,
         qualify_free_battle_count, qualify_battle_count_max, qualify_use_gem)
  int GetQualifyUseGem(int battleCount) const {
    return qualify_use_gem.empty()
               ? 0
               : qualify_use_gem[std::min(size_t(battleCount), qualify_use_gem.size() - 1)];
  }
  int FreeBattlesLeft() const { return std::max(qualify_free_battle_count - battle_count, 0); }
};

struct UserPvpExtraRanking {
  int64_t user_id = 0;
  int season_id = 0, pool_id = 0, point = 0;
  int rank = 0;     // the place; below 1: not taking part
  int rank_id = 0;  // 0 before the first battle
  std::string rank_name;
  FIELDS(user_id, season_id, pool_id, point, rank, rank_id, rank_name)
};

struct UserPvpExtraHistory {
  int season_id = 0, log_id = 0;
  int64_t rival_user_id = 0;
  int rival_user_favorite_unit_id = 0, rival_user_favorite_frame_id = 0;
  Engine::Written rival_user_name;
  int64_t rival_user_total_power = 0;
  int rival_user_point = 0, change_point = 0, is_self = 0, is_win = 0, is_seen = 0;
  std::string stats_json;
  FIELDS(season_id, log_id, rival_user_id, rival_user_favorite_unit_id, rival_user_favorite_frame_id,
         rival_user_name, rival_user_total_power, rival_user_point, change_point, is_self, is_win, is_seen,
         stats_json)
};

struct UserPvpExtraDailyReward {
  static constexpr int CONDITION_TYPE_PLAY = 1, CONDITION_TYPE_WIN = 2;
  int condition_type = 0, condition_count = 0, item_id = 0, amount = 0, receivable = 0, received = 0;
  FIELDS(condition_type, condition_count, item_id, amount, receivable, received)
};

struct UserPvpExtraSeasonReward {
  int rank_id = 0, receivable = 0, received = 0;
  FIELDS(rank_id, receivable, received)
};

struct PvpExtraRecords {
  PvpExtraSeason Season;
  Table<PvpExtraQualifyRanking> QualifyRankingList;
  Table<MstPvpExtraRank> RankList;
  UserPvpExtra User;
  UserPvpExtraRanking UserRanking;
  Table<UserPvpExtraHistory> HistoryList;
  std::vector<UserPvpExtraDailyReward> DailyRewardList;
  std::vector<UserPvpExtraSeasonReward> SeasonRewardList;
  PvpMatch::Parties PartyAttack, PartyDefense;
  bool IsQualifyHistoryBadgeOn = false;

  void ReadAPIResult(const Engine::Value& reply);
  bool HasDailyReward() const;
  bool HasSeasonReward() const;
};
