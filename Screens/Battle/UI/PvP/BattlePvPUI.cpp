/*
 * Switches the shown team back and forth on a timer, keeping the plate and the stage mask in step.
 * Init shows the player's team, but turns pass only between Play and Stop. The slow transition
 * respects IsLockTransition and restarts the timer; the quick one does neither.
 */
#include "Screens/Battle/UI/PvP/BattlePvPUI.h"

#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Stage/Battle3dMaskPvP.h"
#include "Screens/Battle/UI/PvP/BattlePvPTeamBalanceUI.h"
#include "Screens/Battle/UI/PvP/BattlePvPTeamSwitchUI.h"

using namespace Engine;
using MaskType = Battle3dMaskPvP::PvPMaskType;

COMPONENT(BattlePvPUI)
FIELDS_IN(BattlePvPUI, Component, TeamBalanceUI, TeamSwitchUI, _animator, _teamSwitchJudgeInterval)

void BattlePvPUI::Init(Ptr<BattleManager> battle, Ptr<Battle3dMaskPvP> mask) {
  _battle = battle;
  _mask = mask;
  BattlePvPInfo info;
  if (auto& pvp = battle->Battle().Settings.Pvp) info = {pvp->Player.Name(), pvp->Enemy.Name()};
  TeamSwitchUI->Init(info);
  TeamBalanceUI->Init(info, battle);
  _teamSwitchJudgeTimeLeft = _teamSwitchJudgeInterval;
  OnChangeMaskPvP(TeamType::PLAYER);
}
// The display closes with the finish, so the view cannot wait for another turn.
void BattlePvPUI::OnFinishLine() {
  // Stopping first keeps OnUpdate from starting another turn after the return to the player.
  Stop();
  if (_displayTeam != TeamType::PLAYER) PlayMaskPvPQuickTransition(TeamType::PLAYER, true);
}

void BattlePvPUI::OnUpdate() {
  if (!_isPlayed || !_battle) return;
  if (_teamSwitchJudgeTimeLeft > 0) {
    _teamSwitchJudgeTimeLeft -= World::current->unscaledDelta;
    return;
  }
  // The timer stays run out during the lock, so the turn comes with the first update after it.
  if (_battle->Battle().IsLockedFixedUpdateByOrderExSkillAction) return;
  PlayMaskPvPTransition(_displayTeam == TeamType::PLAYER ? TeamType::ENEMY : TeamType::PLAYER,
                        _teamSwitchJudgeInterval);
}

void BattlePvPUI::PlayMaskPvPTransition(TeamType team, float teamSwitchJudgeInterval) {
  // Returns before the timer is set anew, so OnUpdate tries again each frame until the lock is
  // gone.
  if (IsLockTransition) return;
  _teamSwitchJudgeTimeLeft = teamSwitchJudgeInterval;
  OnChangeMaskPvP(team);
  // In the background or while skipping only the mask is left out; the displayed team still
  // changes.
  if (!_battle->IsBackgroundOrSkip())
    _mask->SetPvPMask(team == TeamType::ENEMY ? MaskType::TO_ENEMY : MaskType::TO_PLAYER);
}
void BattlePvPUI::PlayMaskPvPQuickTransition(TeamType team, bool isChangeDisplayTeam) {
  if (isChangeDisplayTeam) OnChangeMaskPvP(team);
  if (!_battle->IsBackgroundOrSkip())
    _mask->SetPvPMask(team == TeamType::ENEMY ? MaskType::QUICK_ENEMY : MaskType::QUICK_PLAYER);
}
void BattlePvPUI::OnChangeMaskPvP(TeamType team) {
  _displayTeam = team;
  TeamSwitchUI->SetDisplayTeam(team);
}
