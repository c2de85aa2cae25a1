/*
 * Weighs the two teams each frame and draws the result as a gauge, a moving border and two sprays
 * of sparks. Weigh sets the true share, OnUpdate lets the displayed one follow by fifths, and
 * ShowSparks works from the true one.
 */
#include "Screens/Battle/UI/PvP/BattlePvPTeamBalanceUI.h"

#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/UI/PvP/BattlePvPTeamSwitchUI.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;

FIELDS_IN(BattlePvPTeamBalanceUI, Component, _rtfFan, _imgGauge, _txtPlayerName, _txtEnemyName,
          _particleSystemPlayer, _particleSystemEnemy, _borderMovingRange)

static double StrengthOf(const std::vector<BattleUnit*>& units) {
  double strength = 0;
  for (auto* unit : units) strength += unit->Status.HPRatioD();
  return strength;
}

void BattlePvPTeamBalanceUI::Init(const BattlePvPInfo& info, Ptr<BattleManager> battle) {
  _battle = battle;
  _txtPlayerName->text = info.PlayerName;
  _txtEnemyName->text = info.EnemyName;
}

void BattlePvPTeamBalanceUI::OnUpdate() {
  constexpr float FRAMES = 5;
  if (!_battle) return;
  Weigh();
  _displayGaugeRatio += (_gaugeRatio - _displayGaugeRatio) / FRAMES;
  _imgGauge->fillAmount = _displayGaugeRatio;
  // The middle is 0: with a range of 800, a share of .75 puts the border at 200.
  _rtfFan->position.x = _borderMovingRange * (_displayGaugeRatio - .5f);
  ShowSparks();
}
void BattlePvPTeamBalanceUI::Weigh() {
  auto& battle = _battle->Battle();
  auto& stage = battle.StageStatus;
  const double time = stage.Duration > 0 ? std::clamp(stage.TimeLeft / stage.Duration, 0.f, 1.f) : 0;
  // With health ratios adding up to 3 on both sides and half the time left, the player weighs 1.5
  // against 3, a share of one third.
  const double player = time * StrengthOf(battle.PlayerBattleUnitList),
               enemy = StrengthOf(battle.EnemyBattleUnitList);
  // When both sides weigh nothing, the last share stays, which avoids a division by zero.
  if (player + enemy > 0) _gaugeRatio = float(std::clamp(player / (player + enemy), 0., 1.));
}

// The side that is ahead sparkles more, and higher.
void BattlePvPTeamBalanceUI::ShowSparks() {
  constexpr int STEPS = 10;
  constexpr float RATE_PER_STEP = 10, SPEED_PER_STEP = 4;
  const int status = int(_gaugeRatio * STEPS);
  // Starting at -1 makes the first call go through; later the sparks change only with the tenth. A
  // share of .37 gives the player 3 steps and the enemy 7.
  if (std::exchange(_gaugeStatus, status) == status) return;
  for (auto [sparks, steps] :
       {std::pair(_particleSystemPlayer, status), {_particleSystemEnemy, STEPS - status}}) {
    sparks->Count = int(float(steps) * RATE_PER_STEP * sparks->Duration);
    sparks->Rise = float(steps) * SPEED_PER_STEP;
  }
}
