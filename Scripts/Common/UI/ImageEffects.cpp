/*
 * Blurs, tints, fades and reorders what is drawn on an object. Blurred shrinks the picture, sweeps
 * it along the rows and then down the columns with the weights from GaussianWeights, and lays it
 * out at full size again. BlurImage calls it when a setting has changed and puts the picture back
 * when disabled. GradientColor and SimpleFadeEffect both start from a remembered value, so that
 * repeated use does not build on its own result.
 */
#include "Scripts/Common/UI/ImageEffects.h"

#include "Engine/Draw/Camera.h"

using namespace Engine;

COMPONENT(BlurImage)
COMPONENT(GradientColor)
COMPONENT(SimpleFadeEffect)
COMPONENT(UIGraphicController)
COMPONENT(UIEffectController)
FIELDS_IN(GradientColor, Component, _gradientColors, _blendMode, _useGraphicAlpha)

// ---------------------------------------------------------------- blur
std::array<float, 10> GaussianWeights(float strength) {
  std::array<float, 10> weights{};
  // The strength counts tenths: 50 means a deviation of 5 and so a variance of 25.
  float sum = 0, variance = strength * strength / 100;
  for (size_t i = 0; i < weights.size(); ++i) {
    float x = float(2 * i + 1);
    // Without variance the formula would divide by zero, so the middle takes all the weight.
    weights[i] = variance > 0 ? std::exp(-x * x / 2 / variance) : i == 0;
    // Every weight but the first serves both sides of the middle and counts twice. After the
    // division the 19 weights of a sweep add up to 1, which keeps the brightness.
    sum += weights[i] * (i ? 2 : 1);
  }
  for (auto& w : weights) w /= sum;
  return weights;
}
// One half of the blur, along the rows or, if upright, down the columns. Two sweeps read 38 pixels
// for each result, where a square of 19 by 19 would read 361.
static Picture Swept(const Picture& from, const std::array<float, 10>& weights, bool upright) {
  Picture to(from.width(), from.height());
  for (int y = 0; y < from.height(); ++y)
    for (int x = 0; x < from.width(); ++x) {
      float sum[4] = {};
      for (int i = -9; i <= 9; ++i) {
        // Past the edge the outermost pixel is repeated, so the border does not fade out.
        int px = std::clamp(x + (upright ? 0 : i), 0, from.width() - 1),
            py = std::clamp(y + (upright ? i : 0), 0, from.height() - 1);
        uint32_t pixel = from.At(px, py);
        for (int c = 0; c < 4; ++c) sum[c] += weights[size_t(std::abs(i))] * float(pixel >> c * 8 & 255);
      }
      uint32_t pixel = 0;
      // The cast cuts off, so the half makes it round: 99.7 becomes 100.
      for (int c = 0; c < 4; ++c) pixel |= uint32_t(std::clamp(sum[c] + .5f, 0.f, 255.f)) << c * 8;
      to.Row(y)[x] = pixel;
    }
  return to;
}
Picture Blurred(const Picture& base, float strength, bool withBase) {
  if (!base) return {};
  Picture half = base.Smaller(1);
  // At 0 or less the sweeps are skipped, but the picture still passes through the smaller copy.
  if (strength > 0) {
    auto weights = GaussianWeights(strength);
    half = Swept(Swept(half, weights, false), weights, true);
  }
  Picture result(base.width(), base.height());
  Rect all{0, 0, float(base.width()), float(base.height())};
  Lay(result, half, all);
  // Has to come second, as the sharp picture belongs over the soft one.
  if (withBase) Lay(result, base, all);
  return result;
}
void BlurImage::OnEnable() {
  auto image = Get<Image>();
  auto raw = Get<RawImage>();
  _baseTexture = image ? image->sprite : raw ? raw->texture : Picture();
  if (image && !_baseTexture && !image->address.empty()) _baseTexture = LoadPicture(image->address);
  if (!_baseTexture) return SetEnabled(false);
  // Differs from any strength of 0 or more, so Show draws again even if the settings are those of
  // the last time.
  _currentStrength = -1;
  Show();
}
void BlurImage::OnDisable() {
  if (!_baseTexture) return;
  // An image only has an override to drop, but a raw image had its texture itself replaced and
  // needs it back.
  if (auto image = Get<Image>()) image->overrideSprite = {};
  if (auto raw = Get<RawImage>()) raw->texture = _baseTexture;
}
void BlurImage::OnUpdate() { Show(); }
void BlurImage::Show() {
  // OnUpdate comes here every frame, so the costly blur waits for a change in one of the two
  // settings.
  if (_currentStrength == Strength && _currentBase == RenderBaseSprite) return;
  _currentStrength = Strength;
  _currentBase = RenderBaseSprite;
  auto blurred = Blurred(_baseTexture, Strength, RenderBaseSprite);
  if (auto image = Get<Image>()) image->overrideSprite = blurred;
  if (auto raw = Get<RawImage>()) raw->texture = blurred;
}

