// The home button of the title bar fades in and out a moment after its plate has begun to move.
#pragma once
#include "Engine/Engine.h"

class GlobalHomeButtonAnimation : public Engine::Object {
 public:
  static constexpr float OFFSET = 1 / 6.f, DURATION = 1 / 3.f;
  explicit GlobalHomeButtonAnimation(Engine::Ptr<Engine::CanvasGroup> canvasGroup)
      : _canvasGroup(canvasGroup) {}
  Engine::Task<> FadeIn(bool playAnim, Engine::Token token) { return Fade(0, 1, playAnim, std::move(token)); }
  Engine::Task<> FadeOut(bool playAnim, Engine::Token token) {
    return Fade(1, 0, playAnim, std::move(token));
  }
  void SetTargetsAlpha(float alpha) {
    if (_canvasGroup) _canvasGroup->alpha = alpha;
  }

 private:
  Engine::Task<> Fade(float from, float to, bool playAnim, Engine::Token token);
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
};
