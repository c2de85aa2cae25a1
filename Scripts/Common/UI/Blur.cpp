#include "Scripts/Common/UI/Blur.h"

using namespace Engine;

std::array<float, 10> GaussianWeights(float strength) {
  std::array<float, 10> weights{};
  float sum = 0, variance = strength * strength / 100;
  for (size_t i = 0; i < weights.size(); ++i) {
    float x = float(2 * i + 1);
    weights[i] = variance > 0 ? std::exp(-x * x / 2 / variance) : i == 0;
    sum += weights[i] * (i ? 2 : 1);
  }
  for (auto& w : weights) w /= sum;
  return weights;
}

static Picture Swept(const Picture& from, const std::array<float, 10>& weights, bool upright) {
  Picture to(from.width(), from.height());
  for (int y = 0; y < from.height(); ++y)
    for (int x = 0; x < from.width(); ++x) {
      float sum[4] = {};
      for (int i = -9; i <= 9; ++i) {
        int px = std::clamp(x + (upright ? 0 : i), 0, from.width() - 1),
            py = std::clamp(y + (upright ? i : 0), 0, from.height() - 1);
        uint32_t pixel = from.At(px, py);
        for (int c = 0; c < 4; ++c) sum[c] += weights[size_t(std::abs(i))] * float(pixel >> c * 8 & 255);
      }
      uint32_t pixel = 0;
      for (int c = 0; c < 4; ++c) pixel |= uint32_t(std::clamp(sum[c] + .5f, 0.f, 255.f)) << c * 8;
      to.Row(y)[x] = pixel;
    }
  return to;
}

Picture Blurred(const Picture& base, float strength, bool withBase) {
  if (!base) return {};
  Picture half = base.Smaller(1);
  if (strength > 0) {
    auto weights = GaussianWeights(strength);
    half = Swept(Swept(half, weights, false), weights, true);
  }
  Picture result(base.width(), base.height());
  Rect all{0, 0, float(base.width()), float(base.height())};
  Lay(result, half, all);
  if (withBase) Lay(result, base, all);
  return result;
}
