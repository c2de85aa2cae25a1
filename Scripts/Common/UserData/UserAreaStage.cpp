#include "Scripts/Common/UserData/UserAreaStage.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserTable.h"

int UserAreaStage::GetRemainQuickCount() const {
  auto* vip = UserData::Inst().USER_STATUS->GetMstVipLevel();
  return std::max((vip ? vip->max_quick_count : 0) - receive_quick_reward_count, 0);
}
bool UserAreaStage::IsAreaClear(int areaID) const {
  const int last = MstAreaStage::getLastStageInArea(MasterData::Inst().MASTER_AREA_STAGE_LIST, areaID);
  return areaID < area_id || (last > 0 && IsStageClear(areaID, last));
}

USER_RECORD("UserAreaStage", USER_AREA_STAGE)
