// The stage as a whole during one battle: its clocks, how it can end and did end, the fever, and a boss's
// score.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "Screens/Battle/Data/StageParams.h"
#include "Screens/Battle/Data/UnitParams.h"
#include "Screens/Battle/Data/UserBattleParams.h"
#include "Screens/Battle/Simulation/BattleScoreStatus.h"

class BaseBasicEffect;
class BattleDamageStatus;
class BattleSimulation;
class BattleUnit;

struct BattleStageRecord {
  int64_t Score = 0;
  FIELDS(Score)
};

class BattleStageStatus {
 public:
  BattleStageStatus(BattleSimulation& battle, const StageParams::Record& data,
                    const std::vector<UnitParams::Record>& unitList, const BattleSettingsParams& settings);

  // Ends the battle if the stage names the condition.
  bool JudgeResult(StageConst::FinishCondition condition);
  StageConst::StageProcess SetResult(UnitConst::TeamType winTeam, StageConst::FinishCondition reason);
  bool IsMatchAnyCondition(StageConst::FinishCondition condition) const;
  bool IsMatchWinCondition(StageConst::FinishCondition condition) const {
    return HasFlag(Data.WinCondition, condition);
  }
  bool IsMatchLoseCondition(StageConst::FinishCondition condition) const {
    return HasFlag(Data.LoseCondition, condition);
  }
  bool IsWin() const { return ResultWinTeam == UnitConst::TeamType::PLAYER; }
  bool IsLose() const { return ResultWinTeam == UnitConst::TeamType::ENEMY; }
  float FeverRatio() const;
  // A hit on a scoring unit; it may make the boss go berserk or, at the maximum, end the battle.
  void RecordScore(BattleDamageStatus& damageStatus, BaseBasicEffect* be, BattleUnit* fireUnit);
  void Berserk(BattleDamageStatus& damageStatus, BaseBasicEffect* be, BattleUnit* fireUnit);

  const StageParams::Record Data;
  BattleStageRecord Record;
  std::unique_ptr<BattleScoreStatus> ScoreStatus, BossBerserkStatus, MaxScoreBossBerserkStatus;
  std::string StageTitleTop, StageTitleBottom;
  StageConst::StageFieldType FieldType;
  StageConst::StageProcess Process = StageConst::StageProcess::BOOT;
  UnitConst::UnitCategory PlayerCategory, EnemyCategory;
  float UpTime = 0;
  int PlayingFrameCount = 0;
  float TimeLeft, Duration, StateEffectUpTime = 0, ReadyCountDown = 1;
  bool IsFinishWinLine = false, IsFinishLoseLine = false;
  bool IsJudgeTimeout, IsJudgeDeadPlayerAll, IsJudgeDeadEnemyAll, IsJudgeLimitScore, IsJudgeTimeUpHpRatio,
      IsJudgeTimeUpHpRatioHigh, IsJudgeTimeUpHpRatioLow;
  bool IsOpenedResult = false;
  double FeverValue = 0, MaxFeverValue;
  float FeverDownTimeLeft = 0, FeverDuration, FeverTimeLeft = 0;
  int64_t MaxScore = 0, LimitScore = 0, BerserkScore = 0;
  bool UseFever, IsFever = false;
  UnitConst::TeamType ResultWinTeam{};
  StageConst::FinishCondition ResultReason{};

 private:
  BattleSimulation& _battle;
};
