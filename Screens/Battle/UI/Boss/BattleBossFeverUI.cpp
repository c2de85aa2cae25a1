/*
 * Each frame turns the stage's fever ratio into a rank for the animator and a smoothed fill for
 * the gauge. While a fever is on, the rank is FEVER whatever the ratio, and the gauge takes the
 * ratio unsmoothed.
 */
#include "Screens/Battle/UI/Boss/BattleBossFeverUI.h"

#include "Screens/Battle/BattleManager.h"

using namespace Engine;
using FeverRank = BattleBossFeverUI::FeverRank;

FIELDS_IN(BattleBossFeverUI, Component, _imgFeverGauge, _animator)

static FeverRank RankOf(float ratio) {
  if (ratio < .1f) return FeverRank::DOWN;
  if (ratio < .3f) return FeverRank::LOW;
  return ratio < .6f ? FeverRank::MIDDLE : FeverRank::HIGH;
}

void BattleBossFeverUI::Init(Ptr<BattleManager> battle) {
  _battle = battle;
  _imgFeverGauge->fillAmount = 0;
}
void BattleBossFeverUI::SetOn(bool isOn) {
  // Only a real change resets the gauge; after a fever it climbs again from 0.
  if (std::exchange(_isOn, isOn) != isOn) _followFeverRatio = isOn ? 1 : 0;
}
void BattleBossFeverUI::SetRank(FeverRank rank) {
  constexpr float TRANSITION = .2f;
  if (std::exchange(_rank, rank) != rank)
    _animator->CrossFade(*NamesOf(rank).Find(int64_t(rank)), TRANSITION);
}

// A rise is followed by fifths, a fall at once.
void BattleBossFeverUI::OnUpdate() {
  constexpr float NEAR = .001f, FRAMES = 5;
  if (!_battle) return;
  const float ratio = _battle->StageStatus().FeverRatio(), rest = ratio - _followFeverRatio;
  SetRank(_isOn ? FeverRank::FEVER : RankOf(ratio));
  // From 0 towards .5 it shows .1, then .18; a rest under .001 is closed at once.
  _followFeverRatio = !_isOn && rest >= NEAR ? _followFeverRatio + rest / FRAMES : ratio;
  _imgFeverGauge->fillAmount = _followFeverRatio;
}
