// A tug of war of what is left of each side. The longer it takes, the more the attacker loses.
#pragma once
#include "Engine/Engine.h"

class BattleManager;
class UIParticle;
struct BattlePvPInfo;

class BattlePvPTeamBalanceUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const BattlePvPInfo& info, Engine::Ptr<BattleManager> battle);
  float GaugeRatio() const { return _gaugeRatio; }  // the player's share

 protected:
  void OnUpdate() override;

 private:
  void Weigh();
  void ShowSparks();

  Engine::Ptr<Engine::Element> _rtfFan;
  Engine::Ptr<Engine::Image> _imgGauge;
  Engine::Ptr<Engine::Label> _txtPlayerName, _txtEnemyName;
  Engine::Ptr<UIParticle> _particleSystemPlayer, _particleSystemEnemy;
  float _borderMovingRange = 800;
  Engine::Ptr<BattleManager> _battle;
  float _gaugeRatio = .5f, _displayGaugeRatio = .5f;
  int _gaugeStatus = -1;
};
