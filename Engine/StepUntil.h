// For tests that wait for other threads: transfers, files, decoders.
#pragma once
#include "Engine/Core/World.h"

namespace Engine {
// Steps the world by the clock on the wall until it is so. False after a minute: on a busy machine the others
// may be far behind.
template <class F>
bool StepUntil(F isSo) {
  World& world = *World::current;
  world.targetFrameRate = 1000;
  RealTime clock;
  for (float left = 60; !isSo();) {
    if (left <= 0) return false;
    const float step = clock.Wait(world);
    left -= step;
    world.Step(step);
  }
  return true;
}
}  // namespace Engine
