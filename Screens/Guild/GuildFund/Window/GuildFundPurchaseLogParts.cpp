/*
 * Shows a member's purchase and how long it still counts, either as days and hours or as a clock
 * of hours and minutes.
 */
#include "Screens/Guild/GuildFund/Window/GuildFundPurchaseLogParts.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Guild/Shared/GuildMemberView.h"
#include "Scripts/Common/UserData/Guild.h"

using namespace Engine;

COMPONENT(GuildFundPurchaseLogParts)
FIELDS_IN(GuildFundPurchaseLogParts, Component, _member, _textTime24, _textTimeDay, _textTimeHour,
          _objRootDayLimit)

TimeSpan GuildFundPurchaseLogParts::ShownTimeLeft(TimeSpan left) {
  // Parts of a second are dropped first, so that 4 hours and half a second stay 4:00 instead of
  // becoming 4:01.
  const int64_t ticks = std::max(left.ticks - left.ticks % TimeSpan::SECOND, TimeSpan::MINUTE);
  const int64_t unit = ticks < TimeSpan::DAY ? TimeSpan::MINUTE : TimeSpan::HOUR;
  // Rounds up to the unit: 3 days 4:10 becomes 3 days 5 hours. A time 30 seconds short of a day
  // becomes a full day, and Init then shows days, never 24:00.
  return {(ticks + unit - 1) / unit * unit};
}
void GuildFundPurchaseLogParts::Init(const GuildFundPurchaseLog& purchase) {
  constexpr int COUNTED_DAYS = 7;
  const TimeSpan left =
      ShownTimeLeft(purchase.last_purchase_time.AddDays(COUNTED_DAYS) - ServerTimeKeeper::Inst().Now());
  _member->Show(purchase.user_id);
  _objRootDayLimit->SetActive(left.Days() > 0);
  _textTime24->object()->SetActive(left.Days() == 0);
  _textTimeDay->text = std::to_string(left.Days());
  _textTimeHour->text = std::to_string(left.Hours());
  _textTime24->text = Format("{0:D2}:{1:D2}", left.Hours(), left.Minutes());
}
