/*
 * Fades a canvas group after a short wait, in unscaled time, so a changed time scale doesn't
 * affect it.
 */
#include "Screens/Global/GlobalHomeButtonAnimation.h"

using namespace Engine;

static const Curve& Appear() {
  static const Curve curve{{{0, 0, 0, 0}, {1, 1, 1, 0}}};
  return curve;
}

Task<> GlobalHomeButtonAnimation::Fade(float from, float to, bool playAnim, Token token) {
  if (playAnim) {
    co_await Seconds(OFFSET, Clock::UNSCALED, token);
    co_await Animate(_canvasGroup.get(), from, to, DURATION,
                     [this](float v) { SetTargetsAlpha(Appear().Evaluate(v)); })
        .SetEase(Appear())
        .SetClock(Clock::UNSCALED)
        .With(token, OnCancel::KILL);
  }
  // Sets the exact end value, and is the only step when no animation is wanted.
  SetTargetsAlpha(to);
}
