/*
 * Writes both names into every label that shows them, and plays the animation that turns the plate
 * to a team.
 */
#include "Screens/Battle/UI/PvP/BattlePvPTeamSwitchUI.h"

FIELDS_IN(BattlePvPTeamSwitchUI, Engine::Component, _txtPlayerNames, _txtEnemyNames, _animator)

void BattlePvPTeamSwitchUI::Init(const BattlePvPInfo& info) {
  for (auto& label : _txtPlayerNames) label->text = info.PlayerName;
  for (auto& label : _txtEnemyNames) label->text = info.EnemyName;
}
void BattlePvPTeamSwitchUI::SetDisplayTeam(UnitConst::TeamType team) {
  // A team that is neither of the two leaves the plate as it is.
  if (team == UnitConst::TeamType::PLAYER) _animator->Play("TO_PLAYER");
  if (team == UnitConst::TeamType::ENEMY) _animator->Play("TO_ENEMY");
}
