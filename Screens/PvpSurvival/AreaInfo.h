// An area of the survival stage, in which one player at a time shows her commercial for coin.
#pragma once
#include "Engine/Data/Written.h"
#include "Engine/Engine.h"

struct AreaInfo {
  static constexpr float PER_MYRIAD = 10000;
  static constexpr int RANK_A = 1, RANK_B = 2, RANK_C = 3, LIMITED_BOOST_RATIO = 2;
  int pool_id = 0;
  int64_t user_id = 0;  // 0: vacant
  Engine::Written user_name;
  int unit_id = 0, unit_frame_id = 0;
  int64_t total_power = 0;
  int page_id = 0, page_index = 0, area_rank = 0;
  std::string area_name;
  int64_t coin_pbm_per_myriad = 0;  // coin per minute, in ten-thousandths
  bool is_limited_boost = false;
  Engine::DateTime start_time, end_time, guard_time;
  bool is_keep = false;  // of the easy area only
  FIELDS(pool_id, user_id, user_name, unit_id, unit_frame_id, total_power, page_id, page_index, area_rank,
         area_name, coin_pbm_per_myriad, is_limited_boost, start_time, end_time, guard_time, is_keep)
  bool IsEasyArea = false;  // the player's own, which lies on no page

  bool IsHeld() const { return user_id != 0 && (is_keep || !IsEasyArea); }
  bool IsOccupied() const;
  bool IsEndOccupy() const { return IsHeld() && !IsOccupied(); }
  bool IsGuard() const;
  // Cut to one decimal.
  double GetCoinAmountPerMinute(bool isLimitedBoost) const;
  // It grows by whole minutes, for the keep time at most.
  int GetCurrentAcquireCoinAmount(float vipBoost, int keepSeconds, Engine::DateTime now) const;
  std::string FullName() const;
  std::string RemainingTimeText() const;
};
