/*
 * Looks up VIP levels and sums the points they take.
 */
#include "Scripts/Common/MasterData/MstVipLevel.h"

#include "Scripts/Common/MasterData/MasterTable.h"

const MstVipLevel* MstVipLevel::getDataByLevel(int level, const Table<MstVipLevel>& mstVipLevelList) {
  if (auto* row = mstVipLevelList.Find(level)) return row;
  // Reached when the level has no row; null comes back only for an empty list.
  const MstVipLevel* highest = nullptr;
  for (auto& row : mstVipLevelList)
    if (!highest || row.level > highest->level) highest = &row;
  return highest;
}
int64_t MstVipLevel::getNeedPointToLevel(int level, const Table<MstVipLevel>& mstVipLevelList) {
  int64_t sum = 0;
  // Level 3 sums the points of levels 0, 1 and 2; level 0 needs none.
  for (int i = 0; i < level; ++i)
    if (auto* row = getDataByLevel(i, mstVipLevelList)) sum += row->point;
  return sum;
}

MASTER_TABLE("MstVipLevel", MASTER_VIP_LEVEL_LIST)
MASTER_TABLE("MstVipLevelGiftSet", MASTER_VIP_LEVEL_GIFT_SET)
