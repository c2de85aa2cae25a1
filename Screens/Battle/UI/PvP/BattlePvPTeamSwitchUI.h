// The plate that tells whose team the stage is showing.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/UnitConst.h"

struct BattlePvPInfo {
  std::string PlayerName, EnemyName;
};

class BattlePvPTeamSwitchUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const BattlePvPInfo& info);
  void SetDisplayTeam(UnitConst::TeamType team);

 private:
  std::vector<Engine::Ptr<Engine::Label>> _txtPlayerNames, _txtEnemyNames;
  Engine::Ptr<Engine::Animator> _animator;
};
