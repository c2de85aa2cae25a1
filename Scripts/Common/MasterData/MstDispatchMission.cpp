/*
 * Registers the table of dispatch allowances per VIP level.
 */
#include "Scripts/Common/MasterData/MstDispatchMission.h"

#include "Scripts/Common/MasterData/MasterTable.h"

MASTER_TABLE("MstDispatchMissionLevel", MASTER_DISPATCH_MISSION_LEVEL)
