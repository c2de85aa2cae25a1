#include "Engine/Motion/Tween.h"

namespace Engine {
Task<> Tween(float seconds, Clock clock, Action<float> step, Token token) {
  double begin = World::current->now[int(clock)];
  for (double t = 0; t < seconds; t = World::current->now[int(clock)] - begin) {
    step(float(t / seconds));
    co_await NextFrame(token);
  }
  step(1.f);
}
}  // namespace Engine
