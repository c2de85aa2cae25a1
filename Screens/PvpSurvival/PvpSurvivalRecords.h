// The records of the survival stage besides its areas, as replies carry them.
#pragma once
#include "Engine/Data/Written.h"
#include "Engine/Engine.h"

namespace ConstPvpSurvival {
inline constexpr int COIN = 1030008;
inline constexpr auto COLOR_LIMITED_BOOST_HEX = "#ffbe64";
// The same colour as the hex string above, since ff, be and 64 are 255, 190 and 100. A change to
// one must be made to the other, or text markup and tinted parts will differ.
inline constexpr Engine::Color COLOR_LIMITED_BOOST{255, 190, 100};
// Numbers as the server sends them, with 1 for success and negatives for refusals. They must not
// be renumbered, because the reply's integer is cast straight to this type.
enum class ValidateResult {
  OK = 1,
  UNKNOWN = -1,
  LOCKED = -2,
  GUARD = -3,
  OUT_OF_RANGE = -4,
  EXISTS_SELF = -5,
  EXISTS_OTHERS = -6,
  MISMATCH_USER_ID = -7,
  NOT_EXISTS_AREA = -9
};
}  // namespace ConstPvpSurvival

// The server's verdict on an action.
struct PvpSurvivalValidateMessage {
  // Starts as OK, so a verdict that nothing has filled in counts as accepted.
  int validate_result = int(ConstPvpSurvival::ValidateResult::OK);
  std::string message;
  FIELDS(validate_result, message)
  auto Result() const { return ConstPvpSurvival::ValidateResult(validate_result); }
  // Compares with OK alone, so zero or a number without an enumerator is a refusal too.
  bool IsOk() const { return Result() == ConstPvpSurvival::ValidateResult::OK; }
};

// The season.
struct MstPvpSurvival {
  int season_id = 0;
  Engine::DateTime open, close, limited_boost_open, limited_boost_close;
  int area_keep_completion_sec = 0;  // how long an area pays
  int survival_coin_pbm_area_a = 0, survival_coin_pbm_area_b = 0, survival_coin_pbm_area_c = 0;
  int area_steal_count = 0;  // free jacks a day
  FIELDS(season_id, open, close, limited_boost_open, limited_boost_close, area_keep_completion_sec,
         survival_coin_pbm_area_a, survival_coin_pbm_area_b, survival_coin_pbm_area_c, area_steal_count)
};

struct UserPvpSurvival {
  int64_t user_id = 0;
  int season_id = 0, pool_id = 0;
  // The additional count is held against the model's MaxAdditionalTicketCount. With a maximum of 3
  // and 2 bought, one more can be had; at 3 the purchase is closed.
  int area_steal_ticket = 0, area_steal_ticket_additional_count = 0;  // jacks used, and bought, today
  Engine::DateTime last_reset_date;
  FIELDS(user_id, season_id, pool_id, area_steal_ticket, area_steal_ticket_additional_count, last_reset_date)
};

// The players of a range of power, who share their pages.
struct PoolInfo {
  int pool_id = 0;
  // Both ends of the range of total power, which the screen's header prints as "min～max".
  int64_t min_total_power = 0, max_total_power = 0;
  std::string pool_name;
  FIELDS(pool_id, min_total_power, max_total_power, pool_name)
};

struct MstPvpSurvivalAdditionalTicketCost {
  // Counts the purchase about to be made, not those already made: after two purchases the next is
  // priced by the row with 3.
  int additional_ticket_count = 0;  // 1 prices the day's first
  int cost = 0;
  FIELDS(additional_ticket_count, cost)
};

// One battle from the side of the player in user_id, who may have been the attacker or the
// defender. is_win is that player's result, not the attacker's.
struct PvpSurvivalBattleHistory {
  int64_t id = 0, user_id = 0, attack_user_id = 0, defense_user_id = 0, user_replay_id = 0;
  int is_win = 0, page_id = 0, page_index = 0;
  std::string area_name;
  int64_t enemy_user_id = 0;
  Engine::Written enemy_user_name;
  int enemy_favorite_unit_id = 0, enemy_favorite_frame_id = 0;
  int64_t enemy_total_power = 0, survival_coin_delta = 0;
  FIELDS(id, user_id, attack_user_id, defense_user_id, user_replay_id, is_win, page_id, page_index, area_name,
         enemy_user_id, enemy_user_name, enemy_favorite_unit_id, enemy_favorite_frame_id, enemy_total_power,
         survival_coin_delta)
  bool IsWin() const { return is_win > 0; }
  // The attacker has won when the player won as attacker or lost as defender, so the two
  // conditions must be equal. For player 1 attacked by player 2, is_win 0 compares false with
  // false and gives true, while is_win 1 gives false.
  bool IsAttackerWin() const { return IsWin() == (user_id == attack_user_id); }
};

struct PvpSurvivalTopRankingData {
  int64_t user_id = 0;
  int rank = 0;
  int64_t survival_coin_gain = 0;
  Engine::Written name;
  int favorite_unit_id = 0, favorite_frame_id = 0;
  int64_t total_power = 0;
  FIELDS(user_id, rank, survival_coin_gain, name, favorite_unit_id, favorite_frame_id, total_power)
};

struct MstPvpSurvivalReward {
  int reward_id = 0, reward_index = 0, item_type = 0, item_id = 0;
  int64_t amount = 0;
  int detail_id_1 = 0, detail_id_2 = 0;
  FIELDS(reward_id, reward_index, item_type, item_id, amount, detail_id_1, detail_id_2)
};

// A band of ranks, from the best to the worst.
struct MstPvpSurvivalRankingReward {
  int ranking_reward_id = 0, ranking_upper = 0, ranking_lower = 0, reward_id = 0;
  FIELDS(ranking_reward_id, ranking_upper, ranking_lower, reward_id)
};
