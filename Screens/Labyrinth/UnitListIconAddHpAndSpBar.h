// The icon of an idol who keeps her HP and SP from live to live.
#pragma once
#include "Engine/Engine.h"

class UnitListIcon;

class UnitListIconAddHpAndSpBar : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* Address = "Screen/Common/Icon/UnitListIconAddHpAndSpBar.template";
  static constexpr int FULL_HP = 10000, FULL_SP = 1000;
  Engine::Ptr<UnitListIcon> Icon() const { return _icon; }
  void SetGauge(int hp, int sp, bool isEnemy);
  void HideGauge() { _rootGauges->SetActive(false); }

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<UnitListIcon> _icon;
  Engine::Ptr<Engine::SceneObject> _rootGauges, _objHp, _objEnemyHp;
  Engine::Ptr<Engine::Image> _hpBar, _enemyHpBar, _spBar;
};
