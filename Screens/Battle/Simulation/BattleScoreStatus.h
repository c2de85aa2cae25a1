// A ladder of scores; each step is passed once, some repeat with a growing width.
#pragma once
#include <vector>

#include "Screens/Battle/Data/UserBattleParams.h"

class BattleScoreStatus {
 public:
  using ScoreStepInfo = BattleSettingsParams::BossInfo::ScoreStepInfo;
  struct ScoreStepStatus {
    ScoreStepInfo Info;
    int64_t MinScore = 0, MaxScore = 0, NextStatusMaxScore = 0, DeltaScore = 0;
  };
  BattleScoreStatus(const std::vector<ScoreStepInfo>& list, int64_t spaceScore);
  bool UpdateScore(int64_t score);  // whether a step was passed; one at most

  std::vector<ScoreStepStatus> StatusList;
  int StatusStep = 0;
  ScoreStepStatus* Current = nullptr;  // none once the ladder is finished
  int ScoreStep = 0;
  int64_t Score = 0, LastMinScore = 0, LastMaxScore = 0, SpaceScore = 0;

 private:
  ScoreStepStatus* GetNext();
};
