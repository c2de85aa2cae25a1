// Where the small things of a painted picture lie: by chance, but the same in every frame.
#pragma once
#include <cstdint>

// From 0 to 1; `use` tells the thing's numbers apart.
constexpr float Scatter(int thing, int use) {
  uint32_t mixed = uint32_t(thing * 9781 + use * 6271 + 1) * 2654435761u;
  mixed ^= mixed >> 15;
  mixed *= 2246822519u;
  mixed ^= mixed >> 13;
  return float(mixed >> 8) / float(1 << 24);
}
