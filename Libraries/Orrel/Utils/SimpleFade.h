// Fades groups, sprites of the scene or single graphics, and can switch its object on and off with the fade.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/Graphic.h"

class SimpleFade : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(TargetType, CANVAS_GROUP, SPRITE_RENDERER, MATERIAL)
  float Alpha() const { return _alpha; }
  void SetAlpha(float alpha);
  void SetFade(float alpha, float duration, float delay = 0);
  void SetFading(bool fading);

 protected:
  void OnUpdate() override;

 private:
  TargetType _type = TargetType::CANVAS_GROUP;  // which of these are faded
  std::vector<Engine::Ptr<Engine::CanvasGroup>> _canvasGroups;
  std::vector<Engine::Ptr<Engine::SpriteRenderer>> _spriteRenderers;
  std::vector<Engine::Ptr<Engine::Graphic>> _materials;
  bool _isSyncActivate = false, _isFading = false;
  float _duration = 1, _timeLeft = 0, _fadeStart = 1, _fadeGoal = 1, _alpha = 1;
};
