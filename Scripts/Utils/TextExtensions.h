// Substitutions in texts, and the Japanese texts of time spans.
#pragma once
#include "Engine/Data/Format.h"
#include "Engine/Data/Text.h"

// Prepares texts for display: no-break spaces keep words on one line, and time spans become
// Japanese phrases or clocks. The span methods take calendar-like parts, except for the clock,
// which counts total hours.
struct StringExtensions {
  static std::string ConvertSpaceNoWrap(std::string_view text) {
    return Engine::Replace(text, " ", "\u00a0");
  }
  static std::string ConvertLFCode(std::string_view text) { return Engine::WithLineBreaks(text); }
};

struct TimeSpanExtensions {  // of its parts: what is larger than the first one is dropped
  using TimeSpan = Engine::TimeSpan;
  static std::string ToDaysHoursMinutesString(TimeSpan t) {
    return Engine::Format("{0}日{1}時間{2}分", t.Days(), t.Hours(), t.Minutes());
  }
  static std::string ToDaysHoursString(TimeSpan t) {
    return Engine::Format("{0}日{1}時間", t.Days(), t.Hours());
  }
  // A span of 26 hours gives "2時間0分", so this suits only spans below a day.
  static std::string ToHoursMinutesString(TimeSpan t) {
    return Engine::Format("{0}時間{1}分", t.Hours(), t.Minutes());
  }
  static std::string ToMinutesSecondsString(TimeSpan t) {
    return Engine::Format("{0}分{1}秒", t.Minutes(), t.Seconds());
  }
  static std::string ToClockString(TimeSpan t) {  // with all its hours: "50:03:04"
    // A span that has run out shows as "00:00:00" instead of negative parts.
    t = std::max(t, TimeSpan());
    return Engine::Format("{0:D2}:{1:D2}:{2:D2}", int(t.TotalHours()), t.Minutes(), t.Seconds());
  }
  static std::string ToDaysAndClock(TimeSpan t, const char* days = "{0}日 ") {  // "2日 02:03:04", "22:03:04"
    if (t.Days() < 1) return ToClockString(t);
    // The days are taken off before the clock is formed, or its total hours would count them a
    // second time.
    return Engine::Format(days, t.Days()) + ToClockString(t - TimeSpan{t.Days() * TimeSpan::DAY});
  }
  static std::string ToTwoParts(TimeSpan t) {  // "02日03時間", "22時間03分"
    // The pair of units changes at one full day.
    return t.Days() > 0 ? Engine::Format("{0:D2}日{1:D2}時間", t.Days(), t.Hours())
                        : Engine::Format("{0:D2}時間{1:D2}分", t.Hours(), t.Minutes());
  }
  static std::string ToSecondsString(TimeSpan t) { return Engine::Format("{0}秒", t.Seconds()); }
};
