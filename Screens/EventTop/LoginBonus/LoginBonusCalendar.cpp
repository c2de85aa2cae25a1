/*
 * Joins the bonus days with their gift sets and the player's receipts, and works out when each day
 * opens.
 */
#include "Screens/EventTop/LoginBonus/LoginBonusCalendar.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

using namespace Engine;

bool LoginBonusDay::IsOpen() const { return ServerTimeKeeper::Inst().IsCheckOver(releaseTime); }

int LoginBonusCalendar::MaxDay() const {
  int maxDay = 0;
  for (auto& record : MstLoginBonusList) maxDay = std::max(maxDay, record.day);
  return maxDay;
}
std::vector<LoginBonusDay> LoginBonusCalendar::Days(DateTime joined) const {
  const int maxDay = MaxDay();
  std::vector<LoginBonusDay> days;
  for (auto& record : MstLoginBonusList) {
    // The joining date is itself day 1, hence the minus one: for a player who joined on the 10th
    // at 15:00, day 3 opens on the 12th at 00:00.
    LoginBonusDay day{.record = record,
                      .releaseTime = joined.Date().AddDays(record.day - 1),
                      .isMaxDay = record.day == maxDay};
    day.isReceived = UserLoginBonusList.Find(&UserLoginBonus::login_bonus_id, record.login_bonus_id,
                                             &UserLoginBonus::day, record.day) != nullptr;
    for (auto& gift : MstLoginBonusGiftSetList.All(&MstLoginBonusGiftSet::gift_set_id, record.gift_set_id))
      day.rewards.emplace_back(GiftData::GiftType(gift.gift_type), gift.gift_id, gift.amount,
                               gift.detail_id_1, gift.detail_id_2);
    // A day whose gift set yields no gifts is dropped, so the panels can read the first reward
    // without a check.
    if (!day.rewards.empty()) days.push_back(std::move(day));
  }
  return days;
}
