/*
 * Shows the last step's maximum as the goal, and plays its own animation on each step entered.
 */
#include "Screens/Battle/UI/Boss/BattleMaxScoreBossBerserk.h"

#include "Screens/Battle/Simulation/BattleStageStatus.h"

FIELDS_IN(BattleMaxScoreBossBerserk, BattleBossStatusPanel, _txtMaxScore)

void BattleMaxScoreBossBerserk::OnInit() {
  if (!_status->StatusList.empty()) _txtMaxScore->text = std::to_string(_status->StatusList.back().MaxScore);
}
void BattleMaxScoreBossBerserk::OnEnterStep() { _animator->Play("MAX_SCORE_BERSERK"); }
// A negative space counts as 0, so it cannot shorten the gauge's length.
int64_t BattleMaxScoreBossBerserk::SpaceScore() const { return std::max(_status->SpaceScore, int64_t(0)); }
