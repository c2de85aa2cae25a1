/*
 * Builds a root with one branch per side and, below it, one object per unit. Each unit gets a
 * "Status" child whose component points at the unit's status.
 */
#include "Screens/Battle/Debug/DebugBattleUnitStatus.h"

#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;

Ptr<SceneObject> DebugBattleUnitStatus::Create(const Units& playerUnitList, const Units& enemyUnitList) {
  const auto root = SceneObject::Create("DebugStatus");
  Create("PLAYERS", playerUnitList)->SetParent(root);
  Create("ENEMYS", enemyUnitList)->SetParent(root);
  return root;
}
Ptr<SceneObject> DebugBattleUnitStatus::Create(std::string name, const Units& unitList) {
  const auto side = SceneObject::Create(std::move(name));
  for (auto* unit : unitList) {
    auto& status = unit->Status;
    const auto member =
        SceneObject::Create(Format("{0}_{1}_{2}", status.BattleUnitId, status.Team, status.UnitName), side);
    // Keeps a pointer to the unit's own status, not a copy, so later changes to it show here too.
    SceneObject::Create("Status", member)->Add<DebugBattleUnitStatus>()->_status = &status;
  }
  return side;
}
