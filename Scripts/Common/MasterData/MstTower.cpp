#include "Scripts/Common/MasterData/MstTower.h"

#include "Scripts/Common/NumberList.h"

const std::vector<int>& MstTowerStage::GetEnemyGroupIdList() const {
  if (_enemyGroupIds.empty()) _enemyGroupIds = NumbersOf(enemy_group_id, '#');
  return _enemyGroupIds;
}
