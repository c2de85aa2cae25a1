/*
 * Works out idle time from the server's clock and the stored time of the last collection, which
 * Restart moves to the present.
 */
#include "Screens/Home/IdleTime.h"

#include <algorithm>
#include <cmath>

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using Engine::TimeSpan;

static constexpr int HOURS_WITHOUT_VIP_RECORD = 12;

IdleTime IdleTime::Now() {
  auto& user = UserData::Inst();
  auto* vip = user.USER_STATUS->GetMstVipLevel();
  const auto cap = TimeSpan::FromHours(vip ? vip->auto_reward_hour : HOURS_WITHOUT_VIP_RECORD);
  const auto since = ServerTimeKeeper::Inst().Now() - user.USER_AREA_STAGE->receive_auto_reward_time;
  // A stored time ahead of the clock gives zero, and 15 hours under a cap of 12 give 12.
  return {std::clamp(since, TimeSpan(), cap), cap};
}
void IdleTime::Restart() {
  UserData::Inst().USER_AREA_STAGE->receive_auto_reward_time = ServerTimeKeeper::Inst().Now();
}
float IdleTime::Percent() const {
  // 5 of 12 hours give 41, and a cap of zero avoids the division.
  return Cap > TimeSpan() ? std::floor(float(Accrued.TotalSeconds() / Cap.TotalSeconds()) * 100) : 0;
}