// ---------------------------------------------------------------- colours
Color GradientColor::CalcColor(Color base, Color gradient) const {
  // With MULTI, 255 leaves a channel as it is and 0 blanks it; SUB of 50 and 80 gives -30, held at
  // 0.
  auto blend = [&](int a, int b) {
    int v = _blendMode == BlendMode::MULTI ? int(std::nearbyint(float(a * b) / 255))
            : _blendMode == BlendMode::ADD ? a + b
            : _blendMode == BlendMode::SUB ? a - b
                                           : b;
    return uint8_t(std::clamp(v, 0, 255));
  };
  return {blend(base.r, gradient.r), blend(base.g, gradient.g), blend(base.b, gradient.b),
          _useGraphicAlpha ? base.a : blend(base.a, gradient.a)};
}
void GradientColor::SetTopBottom(Color top, Color bottom) {
  _gradientColors = {top, bottom};
  Apply();
}
void GradientColor::SetBlendMode(BlendMode mode) {
  if (std::exchange(_blendMode, mode) != mode) Apply();
}
void GradientColor::Apply() {
  auto graphic = Get<Graphic>();
  // Colours set before the component runs are kept and take effect when OnEnable calls Apply.
  if (!graphic || !running() || _gradientColors.empty()) return;
  // Must come before the writes to the colour below, or the next call would start from a tinted
  // value.
  if (!_base) _base = graphic->color;
  Color top = CalcColor(*_base, _gradientColors.front()), bottom = CalcColor(*_base, _gradientColors.back());
  auto image = graphic.As<Image>();
  if (!image) {
    graphic->color = Between(top, bottom, .5f);
    return;
  }
  image->color = {};
  if (!image->sprite) {
    image->look.top = top, image->look.bottom = bottom;
    return;
  }
  // Each row is laid with its own mix: five rows take shares of 0, .25, .5, .75 and 1. For a
  // single row the divisor is held at 1.
  Picture tinted(image->sprite.width(), image->sprite.height());
  for (int y = 0; y < tinted.height(); ++y)
    Lay(tinted, image->sprite.Part(0, y, tinted.width(), 1), {0, float(y), float(tinted.width()), 1},
        Between(top, bottom, float(y) / float(std::max(1, tinted.height() - 1))));
  image->overrideSprite = tinted;
}
void UIGraphicController::SetColor(Color color) {
  for (auto& graphic : object()->GetAll<Graphic>(true)) graphic->color = color;
}

// ---------------------------------------------------------------- SimpleFadeEffect
void SimpleFadeEffect::OnEnable() {
  _time = 0;
  auto graphic = Get<Graphic>();
  // Read only once, since after a fade the graphic holds the faded opacity, and a second reading
  // would start from that.
  if (graphic && !_baseAlpha) _baseAlpha = float(graphic->color.a) / 255;
  Show();
}
void SimpleFadeEffect::OnUpdate() {
  _time += World::current->delta;
  Show();
  // Comes after Show, so the first frame past the end of the curve is still drawn.
  if (_autoDisable && _time > Curve.length()) SetEnabled(false);
}
void SimpleFadeEffect::Show() {
  if (auto graphic = Get<Graphic>())
    graphic->color = graphic->color.Alpha(Curve.Evaluate(_time) * *_baseAlpha);
}

void UIEffectController::OnEnable() {
  for (auto& renderer : object()->GetAll<Renderer>()) renderer->sortingOrder = SORTING_ORDER;
}
