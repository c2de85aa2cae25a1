/*
 * Finds the master row of the player's VIP level and ties three reply keys to UserData; of these,
 * only the status names a change to announce.
 */
#include "Scripts/Common/UserData/UserStatus.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"
#include "Scripts/Common/UserData/UserTable.h"

const MstVipLevel* UserStatus::GetMstVipLevel() const {
  return MstVipLevel::getDataByLevel(vip_level, MasterData::Inst().MASTER_VIP_LEVEL_LIST);
}

USER_TABLE("UserNoticeReceive", USER_NOTICE_RECEIVE_LIST)
USER_RECORD("UserProfile", USER_PROFILE)
USER_RECORD("UserStatus", USER_STATUS, STATUS)
