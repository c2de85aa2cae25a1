#include "Screens/EventTop/EventTimeText.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"

using namespace Engine;

static std::string HoursToSeconds(TimeSpan left) {
  left = std::max(left, TimeSpan());
  return Format("{0:D2}:{1:D2}:{2:D2}", left.Hours(), left.Minutes(), left.Seconds());
}

std::string EventTimeText::Countdown(TimeSpan left) {
  return left.Days() < 1 ? HoursToSeconds(left) : Format("{0:D2}日{1}", left.Days(), HoursToSeconds(left));
}
std::string EventTimeText::Rough(TimeSpan left) {
  return left.Days() < 1 ? HoursToSeconds(left) : Format("{0}日{1:D2}時間", left.Days(), left.Hours());
}
std::string EventTimeText::GetLimitTimeStr(DateTime closeTime) {
  return Rough(closeTime - ServerTimeKeeper::Inst().Now());
}
std::string EventTimeText::MonthAndDay(DateTime date) { return Format("{0}/{1}", date.Month(), date.Day()); }
