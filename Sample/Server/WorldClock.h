// The time of the sample world. It begins at the setting SAMPLE_CLOCK and goes on with the frames of the
// game, so server and client agree however fast the frames are stepped. Any thread may ask.
#pragma once
#include <string>

#include "Engine/Data/DateTime.h"

namespace Engine {
class Value;
}

namespace Sample {
struct WorldClock {
  static Engine::DateTime Now();
  static void Set(const std::string& time);  // a date and time, or "now": this device's clock
};

// When the clock has gone back: what had happened by `last` counts as having happened by `now`, and what was
// still to come is as far away as before. Else a player would wait for what he has had, or gain less than
// nothing.
void TurnBack(Engine::Value& kept, Engine::DateTime last, Engine::DateTime now);
}  // namespace Sample
