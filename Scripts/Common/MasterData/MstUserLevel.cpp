#include "Scripts/Common/MasterData/MstUserLevel.h"

#include "Scripts/Common/MasterData/MasterTable.h"

MASTER_TABLE("MstBadge", MASTER_EVENT_BADGE_LIST)
MASTER_TABLE("MstNotice", MASTER_NOTICE_LIST)
MASTER_TABLE("MstTips", MASTER_TIPS_LIST)
MASTER_TABLE("MstUserLevel", MASTER_USER_LEVEL_LIST)
