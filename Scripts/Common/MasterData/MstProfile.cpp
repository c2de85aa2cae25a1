#include "Scripts/Common/MasterData/MstProfile.h"

#include "Scripts/Common/MasterData/MasterTable.h"

MASTER_TABLE("ChatStamp", MASTER_CHAT_STAMP)
MASTER_TABLE("MstBadge", MASTER_EVENT_BADGE_LIST)
MASTER_TABLE("MstFavoriteIconFrame", MASTER_FAVORITE_ICON_FRAME_LIST)
