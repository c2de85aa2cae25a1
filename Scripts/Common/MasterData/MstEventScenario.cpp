#include "Scripts/Common/MasterData/MstEventScenario.h"

#include "Scripts/Common/NumberList.h"

const std::vector<int>& MstEventScenarioStage::EnemyGroupIds() const {
  if (_enemyGroupIds.empty()) _enemyGroupIds = NumbersOf(enemy_group_id, '#');
  return _enemyGroupIds;
}
const std::vector<int>& MstEventScenarioStage::VariableEnemyGroupIds() const {
  if (_variableEnemyGroupIds.empty()) _variableEnemyGroupIds = NumbersOf(variable_enemy_group_id, '#');
  return _variableEnemyGroupIds;
}
const std::vector<int>& MstEventScenarioBoss::EnemyGroupIds() const {
  if (_enemyGroupIds.empty()) _enemyGroupIds = NumbersOf(group_id, '#');
  return _enemyGroupIds;
}
