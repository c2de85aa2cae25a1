// How a value gets from 0 to 1.
#pragma once
#include <vector>

#include "Engine/Core/Enum.h"

namespace Engine {
ENUM(Ease, LINEAR, IN_SINE, OUT_SINE, IN_OUT_SINE, IN_QUAD, OUT_QUAD, IN_OUT_QUAD, IN_CUBIC, OUT_CUBIC,
     IN_OUT_CUBIC, IN_QUART, OUT_QUART, IN_OUT_QUART, IN_QUINT, OUT_QUINT, IN_OUT_QUINT, IN_EXPO, OUT_EXPO,
     IN_OUT_EXPO, IN_CIRC, OUT_CIRC, IN_OUT_CIRC, IN_BACK, OUT_BACK, IN_OUT_BACK, OUT_BOUNCE, OUT_ELASTIC)
inline constexpr Ease DEFAULT_EASE = Ease::OUT_QUAD;  // where nobody names one
float Eased(Ease ease, float t, float overshoot = 1.70158f);

// A curve through keys, each with the slope at which it is reached and left.
class Curve {
 public:
  struct Key {
    float time = 0, value = 0, in = 0, out = 0;
  };
  enum class Outside { CLAMP, LOOP, PING_PONG };
  std::vector<Key> keys;  // by time
  Outside outside = Outside::CLAMP;
  static Curve Straight(float from = 0, float to = 1) {
    return {{{0, from, to - from, to - from}, {1, to, to - from, to - from}}};
  }
  float Evaluate(float time) const;
  float length() const { return keys.empty() ? 0 : keys.back().time; }
  Curve() = default;
  Curve(std::vector<Key> k) : keys(std::move(k)) {}
};
}  // namespace Engine
