// For how long idle rewards have gathered since the last collection, and for how long they can at most.
#pragma once
#include "Engine/Data/DateTime.h"

struct IdleTime {
  static constexpr float TICK_SECONDS = .5f;  // of the clocks that show it
  Engine::TimeSpan Accrued, Cap;

  static IdleTime Now();
  static void Restart();
  bool IsFull() const { return Accrued >= Cap; }
  float Percent() const;  // rounded down
};
