/*
 * Ties the tips table's name to its master data list.
 */
#include "Scripts/Common/MasterData/MstTips.h"

#include "Scripts/Common/MasterData/MasterTable.h"

MASTER_TABLE("MstTips", MASTER_TIPS_LIST)
