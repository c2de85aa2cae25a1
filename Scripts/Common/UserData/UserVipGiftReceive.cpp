#include "Scripts/Common/UserData/UserVipGiftReceive.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserTable.h"

bool UserVipGiftReceive::IsNotify() {
  auto& user = UserData::Inst();
  for (int level = 1; level <= user.USER_STATUS->vip_level; ++level) {
    auto claim = user.USER_VIP_GIFT_RECEIVE_LIST.Find(level);
    auto* row = MstVipLevel::getDataByLevel(level, MasterData::Inst().MASTER_VIP_LEVEL_LIST);
    if ((!claim || !claim->is_receive) && row && row->gift_set_id > 0) return true;
  }
  return false;
}

USER_TABLE("UserVipGiftReceive", USER_VIP_GIFT_RECEIVE_LIST)
