/*
 * Answers questions about main quest stages, such as an area's highest stage number and a stage's
 * enemy groups, and registers the area tables.
 */
#include "Scripts/Common/MasterData/MstArea.h"

#include <algorithm>

#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/NumberList.h"

int MstAreaStage::getLastStageInArea(const Table<MstAreaStage>& stages, int areaID) {
  int last = 0;
  for (auto& stage : stages.All(&MstAreaStage::area_id, areaID)) last = std::max(last, stage.stage_id);
  return last;
}
const std::vector<int>& MstAreaStage::EnemyGroupIds() const {
  // Parsed on first use; a text that yields no numbers is parsed again on each call.
  if (_enemyGroupIds.empty()) _enemyGroupIds = NumbersOf(enemy_group_id, '#');
  return _enemyGroupIds;
}

MASTER_TABLE("MstArea", MASTER_AREA_LIST)
MASTER_TABLE("MstAreaStage", MASTER_AREA_STAGE_LIST)
MASTER_TABLE("MstAreaStageGiftSet", MASTER_AREA_STAGE_GIFT_SET_LIST)
MASTER_TABLE("MstQuickBattleCost", MASTER_QUICK_BATTLE_COST_LIST)
