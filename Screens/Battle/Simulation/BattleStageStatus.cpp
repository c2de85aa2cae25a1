/*
 * Turns the stage's data into the rules of one battle and keeps its result and score. The
 * constructor works out once which conditions can end the battle and, on a boss stage alone, the
 * score limits and ladders of steps. RecordScore then adds a hit's damage, holds the sum under the
 * limits and lets the ladders decide whether Berserk runs, or fells the enemies at the maximum.
 * JudgeResult is a separate way to an end, open only to conditions the stage names.
 */
#include "Screens/Battle/Simulation/BattleStageStatus.h"

#include <algorithm>

#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using StateEffectConst::StateEffectID;
using UnitConst::TeamType;
using UnitConst::UnitCategory;

// The berserk steps up to the score limit: the odd one first, so that the last step is the limit.
static std::unique_ptr<BattleScoreStatus> LimitLadder(int64_t limit, int64_t berserk) {
  // With a limit of 100 and a berserk step of 30, odd is 10 and the steps are 10, 40, 70 and 100.
  // The second value handed over is then 30 - 10 = 20, what the first step lacks of a full one.
  std::vector<BattleScoreStatus::ScoreStepInfo> list;
  auto add = [&](int64_t score) { list.push_back({.Step = int(list.size()) + 1, .Score = score}); };
  if (berserk <= 0) {
    add(limit);
    return std::make_unique<BattleScoreStatus>(list, 0);
  }
  const int64_t odd = limit % berserk;
  if (odd) add(odd);
  // A berserk step above the limit never enters this loop: 20 % 30 leaves 20, so the odd step is
  // already the limit.
  for (int64_t score = odd + berserk; score <= limit; score += berserk) add(score);
  return std::make_unique<BattleScoreStatus>(list, odd ? berserk - odd : 0);
}

// EnemyCategory reads the member FieldType, so FieldType must stay declared before it in the
// class.
BattleStageStatus::BattleStageStatus(BattleSimulation& battle, const StageParams::Record& data,
                                     const std::vector<UnitParams::Record>& unitList,
                                     const BattleSettingsParams& settings)
    : Data(data),
      FieldType(data.FieldType),
      PlayerCategory(UnitCategory::IDOL),
      EnemyCategory(FieldType == StageConst::StageFieldType::IDOL_VS_IDOL ? UnitCategory::IDOL
                                                                          : UnitCategory::FAN),
      TimeLeft(float(data.Duration)),
      Duration(float(data.Duration)),
      MaxFeverValue(data.FeverGauge),
      FeverDuration(float(data.FeverDuration / UnitConst::RATE_PER_TEN_THOUSAND)),
      UseFever(data.FeverGauge > 0),
      _battle(battle) {
  std::tie(StageTitleTop, StageTitleBottom) =
      StageConst::GetStageTitleText(data.StageMode, data.StageAreaId, data.StageId, data.Name, data.Detail,
                                    settings.Pvp ? &*settings.Pvp : nullptr);
  using enum StageConst::FinishCondition;
  IsJudgeTimeout = IsMatchAnyCondition(TIME_UP);
  IsJudgeDeadPlayerAll = IsMatchAnyCondition(DEAD_PLAYER_ALL);
  IsJudgeDeadEnemyAll = IsMatchAnyCondition(DEAD_ENEMY_ALL);
  IsJudgeLimitScore = IsMatchAnyCondition(LIMIT_SCORE);
  IsJudgeTimeUpHpRatioHigh = IsMatchAnyCondition(HIGH_HP_RATIO_AT_TIME_UP);
  IsJudgeTimeUpHpRatioLow = IsMatchAnyCondition(LOW_HP_RATIO_AT_TIME_UP);
  IsJudgeTimeUpHpRatio = IsJudgeTimeUpHpRatioHigh || IsJudgeTimeUpHpRatioLow;

  // On other stages the ladders stay null and the limits 0, and RecordScore then only adds up the
  // damage.
  if (FieldType != StageConst::StageFieldType::IDOL_VS_FAN_BOSS) return;
  if (settings.Boss && !settings.Boss->ScoreStepList.empty())
    ScoreStatus = std::make_unique<BattleScoreStatus>(settings.Boss->ScoreStepList, 0);
  if (settings.Boss && !settings.Boss->BossBerserkList.empty())
    BossBerserkStatus = std::make_unique<BattleScoreStatus>(settings.Boss->BossBerserkList, 0);
  for (auto& unit : unitList) {
    if (!unit.IsScore) continue;
    MaxScore += std::max<int64_t>(unit.MaxScore, 0);
    LimitScore += std::max<int64_t>(unit.LimitScore, 0);
    BerserkScore += std::max<int64_t>(unit.BerserkScore, 0);
  }
  if (LimitScore < 1) return;
  if (MaxScore > 0 && LimitScore >= MaxScore) {  // reaching the maximum fells all enemies instead
    LimitScore = MaxScore;
    IsJudgeLimitScore = false;
  }
  MaxScoreBossBerserkStatus = LimitLadder(LimitScore, BerserkScore);
}

