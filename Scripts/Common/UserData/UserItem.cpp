#include "Scripts/Common/UserData/UserItem.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/UserData/UserTable.h"

bool UserItemLimited::IsExpired() const { return ServerTimeKeeper::Inst().IsCheckOver(limit_date); }
Engine::TimeSpan UserItemLimited::LeftTime() const { return limit_date - ServerTimeKeeper::Inst().Now(); }

USER_TABLE("UserRandomItemResult", USER_RANDOM_ITEM_RESULT_LIST)
USER_TABLE("UserRandomItemSendResult", USER_RANDOM_ITEM_SEND_RESULT_LIST)
