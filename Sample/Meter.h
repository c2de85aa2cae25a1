// What play scripts measure while they play. Their commands:
//   watch         from now on every frame is drawn and timed
//   times NAME    prints the times of the frames since `watch` or the last `times`
//   census        prints how many objects, tasks and bytes there are
//   census same   ... and fails when they have grown since the first census
#pragma once
#include <chrono>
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

 private:
  void PrintTimes(const std::string& name);
  void Count(bool mustBeSame);
  bool _isWatching = false;
  std::chrono::steady_clock::time_point _lap = std::chrono::steady_clock::now();
  std::vector<double> _milliseconds;
  std::optional<Census> _first;
};
}  // namespace Sample