bool BattleStageStatus::IsMatchAnyCondition(StageConst::FinishCondition condition) const {
  return IsMatchWinCondition(condition) || IsMatchLoseCondition(condition);
}
// The winner must be stored before IsWin reads it. Process is left to the caller, who has to store
// the returned value as JudgeResult does.
StageConst::StageProcess BattleStageStatus::SetResult(TeamType winTeam, StageConst::FinishCondition reason) {
  ResultWinTeam = winTeam;
  ResultReason = reason;
  return IsWin() ? StageConst::StageProcess::FINISH_WIN_LINE : StageConst::StageProcess::FINISH_LOSE_LINE;
}
bool BattleStageStatus::JudgeResult(StageConst::FinishCondition condition) {
  if (!IsMatchAnyCondition(condition)) return false;
  // The win side is asked first, so a condition named on both sides goes to the player.
  Process = SetResult(IsMatchWinCondition(condition) ? TeamType::PLAYER : TeamType::ENEMY, condition);
  return true;
}
float BattleStageStatus::FeverRatio() const {
  // Without a fever gauge this is 0 / 0, which is not a number, fails the comparison and gives 0.
  // A value of 150 out of 100 is held to 1.
  double ratio = FeverValue / MaxFeverValue;
  return ratio > 0 ? float(std::min(ratio, 1.0)) : 0;
}

// Puts one of the common state effects on an enemy, on behalf of the hit that scored.
static void InvokeOn(BattleSimulation& battle, BattleUnit& enemy, StateEffectID id,
                     BattleDamageStatus& damage, BaseBasicEffect* be, BattleUnit* fireUnit) {
  BattleUnit& fire = fireUnit ? *fireUnit : enemy;
  auto* info = be ? battle.Arena.New<InvokeInfo>(*be, false, false) : battle.Arena.New<InvokeInfo>();
  enemy.StateEffect.Invoke(*info, enemy, fire, id, 1, damage.CreateSubInstance(battle.Arena, &fire, &enemy));
}

void BattleStageStatus::RecordScore(BattleDamageStatus& damageStatus, BaseBasicEffect* be,
                                    BattleUnit* fireUnit) {
  Record.Score += damageStatus.ResultDmg;
  // With both limits at 1000, a score of 950 and a hit of 80 make 1030, held to 1000, which fails
  // the test below and fells the enemies. With a limit of 800 the score stops there and never
  // reaches the maximum.
  if (LimitScore > 0) Record.Score = std::min(Record.Score, LimitScore);
  if (MaxScore < 1 || Record.Score < MaxScore) {
    if (ScoreStatus) ScoreStatus->UpdateScore(Record.Score);
    // The ladders count separately: a hit that makes both report a step calls Berserk twice.
    for (auto* ladder : {BossBerserkStatus.get(), MaxScoreBossBerserkStatus.get()})
      if (ladder && ladder->UpdateScore(Record.Score)) Berserk(damageStatus, be, fireUnit);
    return;
  }
  Record.Score = MaxScore;
  if (ScoreStatus) ScoreStatus->UpdateScore(MaxScore);
  for (auto* enemy : _battle.EnemyBattleUnitList)
    InvokeOn(_battle, *enemy, StateEffectID::CMN_DEAD, damageStatus, be, fireUnit);
}
void BattleStageStatus::Berserk(BattleDamageStatus& damageStatus, BaseBasicEffect* be, BattleUnit* fireUnit) {
  for (auto* enemy : _battle.EnemyBattleUnitList) {
    auto& data = enemy->Status.Data;
    // A MaxBerserk of 0 sets no bound; with 3, a boss whose count has reached 3 is passed over.
    if (!data.IsBoss || (data.MaxBerserk != 0 && enemy->StateEffect.BerserkCount >= data.MaxBerserk))
      continue;
    InvokeOn(_battle, *enemy, StateEffectID::CMN_BOSS_BERSERK, damageStatus, be, fireUnit);
  }
}
