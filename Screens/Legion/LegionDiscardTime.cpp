/*
 * Restarts a countdown and runs an action at its end.
 */
#include "Screens/Legion/LegionDiscardTime.h"

#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

FIELDS_IN(LegionDiscardTime, Component, _txtTime)

void LegionDiscardTime::Init(TimeSpan diffTime, Action<> action) {
  StopRoutines();
  Run(CountDown(diffTime, std::move(action)));
}
Routine LegionDiscardTime::CountDown(TimeSpan left, Action<> action) {
  do {
    // Taken off before showing: 3 seconds reads 2, 1, 0, a second each, then the action runs.
    left = std::max(left - TimeSpan{TimeSpan::SECOND}, {});
    _txtTime->text = TimeSpanExtensions::ToClockString(left);
    co_await Seconds(1);
  } while (left > TimeSpan{});
  action();
}
