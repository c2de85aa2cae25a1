// How a small figure looks beside her motions: shadow, colours, masks.
#pragma once
#include "Engine/Figure/FigureView.h"
#include "Engine/Ui/Graphic.h"

// Holds three separate helpers for how a small figure looks apart from her motions, and they share
// no state. The shadow is drawn by a sprite renderer or an image, and its scale and offset go
// through ShadowTransform(). Colour changes go to the figure's own renderer, and the mask setting
// is kept beside the list of her sprite renderers.
class SDShadowControl : public Engine::Component {
 public:
  FIELDS(_renderer, _image, _isHorizontalShadow)
  enum class ShadowStyle { DEFAULT, BATTLE };
  Engine::Ptr<Engine::SpriteRenderer> SpriteRenderer() const { return _renderer; }
  Engine::Ptr<Engine::Image> Image() const { return _image; }
  Engine::Ptr<Engine::SceneObject> ShadowTransform() const;
  Engine::Color ShadowColor() const;
  void SetShadowColor(Engine::Color color);
  void SetActive(bool on) { object()->SetActive(on); }
  // Overwrites the scale instead of multiplying it, so repeated calls do not add up; SetOffset()
  // treats the position the same way.
  void SetScale(float x, float y, float z) { ShadowTransform()->scale = {x, y, z}; }
  void SetOffset(float x, float y, float z) { ShadowTransform()->position = {x, y, z}; }
  void SetStyle(ShadowStyle style);
  void SetHorizontalRoot(Engine::Ptr<Engine::SceneObject> modelRoot);

 protected:
  void OnLateUpdate() override;

 private:
  Engine::Ptr<Engine::SpriteRenderer> _renderer;
  Engine::Ptr<Engine::Image> _image;
  Engine::Vector3 _horizontalEulerAngles{-90, 0, 0};
  bool _isHorizontalShadow = false;
  float _horizontalPositionY = 0;
  Engine::Ptr<Engine::SceneObject> _horizontalModelRoot;
};

class SD3DColorControl {
 public:
  // The renderer must exist here, though the accessors below put up with its loss later.
  // DefaultColor takes the colour of this moment, so a tint set earlier becomes the default.
  explicit SD3DColorControl(Engine::Ptr<Engine::FigureRenderer> skeletonAnimation)
      : DefaultColor(skeletonAnimation->color), _skeletonAnimation(skeletonAnimation) {}
  // Once the renderer is gone this answers with DefaultColor, and SetColor() does nothing.
  Engine::Color Color() const { return _skeletonAnimation ? _skeletonAnimation->color : DefaultColor; }
  void SetColor(Engine::Color color) {
    if (_skeletonAnimation) _skeletonAnimation->color = color;
  }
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

enum class SpriteMaskInteraction { NONE, VISIBLE_INSIDE_MASK, VISIBLE_OUTSIDE_MASK };
class SDBodyEffectControl : public Engine::Component {
 public:
  FIELDS(_renderers)
  void SetMaskInteraction(SpriteMaskInteraction v) { _maskInteraction = v; }
  SpriteMaskInteraction MaskInteraction() const { return _maskInteraction; }

 private:
  std::vector<Engine::Ptr<Engine::SpriteRenderer>> _renderers;
  SpriteMaskInteraction _maskInteraction = SpriteMaskInteraction::NONE;
};
