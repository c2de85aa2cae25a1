/*
 * Shows the two sides' names and a gauge of their remaining strength. Make builds the parts, Init
 * supplies the battle and names, and each update works out a target ratio from HP and time, then
 * moves the displayed one towards it. The gauge's fill and the star both follow the displayed
 * ratio; GaugeRatio gives the target.
 */
#include "Screens/Battle/UI/BattlePvPUI.h"

#include "Engine/Ui/Make.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;

Ptr<BattlePvPTeamBalanceUI> BattlePvPTeamBalanceUI::Make(Ptr<SceneObject> parent) {
  auto root = Make::Node("TeamBalance", parent, {BORDER_MOVING_RANGE, 70});
  root->position = {0, 6};
  auto ui = root->object()->Add<BattlePvPTeamBalanceUI>();
  auto back =
      Make::Box("Enemy", root->object(), {.top = {120, 150, 240}, .bottom = {70, 90, 200}, .radius = 12});
  // The bar takes the bottom 24 units, and the names begin at 26, above it.
  back->element()->SetAnchors(0, 0, 1, 0);
  back->element()->SetOffsets({0, 0}, {0, 24});
  ui->_imgGauge =
      Make::Box("Player", back->object(), {.top = {255, 130, 180}, .bottom = {240, 60, 130}, .radius = 12});
  ui->_imgGauge->element()->Fill();
  ui->_imgGauge->type = ImageType::FILLED;
  auto fan = Make::Icon("Fan", back->object(), "star", 44, {255, 225, 90});
  ui->_rtfFan = fan->element();
  auto name = [&](const char* id, Align align, Color color) {
    auto text = Make::Text(id, root->object(), "",
                           {.size = 28,
                            .weight = Weight::EXTRA,
                            .color = Palette::WHITE,
                            .align = align,
                            .outline = 5,
                            .outlineColor = color});
    text->element()->SetAnchors(0, 0, 1, 1);
    text->element()->SetOffsets({0, 26}, {0, 0});
    return text;
  };
  ui->_txtPlayerName = name("PlayerName", Align::LEFT, {200, 40, 100});
  ui->_txtEnemyName = name("EnemyName", Align::RIGHT, {50, 60, 160});
  root->object()->Add<CanvasGroup>()->blocksTouches = false;
  return ui;
}
void BattlePvPTeamBalanceUI::Init(const BattleSimulation& battle) {
  _battle = &battle;
  if (auto& pvp = battle.Settings.Pvp) {
    _txtPlayerName->text = pvp->Player.Name();
    _txtEnemyName->text = pvp->Enemy.Name();
  }
}
void BattlePvPTeamBalanceUI::OnUpdate() {
  if (!_battle) return;
  auto sum = [](auto& units) {
    double ratio = 0;
    for (auto* unit : units) ratio += unit->Status.HPRatioD();
    return ratio;
  };
  auto& stage = _battle->StageStatus;
  // A stage without a duration counts as no time left, which avoids dividing by zero.
  const double time = stage.Duration > 0 ? std::clamp(stage.TimeLeft / stage.Duration, 0.f, 1.f) : 0;
  const double player = time * sum(_battle->PlayerBattleUnitList), enemy = sum(_battle->EnemyBattleUnitList);
  // The player's sum shrinks with time. With four full units on each side and half the time left,
  // it is 2 / (2 + 4), about 0.33. When both sums are 0 the last ratio stays.
  if (player + enemy > 0) _gaugeRatio = float(std::clamp(player / (player + enemy), 0., 1.));
  if (_displayGaugeRatio == _gaugeRatio) return;
  // Closes a fifth of the gap per update: from 0.5 towards 0.3 it goes to 0.46, then 0.428. The
  // snap below ends the approach, so that the early return can take over.
  _displayGaugeRatio += (_gaugeRatio - _displayGaugeRatio) / 5;
  if (std::abs(_gaugeRatio - _displayGaugeRatio) < .0005f) _displayGaugeRatio = _gaugeRatio;
  _imgGauge->fillAmount = _displayGaugeRatio;
  _rtfFan->position.x = BORDER_MOVING_RANGE * (_displayGaugeRatio - .5f);
}
