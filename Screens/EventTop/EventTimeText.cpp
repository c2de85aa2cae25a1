#include "Screens/EventTop/EventTimeText.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

std::string EventTimeText::Countdown(TimeSpan left) {
  return TimeSpanExtensions::ToDaysAndClock(left, "{0:D2}日");
}
std::string EventTimeText::Rough(TimeSpan left) {
  return left.Days() < 1 ? TimeSpanExtensions::ToClockString(left)
                         : Format("{0}日{1:D2}時間", left.Days(), left.Hours());
}
std::string EventTimeText::GetLimitTimeStr(DateTime closeTime) {
  return Rough(closeTime - ServerTimeKeeper::Inst().Now());
}
std::string EventTimeText::MonthAndDay(DateTime date) { return Format("{0}/{1}", date.Month(), date.Day()); }
