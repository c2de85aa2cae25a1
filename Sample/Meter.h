// What play scripts measure while they play. Their commands, where `< LIMITS` may be left out:
//   watch                          from now on every frame is drawn and timed
//   times NAME < LONGEST [MEAN]    the milliseconds of the frames since `watch` or the last `times`
//   lap NAME < SECONDS             the time by the clock since the last one
//   census < MEGABYTES             how many objects, tasks and bytes there are; limits what is resident
//   census same                    ... and fails when they have grown since the first census
// A run that exceeds a limit goes on to its end and then fails.
#pragma once
#include <optional>

#include "Engine/Core/World.h"

namespace Sample {
struct Census {
  int objects = 0, tasks = 0;
  size_t heapBytes = 0;
  static Census Take();
};

class Meter {
 public:
  Meter();
  void Step(Engine::World& world, float seconds);
  bool hasExceeded() const { return _hasExceeded; }

 private:
  struct Line;
  struct FrameCost {  // milliseconds
    double byClock;
    double own;  // the processor's time of the main thread: what a frame takes while nothing else wants the
                 // cores
    double all;  // of all threads
  };
  static FrameCost Now();
  void PrintTimes(const Line& line);
  void PrintLap(const Line& line);
  void Count(const Line& line);
  void Judge(const Line& line, std::initializer_list<double> values);
  bool _isWatching = false, _hasExceeded = false;
  double _lap = Now().byClock;
  std::vector<FrameCost> _frames;
  std::optional<Census> _first;
};
}  // namespace Sample
