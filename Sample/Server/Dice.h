// The server's luck. It is the same in every test; the sample world seeds it anew when it starts.
#pragma once
#include <random>

namespace Sample {
inline std::mt19937& Dice() {
  static std::mt19937 dice;
  return dice;
}
}  // namespace Sample
