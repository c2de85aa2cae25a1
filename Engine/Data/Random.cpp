/*
 * Holds the one generator shared by the process, made at first use.
 */
#include "Engine/Data/Random.h"

#include <chrono>

namespace Engine {
Random& Random::Shared() {
  static Random random(std::chrono::system_clock::now().time_since_epoch().count());
  return random;
}
}  // namespace Engine
