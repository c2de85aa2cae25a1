#include "Scripts/Common/Loading/BaseLoadingGauge.h"

using namespace Engine;

FIELDS_IN(BaseLoadingGauge, Component, _fadeInDuration, _fadeOutDuration, _canvasGroup)

void BaseLoadingGauge::SetProgress(float progress) {
  _progress = std::clamp(progress, 0.f, 1.f);
  OnProgress(_progress);
}
void BaseLoadingGauge::Show(float progress) {
  SetProgress(progress);
  object()->SetActive(true);
  _hiding = false;
  _timeLeft = _duration = _fadeOutDuration;
  _canvasGroup->alpha = _duration > 0 ? 0 : 1;
}
void BaseLoadingGauge::Hide() {
  SetProgress(1);
  _hiding = true;
  _timeLeft = _duration = _fadeInDuration;
  if (_duration <= 0 || !object()->activeInTree()) object()->SetActive(false);
}
void BaseLoadingGauge::OnUpdate() {
  if (_timeLeft <= 0) return;
  _timeLeft = std::max(0.f, _timeLeft - World::current->unscaledDelta);
  float done = 1 - _timeLeft / _duration;
  _canvasGroup->alpha = _hiding ? 1 - done : done;
  if (_hiding && _timeLeft <= 0) object()->SetActive(false);
}
