// Colour effects of a small figure in the scene.
#pragma once
#include "Engine/Figure/FigureView.h"

class SD3DColorControl {
 public:
  // The renderer must be alive here, since its colour is read without a check. The other methods
  // do check it.
  explicit SD3DColorControl(Engine::Ptr<Engine::FigureRenderer> skeletonAnimation)
      : DefaultColor(skeletonAnimation->color), _skeletonAnimation(skeletonAnimation) {}
  // Once the renderer is gone, this gives the colour it had at construction.
  Engine::Color Color() const { return _skeletonAnimation ? _skeletonAnimation->color : DefaultColor; }
  void SetColor(Engine::Color color) {
    if (_skeletonAnimation) _skeletonAnimation->color = color;
  }
  // Writing this field alone does not reach the renderer; SetFillColor changes both.
  Engine::Color FillColor{0, 0, 0, 0};
  const Engine::Color DefaultColor;
  void SetFillColor(Engine::Color color);
  void SetSaturation(float saturation);
  void SetBrightness(float brightness);
  void SetGradation(bool enable, float sdHeight);
  void PlayFlashEffect(Engine::Color overlayColor, float duration);  // the newest replaces a running one

 private:
  Engine::Ptr<Engine::FigureRenderer> _skeletonAnimation;
  Engine::CancelSource _recoverColorTrigger;
};
