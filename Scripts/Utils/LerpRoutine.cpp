/*
 * Moves from `from` to `to` by frame time; the last report is exactly `to`, and without a positive
 * duration it comes at once.
 */
#include "Scripts/Utils/LerpRoutine.h"

using namespace Engine;

Routine LerpRoutine(float from, float to, float duration, std::function<void(float)> onUpdate) {
  float step = duration > 0 ? (to - from) / duration : 1, current = duration > 0 ? from : to;
  for (duration = std::max(duration, 0.f);;) {
    float dt = World::current->delta;
    duration -= dt;
    current = duration > 0 ? current + dt * step : to;
    if (onUpdate) onUpdate(current);
    if (duration <= 0) break;
    co_await NextFrame();
  }
}
