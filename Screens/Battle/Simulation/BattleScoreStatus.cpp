/*
 * Walks a score up a ladder of steps. When UpdateScore finds the current step reached, GetNext
 * widens that step or moves on to the next. Current points into StatusList, so the list must not
 * grow once it is set.
 */
#include "Screens/Battle/Simulation/BattleScoreStatus.h"

#include "Screens/Battle/StateEffect/Rounding.h"

BattleScoreStatus::BattleScoreStatus(const std::vector<ScoreStepInfo>& list, int64_t spaceScore)
    : SpaceScore(spaceScore) {
  for (auto& info : list) {
    ScoreStepStatus status{.Info = info, .MaxScore = info.Score, .DeltaScore = info.Score};
    if (!StatusList.empty()) {
      StatusList.back().NextStatusMaxScore = info.Score;
      status.MinScore = StatusList.back().MaxScore;
    }
    StatusList.push_back(status);
  }
  if (StatusList.empty()) return;
  Current = &StatusList[0];
  LastMinScore = Current->MinScore;
  LastMaxScore = Current->MaxScore;
}
bool BattleScoreStatus::UpdateScore(int64_t score) {
  Score = score;
  if (!Current || score < Current->MaxScore) return false;
  Current = GetNext();
  if (Current) {
    SpaceScore = 0;
    LastMinScore = Current->MinScore;
    LastMaxScore = Current->MaxScore;
  }
  return true;
}
BattleScoreStatus::ScoreStepStatus* BattleScoreStatus::GetNext() {
  ++ScoreStep;
  if (Current->Info.NextRatio > 1.0) {
    Current->DeltaScore = CeilLong(Current->Info.NextRatio * double(Current->DeltaScore));
    Current->MinScore = Current->MaxScore;
    Current->MaxScore += Current->DeltaScore;
    // Steps of 100 with ratio 1.5 and then 500 give 100, 250 and 475; the next width, 338, would
    // reach 813, so the 500 step takes over. A last step has no next maximum and keeps repeating.
    if (Current->NextStatusMaxScore == 0 || Current->MaxScore < Current->NextStatusMaxScore) return Current;
  }
  ++StatusStep;
  return StatusStep < int(StatusList.size()) ? &StatusList[StatusStep] : nullptr;
}
