// Lets something grow under the pointer by about the same number of pixels, however large it is.
#pragma once
#include "Engine/Engine.h"

class ScaleConstantAnimUIViewController {
 public:
  FIELDS(_durationTime, _baseSize, _minMapScale, _maxMapScale)
  using View = Engine::Ptr<Engine::Element>;
  void DoScaleOut(View targetView, View rootSizeRect) { Scale(targetView, rootSizeRect, 0, 1); }
  void DoScaleIn(View targetView, View rootSizeRect) { Scale(targetView, rootSizeRect, 1, 0); }
  float GetScaleRatio(int textureSize) const;

 private:
  void Scale(View targetView, View rootSizeRect, float from, float to);

  float _durationTime = 0.16677f, _baseSize = 128, _minMapScale = 1.015f, _maxMapScale = 1.2f;
};
