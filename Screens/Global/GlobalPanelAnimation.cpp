/*
 * Slides a panel in or out while fading it, in unscaled time, and sets the exact end state
 * afterwards. Both ways block touches for the length of the animation, unless the caller says that
 * it handles the guard.
 */
#include "Screens/Global/GlobalPanelAnimation.h"

#include "Scripts/Common/FadeController.h"

using namespace Engine;

// Still for the first quarter, then on in one sweep.
static const Curve& Sweep() {
  static const Curve curve{{{0, 0, 2, 0}, {.25f, 0, 0, 4 / 3.f}, {1, 1, 0, 0}}};
  return curve;
}

// The resting place is read before the panel is moved aside, so the target must still be at that
// place when this is built.
GlobalPanelAnimation::GlobalPanelAnimation(Ptr<Element> target, Ptr<CanvasGroup> canvasGroup)
    : _target(target), _canvasGroup(canvasGroup), _initPos(target->position) {
  SetTargetPos(POS_IN_X);
}
Task<> GlobalPanelAnimation::SlideIn(bool playAnim, Token token, bool canHandleTouchGuard) {
  if (playAnim) {
    std::optional<TouchGuardScope> guard;
    if (!canHandleTouchGuard) guard.emplace();
    SetTargetPos(POS_IN_X);
    SetTargetsAlpha(0);
    co_await Animate(_canvasGroup.get(), 0.f, 1.f, DURATION_IN,
                     [this](float v) {
                       const float at = Sweep().Evaluate(v);
                       SetTargetsAlpha(at);
                       // At 0 this gives POS_IN_X, at 1 it gives 0.
                       SetTargetPos(POS_IN_X - POS_IN_X * at);
                     })
        .SetEase(Sweep())
        .SetClock(Clock::UNSCALED)
        .With(token, OnCancel::KILL);
  }
  // The target may have been destroyed during the wait, so it is checked again.
  if (!_target) co_return;
  _target->position = _initPos;
  SetTargetsAlpha(1);
}
Task<> GlobalPanelAnimation::SlideOut(bool playAnim, Token token, bool canHandleTouchGuard) {
  if (playAnim) {
    std::optional<TouchGuardScope> guard;
    if (!canHandleTouchGuard) guard.emplace();
    // Leaves from where the panel is now. The value runs from 1 to 0, hence 1 - v for the way
    // covered.
    const float from = _target->position.x;
    co_await Animate(_canvasGroup.get(), 1.f, 0.f, DURATION_OUT,
                     [this, from](float v) {
                       SetTargetsAlpha(Sweep().Evaluate(v));
                       SetTargetPos(from + POS_OUT_X * Sweep().Evaluate(1 - v));
                     })
        .SetEase(Sweep())
        .SetClock(Clock::UNSCALED)
        .With(token, OnCancel::KILL);
  }
  if (!_target) co_return;
  SetTargetPos(POS_OUT_X);
  SetTargetsAlpha(0);
}
