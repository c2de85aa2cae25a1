// The shadow of a small figure. In a live it lies flat on the floor, whatever she does.
#pragma once
#include "Engine/Figure/FigureView.h"
#include "Engine/Ui/Graphic.h"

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
  void SetScale(float x, float y, float z) { ShadowTransform()->scale = {x, y, z}; }
  // Local to the parent. In the battle style the next late update overrides the height that
  // results.
  void SetOffset(float x, float y, float z) { ShadowTransform()->position = {x, y, z}; }
  void SetStyle(ShadowStyle style);
  // Reads the root once, so call it again if the root changes height or its parent turns. None is
  // ignored and the old values stay.
  void SetHorizontalRoot(Engine::Ptr<Engine::SceneObject> modelRoot);

 protected:
  void OnLateUpdate() override;

 private:
  Engine::Ptr<Engine::SpriteRenderer> _renderer;
  Engine::Ptr<Engine::Image> _image;
  // Flat from the start, even if no root is ever given.
  Engine::Vector3 _horizontalEulerAngles{-90, 0, 0};
  // While false, OnLateUpdate leaves the shadow to its parent.
  bool _isHorizontalShadow = false;
  float _horizontalPositionY = 0;
  Engine::Ptr<Engine::SceneObject> _horizontalModelRoot;
};
