// For tests in which other threads do their part: steps the world until something is so.
#pragma once
#include <thread>

#include "Engine/Device/Background.h"
#include "Engine/Device/Web.h"

namespace Engine {
// While loading threads or servers are at work, frames run no faster than the clock.
template <class F>
bool StepUntil(World& world, F isSo) {
  using namespace std::chrono;
  const auto end = steady_clock::now() + 60s;  // then something hangs
  for (; !isSo(); world.Step(1 / 60.f)) {
    const auto frame = steady_clock::now() + 16ms;
    if (frame > end) return false;
    while ((BackgroundJob::running > 0 || WebCall::running > 0) && steady_clock::now() < frame)
      std::this_thread::sleep_for(200us);
  }
  return true;
}
}  // namespace Engine
