// Shows the units of a running battle in the tree of objects, each with its status to inspect.
#pragma once
#include "Engine/Engine.h"

class BattleUnit;
class BattleUnitStatus;

class DebugBattleUnitStatus : public Engine::Component {
 public:
  using Units = std::vector<BattleUnit*>;
  // The objects must not outlive the battle.
  static Engine::Ptr<Engine::SceneObject> Create(const Units& playerUnitList, const Units& enemyUnitList);
  static Engine::Ptr<Engine::SceneObject> Create(std::string name, const Units& unitList);
  const BattleUnitStatus& Status() const { return *_status; }

 private:
  const BattleUnitStatus* _status = nullptr;
};
