#include "Engine/Motion/Ease.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {
float In(Ease family, float t, float overshoot) {
  switch (family) {
    case Ease::IN_SINE:
      return 1 - std::cos(t * PI / 2);
    case Ease::IN_QUAD:
      return t * t;
    case Ease::IN_CUBIC:
      return t * t * t;
    case Ease::IN_QUART:
      return t * t * t * t;
    case Ease::IN_QUINT:
      return t * t * t * t * t;
    case Ease::IN_EXPO:
      return t <= 0 ? 0 : std::pow(2.f, 10 * (t - 1));
    case Ease::IN_CIRC:
      return 1 - std::sqrt(std::max(0.f, 1 - t * t));
    case Ease::IN_BACK:
      return t * t * ((overshoot + 1) * t - overshoot);
    default:
      return t;
  }
}
float Bounce(float t) {
  constexpr float k = 7.5625f, d = 2.75f;
  if (t < 1 / d) return k * t * t;
  if (t < 2 / d) return t -= 1.5f / d, k * t * t + .75f;
  if (t < 2.5f / d) return t -= 2.25f / d, k * t * t + .9375f;
  return t -= 2.625f / d, k * t * t + .984375f;
}
}  // namespace

float Eased(Ease ease, float t, float overshoot) {
  if (ease == Ease::LINEAR || t <= 0 || t >= 1) return std::clamp(t, 0.f, 1.f);
  if (ease == Ease::OUT_BOUNCE) return Bounce(t);
  if (ease == Ease::OUT_ELASTIC) return std::pow(2.f, -10 * t) * std::sin((t - .075f) * TURN / .3f) + 1;
  // The enum lists each family as in, out, in and out.
  int at = int(ease) - int(Ease::IN_SINE);
  auto family = Ease(int(Ease::IN_SINE) + at / 3 * 3);
  if (at % 3 == 0) return In(family, t, overshoot);
  if (at % 3 == 1) return 1 - In(family, 1 - t, overshoot);
  overshoot *= 1.525f;
  return t < .5f ? In(family, 2 * t, overshoot) / 2 : 1 - In(family, 2 - 2 * t, overshoot) / 2;
}

float Curve::Evaluate(float time) const {
  if (keys.empty()) return 0;
  float begin = keys.front().time, size = keys.back().time - begin;
  if (size > 0 && (time < begin || time > begin + size) && outside != Outside::CLAMP) {
    float rounds = std::floor((time - begin) / size), rest = time - begin - rounds * size;
    bool back = outside == Outside::PING_PONG && std::fmod(std::fabs(rounds), 2.f) == 1;
    time = begin + (back ? size - rest : rest);
  }
  if (time <= begin) return keys.front().value;
  if (time >= keys.back().time) return keys.back().value;
  auto next = std::ranges::upper_bound(keys, time, {}, &Key::time);
  const Key &a = next[-1], &b = *next;
  if (std::isinf(a.out) || std::isinf(b.in)) return a.value;  // a step
  float d = b.time - a.time, t = (time - a.time) / d, t2 = t * t, t3 = t2 * t;
  return (2 * t3 - 3 * t2 + 1) * a.value + (t3 - 2 * t2 + t) * d * a.out + (3 * t2 - 2 * t3) * b.value +
         (t3 - t2) * d * b.in;
}
}  // namespace Engine
