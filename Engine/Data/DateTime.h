// Points in time and lengths of time, counted in ticks of 100 ns.
#pragma once
#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

struct TimeSpan {
  static constexpr int64_t MILLISECOND = 10'000, SECOND = 1000 * MILLISECOND, MINUTE = 60 * SECOND,
                           HOUR = 60 * MINUTE, DAY = 24 * HOUR;
  int64_t ticks = 0;

  static TimeSpan FromDays(double n);  // to the tick; out of range it stays at the limit
  static TimeSpan FromHours(double n);
  static TimeSpan FromMinutes(double n);
  static TimeSpan FromSeconds(double n);

  // Parts, cut toward zero: 26 hours are 1 day and 2 hours.
  int Days() const { return int(ticks / DAY); }
  int Hours() const { return int(ticks / HOUR % 24); }
  int Minutes() const { return int(ticks / MINUTE % 60); }
  int Seconds() const { return int(ticks / SECOND % 60); }
  // The whole length in one unit.
  double TotalDays() const { return double(ticks) / DAY; }
  double TotalHours() const { return double(ticks) / HOUR; }
  double TotalMinutes() const { return double(ticks) / MINUTE; }
  double TotalSeconds() const { return double(ticks) / SECOND; }

  auto operator<=>(const TimeSpan&) const = default;
  TimeSpan operator-() const { return {-ticks}; }
  friend TimeSpan operator+(TimeSpan a, TimeSpan b) { return {a.ticks + b.ticks}; }
  friend TimeSpan operator-(TimeSpan a, TimeSpan b) { return {a.ticks - b.ticks}; }
};

enum class Zone : uint8_t { UNSPECIFIED, UTC, LOCAL };

struct DateTime {
  int64_t ticks = 0;  // since the first day of year 1: an empty date is the earliest one
  Zone zone = Zone::UNSPECIFIED;

  static const DateTime MIN, MAX;
  DateTime() = default;
  explicit DateTime(int64_t ticks, Zone zone = Zone::UNSPECIFIED) : ticks(ticks), zone(zone) {}
  // Parts out of range are an error.
  DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int millisecond = 0,
           Zone zone = Zone::UNSPECIFIED);
  static DateTime UtcNow();  // of this device
  static DateTime Now();
  static DateTime FromUnix(double seconds);
  double ToUnix() const;  // seconds since 1970 in UTC
  // Reads 2020/1/2, 2020-01-02 03:04:05.678, 2020-01-02T03:04:05Z (or +09:00), 01/02/2020 03:04:05.
  static std::optional<DateTime> Parse(std::string_view text);
  // Reads a text of exactly this form, made of yyyy MM dd HH mm ss fff and the characters between them.
  static std::optional<DateTime> ParseExact(std::string_view text, std::string_view format);
  static int DaysInMonth(int year, int month);

  int Year() const;
  int Month() const;
  int Day() const;
  int DayOfWeek() const { return int((ticks / TimeSpan::DAY + 1) % 7); }  // Sunday is 0
  int Hour() const { return TimeOfDay().Hours(); }
  int Minute() const { return TimeOfDay().Minutes(); }
  int Second() const { return TimeOfDay().Seconds(); }
  DateTime Date() const { return DateTime(ticks - ticks % TimeSpan::DAY, zone); }
  TimeSpan TimeOfDay() const { return {ticks % TimeSpan::DAY}; }

  DateTime ToUtc() const;    // an unspecified time counts as local
  DateTime ToLocal() const;  // an unspecified time counts as UTC

  // All sums stay between MIN and MAX.
  DateTime Add(TimeSpan span) const;
  DateTime AddDays(double n) const { return Add(TimeSpan::FromDays(n)); }
  DateTime AddHours(double n) const { return Add(TimeSpan::FromHours(n)); }
  DateTime AddMinutes(double n) const { return Add(TimeSpan::FromMinutes(n)); }
  DateTime AddSeconds(double n) const { return Add(TimeSpan::FromSeconds(n)); }
  DateTime AddMonths(int n) const;  // the 31st becomes the last day of a shorter month
  DateTime AddYears(int n) const { return AddMonths(n * 12); }

  // The zone takes no part in comparisons.
  friend bool operator==(DateTime a, DateTime b) { return a.ticks == b.ticks; }
  friend auto operator<=>(DateTime a, DateTime b) { return a.ticks <=> b.ticks; }
  friend DateTime operator+(DateTime a, TimeSpan b) { return a.Add(b); }
  friend DateTime operator-(DateTime a, TimeSpan b) { return a.Add(-b); }
  friend TimeSpan operator-(DateTime a, DateTime b) { return {a.ticks - b.ticks}; }
};

}  // namespace Engine
