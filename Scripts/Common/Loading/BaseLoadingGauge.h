// A gauge that fades in and out. What a step of progress looks like is up to the derived one.
#pragma once
#include "Engine/Engine.h"

class BaseLoadingGauge : public Engine::Component {
 public:
  HAS_FIELDS
  float Progress() const { return _progress; }
  void SetProgress(float progress);
  void Show(float progress = 0);
  void Hide();  // full, then fading away
  bool IsDisplay() const { return object()->active(); }

 protected:
  virtual void OnProgress(float progress) = 0;
  void OnUpdate() override;

 private:
  float _fadeInDuration = 0.5f, _fadeOutDuration = 0.5f;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  float _timeLeft = 0, _progress = 0, _duration = 0;
  bool _hiding = false;
};
