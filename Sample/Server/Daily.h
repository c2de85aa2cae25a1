// For what a player may do once a day, and for counts that begin anew with each day.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
inline std::string Today(const Call& call) { return call.Time().substr(0, 10); }  // year, month and day

// True at the first call of a day. `lastDay` is a kept value of the player, in which the day is noted.
inline bool TurnDay(const Call& call, Engine::Value& lastDay) {
  const std::string today = Today(call);
  return std::exchange(lastDay, Engine::Value(today)).ToText() != today;
}
}  // namespace Sample
