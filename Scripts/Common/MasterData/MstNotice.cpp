#include "Scripts/Common/MasterData/MstNotice.h"

#include "Scripts/Common/MasterData/MasterTable.h"

MASTER_TABLE("MstNotice", MASTER_NOTICE_LIST)
