#include "Screens/Field/ScaleConstantAnimUIViewController.h"

using namespace Engine;

float ScaleConstantAnimUIViewController::GetScaleRatio(int textureSize) const {
  const float ratio = float(textureSize) / _baseSize;
  return ratio <= 1 ? _maxMapScale : _minMapScale + (_maxMapScale - _minMapScale) / ratio;
}
void ScaleConstantAnimUIViewController::Scale(View targetView, View rootSizeRect, float from, float to) {
  const float growth = GetScaleRatio(int(std::max(rootSizeRect->width(), rootSizeRect->height()))) - 1;
  Animate(targetView.get(), 1 + growth * from, 1 + growth * to, _durationTime,
          [targetView](float scale) { targetView->scale = {scale, scale}; });
}
