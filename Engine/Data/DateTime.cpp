#include "Engine/Data/DateTime.h"

#include <algorithm>
#include <chrono>
#include <ctime>
#include <stdexcept>

#include "Engine/Data/Number.h"

namespace Engine {
namespace {
using namespace std::chrono;
constexpr int64_t MAX_TICKS = 3155378975999999999, UNIX_DAYS = 719162;

year_month_day CalendarOf(DateTime t) { return sys_days(days(t.ticks / TimeSpan::DAY - UNIX_DAYS)); }
std::optional<DateTime> Make(int y, int m, int d, int h, int min, int s, int64_t fraction, Zone zone) {
  if (y < 1 || y > 9999 || m < 1 || m > 12 || d < 1 || d > DateTime::DaysInMonth(y, m)) return {};
  if (h < 0 || h > 23 || min < 0 || min > 59 || s < 0 || s > 59) return {};
  int64_t day = sys_days(year(y) / m / d).time_since_epoch().count() + UNIX_DAYS;
  return DateTime(
      day * TimeSpan::DAY + h * TimeSpan::HOUR + min * TimeSpan::MINUTE + s * TimeSpan::SECOND + fraction,
      zone);
}
TimeSpan Span(double n, int64_t unit) {
  double ticks = std::nearbyint(n * double(unit));
  if (ticks >= 9.2e18) return {INT64_MAX};
  return {ticks <= -9.2e18 ? -INT64_MAX : TowardZero<int64_t>(ticks)};
}
// Takes a run of digits off the front of a text; its length must lie within the limits.
bool Digits(std::string_view& text, size_t least, size_t most, int64_t& out) {
  size_t n = 0;
  for (out = 0; n < text.size() && n < most && text[n] >= '0' && text[n] <= '9'; ++n)
    out = out * 10 + (text[n] - '0');
  text.remove_prefix(n);
  return n >= least;
}
bool Take(std::string_view& text, char c) { return text.starts_with(c) && (text.remove_prefix(1), true); }
int64_t Fraction(std::string_view& text) {
  int64_t ticks = 0, unit = TimeSpan::SECOND;
  for (; !text.empty() && text[0] >= '0' && text[0] <= '9'; text.remove_prefix(1))
    ticks += (unit /= 10) * (text[0] - '0');
  return ticks;
}
}  // namespace

TimeSpan TimeSpan::FromDays(double n) { return Span(n, DAY); }
TimeSpan TimeSpan::FromHours(double n) { return Span(n, HOUR); }
TimeSpan TimeSpan::FromMinutes(double n) { return Span(n, MINUTE); }
TimeSpan TimeSpan::FromSeconds(double n) { return Span(n, SECOND); }

const DateTime DateTime::MIN{}, DateTime::MAX{MAX_TICKS};

DateTime::DateTime(int y, int m, int d, int h, int min, int s, int ms, Zone zone) {
  auto made = Make(y, m, d, h, min, s, ms * TimeSpan::MILLISECOND, zone);
  if (!made) throw std::out_of_range("no such date");
  *this = *made;
}
DateTime DateTime::UtcNow() {
  int64_t ns = duration_cast<nanoseconds>(system_clock::now().time_since_epoch()).count();
  return DateTime(UNIX_DAYS * TimeSpan::DAY + ns / 100, Zone::UTC);
}
DateTime DateTime::Now() { return UtcNow().ToLocal(); }
DateTime DateTime::FromUnix(double seconds) {
  return DateTime(UNIX_DAYS * TimeSpan::DAY, Zone::UTC).AddSeconds(seconds);
}
double DateTime::ToUnix() const {
  return double(ToUtc().ticks - UNIX_DAYS * TimeSpan::DAY) / TimeSpan::SECOND;
}
int DateTime::DaysInMonth(int y, int m) { return int(unsigned((year(y) / m / last).day())); }
int DateTime::Year() const { return int(CalendarOf(*this).year()); }
int DateTime::Month() const { return int(unsigned(CalendarOf(*this).month())); }
int DateTime::Day() const { return int(unsigned(CalendarOf(*this).day())); }

DateTime DateTime::Add(TimeSpan span) const {
  int64_t sum;
  if (__builtin_add_overflow(ticks, span.ticks, &sum)) sum = span.ticks < 0 ? 0 : MAX_TICKS;
  return DateTime(std::clamp<int64_t>(sum, 0, MAX_TICKS), zone);
}
DateTime DateTime::AddMonths(int n) const {
  auto date = CalendarOf(*this);
  int64_t month = int64_t(int(date.year())) * 12 + unsigned(date.month()) - 1 + n;
  if (month < 12) return DateTime(0, zone);
  if (month >= 10000 * 12) return DateTime(MAX_TICKS, zone);
  int y = int(month / 12), m = int(month % 12) + 1;
  return DateTime(y, m, std::min(Day(), DaysInMonth(y, m)), 0, 0, 0, 0, zone) + TimeOfDay();
}
DateTime DateTime::ToUtc() const {
  if (zone == Zone::UTC) return *this;
  std::tm t{};
  t.tm_year = Year() - 1900, t.tm_mon = Month() - 1, t.tm_mday = Day();
  t.tm_hour = Hour(), t.tm_min = Minute(), t.tm_sec = Second(), t.tm_isdst = -1;
  std::mktime(&t);
  DateTime utc = Add({-t.tm_gmtoff * TimeSpan::SECOND});
  utc.zone = Zone::UTC;
  return utc;
}
DateTime DateTime::ToLocal() const {
  if (zone == Zone::LOCAL) return *this;
  std::time_t seconds = (ticks - UNIX_DAYS * TimeSpan::DAY) / TimeSpan::SECOND;
  std::tm t{};
  localtime_r(&seconds, &t);
  DateTime local = Add({t.tm_gmtoff * TimeSpan::SECOND});
  local.zone = Zone::LOCAL;
  return local;
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
  while (text.starts_with(' ')) text.remove_prefix(1);
  while (text.ends_with(' ')) text.remove_suffix(1);
  int64_t date[3] = {}, time[3] = {}, fraction = 0, shift = 0;
  size_t start = text.size();
  if (!Digits(text, 1, 4, date[0])) return {};
  bool yearFirst = start - text.size() > 2;
  char between = text.empty() ? 0 : text[0];
  if (between != '/' && between != '-' && between != '.') return {};
  if (!Take(text, between) || !Digits(text, 1, 2, date[1])) return {};
  if (!Take(text, between) || !Digits(text, yearFirst ? 1 : 4, yearFirst ? 2 : 4, date[2])) return {};
  if (!yearFirst) date[0] = std::exchange(date[2], std::exchange(date[1], date[0]));
  bool hasZone = false;
  if (Take(text, 'T') || Take(text, ' ')) {
    while (text.starts_with(' ')) text.remove_prefix(1);
    if (!Digits(text, 1, 2, time[0]) || !Take(text, ':') || !Digits(text, 1, 2, time[1])) return {};
    if (Take(text, ':')) {
      if (!Digits(text, 1, 2, time[2])) return {};
      if (Take(text, '.')) fraction = Fraction(text);
    }
    if (Take(text, 'Z'))
      hasZone = true;
    else if (text.starts_with('+') || text.starts_with('-')) {
      int64_t sign = text[0] == '-' ? -1 : 1, hours, minutes;
      text.remove_prefix(1);
      if (!Digits(text, 2, 2, hours)) return {};
      Take(text, ':');
      if (!Digits(text, 2, 2, minutes)) return {};
      shift = sign * (hours * TimeSpan::HOUR + minutes * TimeSpan::MINUTE);
      hasZone = true;
    }
  }
  if (!text.empty()) return {};
  auto made = Make(int(date[0]), int(date[1]), int(date[2]), int(time[0]), int(time[1]), int(time[2]),
                   fraction, hasZone ? Zone::UTC : Zone::UNSPECIFIED);
  return made && hasZone ? made->Add({-shift}).ToLocal() : made;
}

std::optional<DateTime> DateTime::ParseExact(std::string_view text, std::string_view format) {
  int64_t year = 1, month = 1, day = 1, hour = 0, minute = 0, second = 0, fraction = 0;
  while (!format.empty()) {
    char c = format[0];
    size_t n = std::min(format.find_first_not_of(c), format.size());
    int64_t* part = c == 'y'   ? &year
                    : c == 'M' ? &month
                    : c == 'd' ? &day
                    : c == 'H' ? &hour
                    : c == 'm' ? &minute
                    : c == 's' ? &second
                               : nullptr;
    if (part) {
      if (!Digits(text, n, n == 1 ? 2 : n, *part)) return {};
    } else if (c == 'f') {
      if (text.size() < n) return {};
      auto digits = text.substr(0, n);
      fraction = Fraction(digits);
      if (!digits.empty()) return {};
      text.remove_prefix(n);
    } else {
      n = 1;
      if (!Take(text, c)) return {};
    }
    format.remove_prefix(n);
  }
  if (!text.empty()) return {};
  return Make(int(year), int(month), int(day), int(hour), int(minute), int(second), fraction,
              Zone::UNSPECIFIED);
}
}  // namespace Engine
