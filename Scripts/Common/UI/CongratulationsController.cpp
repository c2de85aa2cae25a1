#include "Scripts/Common/UI/CongratulationsController.h"

#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;

COMPONENT(CongratulationsController)
FIELDS_IN(CongratulationsController, Component, _stagingType, _words, _titles, _title, _sparks, _fadeTime)

void CongratulationsController::Play() {
  if (const auto kind = size_t(_stagingType); kind < _words.size())
    for (auto& label : _titles) label->text = _words[kind];
  if (_sparks) _sparks->Play();
  PlayAnimation(_tokenSource.Renew(token())).Forget();
  PlayFadeContent();
}
Task<> CongratulationsController::Reveal(Ptr<CanvasGroup> contents) {
  contents->alpha = 0;
  FadeUpdateEvent.Add(contents.get(), [contents](float alpha) { contents->alpha = alpha; });
  Play();
  co_await FadeEndEvent.Once(token());
}
Task<> CongratulationsController::Celebrate(int unitId, Ptr<CanvasGroup> contents, Ptr<Button> close) {
  close->interactable = close->dims = false;
  AnimationEndEvent.Add(
      this, [this, unitId] { UtilSystemVoice::PlayVoiceCongratulationsByUnitId(unitId, token()); });
  co_await Reveal(contents);
  close->interactable = true;
}
Task<> CongratulationsController::PlayAnimation(Token token) {
  auto pop = Animate(this, 2.2f, 1.f, 0.5f, [title = _title](float s) {
    if (title) title->scale = {s, s};
  });
  co_await pop.SetEase(Ease::OUT_BACK).With(token);
  co_await Seconds(0.7f, token);
  AnimationEndEvent();
}
void CongratulationsController::PlayFadeContent() {
  _fadeHandle.Kill();
  _fadeHandle = Animate(this, 0.f, 1.f, _fadeTime, [this](float t) { FadeUpdateEvent(t); });
  _fadeHandle.SetEase(Ease::IN_OUT_SINE).OnComplete([this] { FadeEndEvent(); });
}
