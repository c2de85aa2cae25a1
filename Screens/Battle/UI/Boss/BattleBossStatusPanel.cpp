/*
 * Runs a shown score after the real one and draws the label and gauge from the shown one, so steps
 * are entered when the player sees them reached. Init must come first; until then OnUpdate does
 * nothing.
 */
#include "Screens/Battle/UI/Boss/BattleBossStatusPanel.h"

#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/UI/Unit/BattleUnitPictures.h"

using namespace Engine;

FIELDS_IN(BattleBossStatusPanel, Component, _imgGauge, _animator, _imgBossIcon, _txtScore)

int64_t BattleBossStatusPanel::Follow(int64_t shown, int64_t real) {
  constexpr int64_t FRAMES = 5;
  // From 1 to 101 the next value is 21; a rest under 5, or a fall, jumps to the real score.
  return real - shown >= FRAMES ? shown + (real - shown) / FRAMES : real;
}

void BattleBossStatusPanel::Init(Ptr<BattleManager> battle, const BattleScoreStatus& status,
                                 const BattleUnit* boss) {
  _battle = battle;
  _status = &status;
  object()->SetActive(true);
  if (_imgBossIcon) {
    _imgBossIcon->SetEnabled(boss);
    if (boss) _imgBossIcon->address = BattleUnitPictures::Icon(*boss);
  }
  _imgGauge->fillAmount = 0;
  OnInit();
  OnUpdate();
}

void BattleBossStatusPanel::OnUpdate() {
  if (!_battle || _followScore == _status->Score) return;
  _followScore = Follow(_followScore, _status->Score);
  // Taking over the new maximum below makes this true only once for a step.
  if (_followScore >= _status->LastMinScore && _followMaxScore < _status->LastMaxScore) {
    _followMinScore = _status->LastMinScore;
    _followMaxScore = _status->LastMaxScore;
    OnEnterStep();
  }
  OnFollowScore();
  _txtScore->text = std::to_string(_followScore);
  // In a step from 100 to 200, a shown 150 fills half.
  const double way = double(SpaceScore() + _followScore - _followMinScore);
  const double length = double(SpaceScore() + _followMaxScore - _followMinScore);
  if (length > 0) _imgGauge->fillAmount = float(std::clamp(way / length, 0., 1.));
}
