// How parts of the header come and go: plates slide in from the left while they appear, the home button fades
// a moment later. Real time, so that a stopped or hurried game does not change them.
#pragma once
#include "Engine/Engine.h"

class GlobalPanelAnimation : public Engine::Object {
 public:
  static constexpr float POS_IN_X = -72, POS_OUT_X = -630, DURATION_IN = .5f, DURATION_OUT = .5f;
  GlobalPanelAnimation(Engine::Ptr<Engine::Element> target, Engine::Ptr<Engine::CanvasGroup> canvasGroup);

  // A cancelled motion jumps to its end.
  Engine::Task<> SlideIn(bool playAnim, Engine::Token token, bool canHandleTouchGuard);
  Engine::Task<> SlideOut(bool playAnim, Engine::Token token, bool canHandleTouchGuard);
  // The header may go in the middle of a motion.
  void SetTargetPos(float posX) {
    if (_target) _target->position.x = posX;
  }
  void SetTargetsAlpha(float alpha) {
    if (_canvasGroup) _canvasGroup->alpha = alpha;
  }

 private:
  Engine::Ptr<Engine::Element> _target;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Vector2 _initPos;
};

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
