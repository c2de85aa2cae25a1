#include "Scripts/Common/TouchEffectController.h"

#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Input.h"

using namespace Engine;

COMPONENT(TouchEffectController)
FIELDS_IN(TouchEffectController, Component, _templateUITouch)

void TouchEffectController::Init(Ptr<Element> root) {
  Clean();
  _effectRoot = root;
}
void TouchEffectController::Clean() {
  for (auto effect : _touchEffectList) effect->Destroy();
  _touchEffectList.Clear();
  _effectRoot = nullptr;
}
void TouchEffectController::OnUpdate() {
  if (IsAvailable() && Input::Down()) Play(Input::position()).Forget();
}
Task<> TouchEffectController::Play(Vector2 position) {
  auto effect = _templateUITouch->Clone(_effectRoot->object()->parent());
  effect->SetActive(true);
  effect->Get<Element>()->SetWorldPosition(position);
  _touchEffectList.Add(effect);
  Animate(effect.get(), 0.f, 1.f, 0.45f, [effect, ring = effect->Get<Image>()](float t) {
    effect->Get<Element>()->scale = {0.3f + t, 0.3f + t};
    ring->color.a = uint8_t(255 * (1 - t));
  }).SetClock(Clock::UNSCALED);
  co_await Seconds(2, Clock::UNSCALED, token());
  _touchEffectList.Remove(effect);
  if (effect) effect->Destroy();
}
