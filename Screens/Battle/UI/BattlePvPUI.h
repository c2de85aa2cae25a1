// Against another player's party: both names, and a tug of war of what is left of each side. The longer it
// takes, the more the attacker loses.
#pragma once
#include "Engine/Engine.h"

class BattleSimulation;

class BattlePvPTeamBalanceUI : public Engine::Component {
 public:
  static constexpr float BORDER_MOVING_RANGE = 800;
  static Engine::Ptr<BattlePvPTeamBalanceUI> Make(Engine::Ptr<Engine::SceneObject> parent);
  void Init(const BattleSimulation& battle);
  float GaugeRatio() const { return _gaugeRatio; }

 protected:
  void OnUpdate() override;

 private:
  const BattleSimulation* _battle = nullptr;
  float _gaugeRatio = .5f, _displayGaugeRatio = .5f;
  Engine::Ptr<Engine::Image> _imgGauge;
  Engine::Ptr<Engine::Element> _rtfFan;
  Engine::Ptr<Engine::Label> _txtPlayerName, _txtEnemyName;
};
