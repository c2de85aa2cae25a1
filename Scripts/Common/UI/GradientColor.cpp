/*
 * Tints a graphic with two colours, each blended with the graphic's own colour. New colours, a
 * changed blend mode and enabling all lead to Apply, which remembers the untinted colour once and
 * starts from it each time, so tints do not pile up. A picture is redrawn row by row, a plain box
 * gets both colours in its look, and another graphic takes the middle one.
 */
#include "Scripts/Common/UI/GradientColor.h"

using namespace Engine;

COMPONENT(GradientColor)
FIELDS_IN(GradientColor, Component, _gradientColors, _blendMode, _useGraphicAlpha)

Color GradientColor::CalcColor(Color base, Color gradient) const {
  // Reckoned as int, so a sum may leave the byte range before the clamp: for 200 and 128, MULTI
  // gives 100 and ADD gives 328, cut to 255.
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
  if (!graphic || !running() || _gradientColors.empty()) return;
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
  Picture tinted(image->sprite.width(), image->sprite.height());
  for (int y = 0; y < tinted.height(); ++y)
    Lay(tinted, image->sprite.Part(0, y, tinted.width(), 1), {0, float(y), float(tinted.width()), 1},
        Between(top, bottom, float(y) / float(std::max(1, tinted.height() - 1))));
  image->overrideSprite = tinted;
}
