// Against another player's party. The stage shows one team at a time: this lets them take turns, tells whose
// turn it is, and shows which side is ahead.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/UnitConst.h"

class Battle3dMaskPvP;
class BattleManager;
class BattlePvPTeamBalanceUI;
class BattlePvPTeamSwitchUI;

class BattlePvPUI : public Engine::Component {
 public:
  HAS_FIELDS
  using TeamType = UnitConst::TeamType;
  bool IsLockTransition = false;  // an ex-skill holds the view

  void Init(Engine::Ptr<BattleManager> battle, Engine::Ptr<Battle3dMaskPvP> mask);
  void Play() { _isPlayed = true; }
  void Stop() { _isPlayed = false; }
  void OnFinishLine();  // back to the player's team
  void OnOpenUI() { _animator->Play("OPEN"); }
  void OnCloseUI() { _animator->Play("CLOSE"); }
  TeamType DisplayTeam() const { return _displayTeam; }
  void PlayMaskPvPTransition(TeamType team, float teamSwitchJudgeInterval);
  void PlayMaskPvPQuickTransition(TeamType team, bool isChangeDisplayTeam);
  void PlayerMaskPvPQuickRecover() { PlayMaskPvPQuickTransition(_displayTeam, false); }

 protected:
  void OnUpdate() override;

 private:
  void OnChangeMaskPvP(TeamType team);

  Engine::Ptr<BattlePvPTeamBalanceUI> TeamBalanceUI;
  Engine::Ptr<BattlePvPTeamSwitchUI> TeamSwitchUI;
  Engine::Ptr<Engine::Animator> _animator;
  float _teamSwitchJudgeInterval = 8, _teamSwitchJudgeTimeLeft = 0;  // in real time, at any speed
  Engine::Ptr<BattleManager> _battle;
  Engine::Ptr<Battle3dMaskPvP> _mask;
  TeamType _displayTeam = TeamType::PLAYER;
  bool _isPlayed = false;
};
