// How long ago something was, as the lists of players tell it: a week at most.
#pragma once
#include <algorithm>

#include "Engine/Data/DateTime.h"

struct SugorokuElapsed {
  int count;
  const char* unit;

  static SugorokuElapsed Of(Engine::TimeSpan span) {
    const int hours = int(span.TotalHours());
    if (hours > 24) return {std::min(hours / 24, 7), "日前"};
    if (hours > 0) return {hours, "時間前"};
    return {std::max(int(span.TotalMinutes()), 0), "分前"};
  }
};
