#include "Sample/Server/WorldClock.h"

#include <atomic>

#include "Engine/Core/World.h"
#include "Engine/Data/Value.h"
#include "Engine/Device/Settings.h"

using namespace Engine;

namespace Sample {
namespace {
constexpr auto TIME_FORMS = {"yyyy/MM/dd HH:mm:ss", "yyyy-MM-dd HH:mm:ss", "yyyy/MM/dd"};
constexpr int64_t YEAR_2000 = 630'822'816'000'000'000;  // no amount or id is as large as the ticks of a date

std::atomic<int64_t> ticks;
void FollowTheFrames() {
  static double last = 0;
  const double running = World::current->now[int(Clock::REAL)];
  ticks += TimeSpan::FromSeconds(std::max(0., running - last)).ticks;  // another world begins at 0
  last = running;
}
const OnStage follow(Stage::INPUT, FollowTheFrames);
}  // namespace

DateTime WorldClock::Now() { return DateTime(ticks, Zone::LOCAL); }
void WorldClock::Set(const std::string& time) {
  const auto date = time == "now" ? DateTime::Now() : DateTime::Parse(time);
  if (!date) throw SettingsError("the clock of the sample world must be \"now\" or a date, not " + time);
  ticks = date->ticks;
}

void TurnBack(Value& kept, DateTime last, DateTime now) {
  auto moved = [&](DateTime time) { return time <= now ? time : time <= last ? now : time - (last - now); };
  if (kept.kind() == Value::LIST) {
    for (auto& item : kept.EditList()) TurnBack(item, last, now);
  } else if (kept.kind() == Value::MAP) {
    for (auto& [key, value] : kept.EditMap()) TurnBack(value, last, now);
  } else if (kept.kind() == Value::DATE) {
    kept = moved(kept.As<DateTime>());
  } else if (kept.kind() == Value::LONG && kept.As<int64_t>() > YEAR_2000) {
    kept = moved(DateTime(kept.As<int64_t>())).ticks;
  } else if (kept.kind() == Value::TEXT) {
    const std::string text = kept.ToText();
    for (auto* form : TIME_FORMS)
      if (auto time = DateTime::ParseExact(text, form)) kept = ToText(moved(*time), form);
  }
}
}  // namespace Sample
