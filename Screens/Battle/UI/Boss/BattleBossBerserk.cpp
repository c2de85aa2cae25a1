/*
 * Colours the berserk gauge: on each step the front picture's colour moves to the picture behind
 * it, and the next colour of the list takes the front.
 */
#include "Screens/Battle/UI/Boss/BattleBossBerserk.h"

#include "Screens/Battle/Simulation/BattleStageStatus.h"

FIELDS_IN(BattleBossBerserk, BattleBossStatusPanel, _imgBerserkGaugePrev, _txtBerserkStep, _gaugeColors)

void BattleBossBerserk::OnInit() {
  _imgGauge->color = _imgBerserkGaugePrev->color = Engine::Color::Clear();
  for (int step = 0; step < _status->ScoreStep; ++step) ShiftGaugeColor();  // the display may come late
}
void BattleBossBerserk::OnEnterStep() {
  _animator->Play("BERSERK");
  ShiftGaugeColor();
}
void BattleBossBerserk::OnFollowScore() { _txtBerserkStep->text = std::to_string(_status->ScoreStep); }
void BattleBossBerserk::ShiftGaugeColor() {
  _imgBerserkGaugePrev->color = _imgGauge->color;
  // The index only grows and wraps by the remainder: with three colours, the fourth shift takes
  // the first again.
  _imgGauge->color = _gaugeColors.at(_gaugeColorsIndex++ % _gaugeColors.size());
}
