#include "Screens/GiftPack/Vip/VipProgress.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

VipProgress VipProgress::Of(int level, int64_t point, const Table<MstVipLevel>& levels) {
  return {point, MstVipLevel::getNeedPointToLevel(level, levels),
          MstVipLevel::getNeedPointToLevel(level + 1, levels)};
}

VipProgress VipProgress::OfPlayer() {
  auto& status = *UserData::Inst().USER_STATUS;
  return Of(status.vip_level, status.vip_point, MasterData::Inst().MASTER_VIP_LEVEL_LIST);
}

float VipProgress::Ratio() const {
  const int64_t span = nextLevelPoint - levelPoint;
  return span > 0 ? std::clamp(float(point - levelPoint) / float(span), 0.f, 1.f) : 1;
}
