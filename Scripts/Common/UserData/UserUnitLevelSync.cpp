#include "Scripts/Common/UserData/UserUnitLevelSync.h"

#include "Scripts/Common/UserData/UserTable.h"

USER_RECORD("LevelSyncStatus", USER_LEVEL_SYNC_STATUS)
USER_TABLE("UserUnitGrowthSync", USER_UNIT_GROWTH_SYNC_LIST)
USER_TABLE("UserUnitLevelSync", USER_UNIT_LEVEL_SYNC_LIST, UNIT_BADGE)
USER_TABLE("UserUnitLevelSyncCooltime", USER_UNIT_LEVEL_SYNC_COOLTIME_LIST)
