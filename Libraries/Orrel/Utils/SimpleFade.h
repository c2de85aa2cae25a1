// Fades groups or single graphics, and can switch its object on and off with the fade.
#pragma once
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/Graphic.h"

class SimpleFade : public Engine::Component {
 public:
  HAS_FIELDS
  float Alpha() const { return _alpha; }
  void SetAlpha(float alpha);
  void SetFade(float alpha, float duration, float delay = 0);
  void SetFading(bool fading);

 protected:
  void OnUpdate() override;

 private:
  std::vector<Engine::Ptr<Engine::CanvasGroup>> _canvasGroups;
  std::vector<Engine::Ptr<Engine::Graphic>> _graphics;
  bool _isSyncActivate = false, _isFading = false;
  float _duration = 1, _timeLeft = 0, _fadeStart = 1, _fadeGoal = 1, _alpha = 1;
};
