// The statistics of one finished battle, as they travel to the server and back.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Data/Written.h"

class BattleUnitStatus;

struct BattleStatsUnitStatus {
  int UnitId = 0, Rank = 0, Level = 0;
  int64_t FireTotalDamage = 0, TargetTotalDamage = 0, TotalRecovery = 0;
  int TotalCc = 0, ActivityTag = 0;
  FIELDS(UnitId, Rank, Level, FireTotalDamage, TargetTotalDamage, TotalRecovery, TotalCc, ActivityTag)
  BattleStatsUnitStatus() = default;
  explicit BattleStatsUnitStatus(const BattleUnitStatus& status);
};

struct BattleStatsParam {
  static constexpr int MVPAttack = 1, MVPDamaged = 2, MVPHeal = 3, MVPCC = 4, MVPTypeMax = 5;
  int StageMode = 0, StageAreaId = 0, StageId = 0, BattleIndex = 0;
  int64_t UserReplayUserId = 0, UserReplayId = 0;
  Engine::Written LeftName, RightName;
  int LeftFavoriteUnitID = 0, RightFavoriteUnitID = 0, LeftMVPType = 0, RightMVPType = 0, LeftMVPUnitID = 0,
      RightMVPUnitID = 0;
  std::vector<BattleStatsUnitStatus> LeftStatusList, RightStatusList;
  FIELDS(StageMode, StageAreaId, StageId, BattleIndex, UserReplayUserId, UserReplayId, LeftName, RightName,
         LeftFavoriteUnitID, RightFavoriteUnitID, LeftMVPType, RightMVPType, LeftMVPUnitID, RightMVPUnitID,
         LeftStatusList, RightStatusList)

  static BattleStatsParam GetBattleStatsParamFromJson(const std::string& json);
  // The most valuable unit of a side by its criterion; the first of equals, none without units.
  const BattleStatsUnitStatus* GetMVP(bool isLeft) const;
};

// The statistics from which a replay was started: its result shows them again.
struct BattleRelatedStatsCacher {
  static inline std::vector<BattleStatsParam> BattleStatsParams;
  static void Init() { BattleStatsParams.clear(); }
};
