#include "Scripts/Common/UserData/UserEvent.h"

#include "Engine/Data/Format.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEventTop.h"
#include "Scripts/Common/UserData/UserLoginBonus.h"
#include "Scripts/Common/UserData/UserTable.h"

std::shared_ptr<UserEventStatus> UserEventStatus::GetStatus(int eventId) {
  return UserData::Inst().USER_EVENT_STATUS_LIST.Find(eventId);
}
int UserEventStatus::passDay(const UserEventStatus& status) {
  return (ServerTimeKeeper::Inst().Now() - status.create_time).Days();
}
bool UserEventStatus::IsNotify() {
  constexpr int BEGINNER_LOGIN_BONUS = 2;
  auto& user = UserData::Inst();
  for (auto& record : user.USER_EVENT_STATUS_LIST) {
    auto* event = MasterData::Inst().MASTER_EVENT_TOP_LIST.Find(record->event_id);
    if (!event || !ServerTimeKeeper::Inst().IsCheckOpen(event->open, event->close) || record->IsStatsClose())
      continue;
    if (record->IsStatusOpenOnOrFirstTimeThatDay()) return true;
    if (event->event_type == BEGINNER_LOGIN_BONUS)
      for (int day = 1; day <= passDay(*record) + 1; ++day)
        if (!user.USER_LOGIN_BONUS_LIST.Find(&UserLoginBonus::login_bonus_id, record->event_id,
                                             &UserLoginBonus::day, day))
          return true;
  }
  return false;
}
std::string UserEventStatus::countTime() {
  auto now = ServerTimeKeeper::Inst().Now(), earliest = now.AddYears(1);
  bool found = false;
  for (auto& event : MasterData::Inst().MASTER_EVENT_TOP_LIST) {
    if (event.close < now || event.event_type < 4 || event.event_type > 6 || earliest < event.close) continue;
    auto status = GetStatus(event.event_id);
    if (status && status->IsStatsClose()) continue;
    earliest = event.close;
    found = true;
  }
  auto left = earliest - now;
  return found ? Engine::Format("{0}日{1:00}時間", left.Days(), left.Hours()) : "";
}
bool UserEventUnitCollect::IsReceivedReward(int rewardNumber) const {
  return (rewardNumber == 1 && get_reward_1 == 1) || (rewardNumber == 2 && get_reward_2 == 1) ||
         (rewardNumber == 3 && get_reward_3 == 1);
}

USER_TABLE("UserEventStatus", USER_EVENT_STATUS_LIST)
