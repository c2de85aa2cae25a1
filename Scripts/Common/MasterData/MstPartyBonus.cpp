#include "Scripts/Common/MasterData/MstPartyBonus.h"

#include "Scripts/Common/MasterData/MasterTable.h"

MASTER_TABLE("MstPartyBonus", MASTER_PARTY_BONUS_LIST)
