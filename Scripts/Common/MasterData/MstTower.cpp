/*
 * Splits a stage's "#"-joined enemy groups on first use, then reuses them; builds a section with
 * its rewards from a reply.
 */
#include "Scripts/Common/MasterData/MstTower.h"

#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/NumberList.h"

const std::vector<int>& MstTowerStage::GetEnemyGroupIdList() const {
  if (_enemyGroupIds.empty()) _enemyGroupIds = NumbersOf(enemy_group_id, '#');
  return _enemyGroupIds;
}

MstTowerArea::MstTowerArea(const APIResult& map)
    : RewardList(map["complete_mission_reward"].Rows<GiftData>()) {
  map.Into(*this);
}
