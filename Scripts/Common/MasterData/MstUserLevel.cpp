/*
 * Works out progress within a level from total experience.
 */
#include "Scripts/Common/MasterData/MstUserLevel.h"

#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/UserData/UserStatus.h"

MASTER_TABLE("MstUserLevel", MASTER_USER_LEVEL_LIST)

MstUserLevel::Progress MstUserLevel::ProgressOf(const UserStatus& player) {
  Progress progress{player.exp, 0};
  for (auto& row : MasterData::Inst().MASTER_USER_LEVEL_LIST) {
    // If levels 1 and 2 take 100 and 150, 300 experience at level 3 leaves 50.
    if (row.level < player.level) progress.gained -= row.exp;
    if (row.level == player.level) progress.needed = row.exp;
  }
  return progress;
}
