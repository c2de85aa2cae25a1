#include "Scripts/Common/SceneTemplates/ColorTools.h"

#include <algorithm>
#include <cmath>

using namespace Engine;

static Color Of(float r, float g, float b) {
  auto byte = [](float c) { return uint8_t(std::lround(std::clamp(c, 0.f, 1.f) * 255)); };
  return {byte(r), byte(g), byte(b)};
}
Color ColorTools::GetDebugAutoColor(int index, float first, float second1, float second2) {
  Color color;
  float second = second1;
  for (int pattern = 1; index > 0; --index) {  // the seven mixes of two levels, then darker ones
    color = Of(pattern & 1 ? first : second, pattern & 2 ? first : second, pattern & 4 ? first : second);
    if (++pattern <= 7) continue;
    pattern = 1;
    if (second == second2) {
      first *= 0.8f;
      second = second1;
    } else
      second = second2;
  }
  return color;
}
Color ColorTools::GetDebugAutoColorHSV(int index, float h, float s, float v, float hStep, float sStep) {
  auto wrap = [](float x) { return x = std::fmod(x, 1.f), x < 0 ? x + 1 : x; };
  float hue = wrap(float(index) * hStep + h) * 6;
  if (sStep != 0) s = wrap(std::floor(float(index) * hStep) * sStep + s);
  auto part = [&](float n) {
    float k = std::fmod(n + hue, 6.f);
    return v - v * s * std::clamp(std::min(k, 4 - k), 0.f, 1.f);
  };
  return Of(part(5), part(3), part(1));
}
