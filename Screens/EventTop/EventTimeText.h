// The ways in which the event pages write a time that is left. One that has run out reads "00:00:00".
#pragma once

namespace EventTimeText {
std::string Countdown(Engine::TimeSpan left);             // "04:05:06", from one day on "03日04:05:06"
std::string Rough(Engine::TimeSpan left);                 // "04:05:06", from one day on "3日04時間"
std::string GetLimitTimeStr(Engine::DateTime closeTime);  // the rough form, by the server's clock
std::string MonthAndDay(Engine::DateTime date);           // "3/5"
}  // namespace EventTimeText
