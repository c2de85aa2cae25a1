/*
 * When the shown score enters a step, plays the reward animation and writes the stage's step
 * number.
 */
#include "Screens/Battle/UI/Boss/BattleBossScore.h"

#include "Screens/Battle/Simulation/BattleStageStatus.h"

FIELDS_IN(BattleBossScore, BattleBossStatusPanel, _txtScoreStep)

void BattleBossScore::OnEnterStep() {
  _animator->Play("REWARD");
  _txtScoreStep->text = std::to_string(_status->ScoreStep);
}
