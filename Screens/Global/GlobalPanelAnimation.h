// How the plates of the header come and go: they slide in from the left while they appear. Real time, so that
// a stopped or hurried game does not change them.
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
