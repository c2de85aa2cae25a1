/*
 * Scales the bubble up, waits and scales it down; `ScaleTo` is not awaited, so the waiting time
 * includes the .2 seconds of growth.
 */
#include "Screens/Home/Side/HomeComeBackComment.h"

using namespace Engine;

COMPONENT(HomeComeBackComment)
FIELDS_IN(HomeComeBackComment, Component, _text, _comments)

static constexpr float POP_SECONDS = .2f;

Routine HomeComeBackComment::Display(float seconds) {
  ScaleTo(BASE_SCALE);
  co_await Seconds(seconds);
  ScaleTo({});
}
void HomeComeBackComment::ScaleTo(Vector2 scale) {
  auto bubble = Get<Element>();
  Animate(this, bubble->scale, scale, POP_SECONDS, [bubble](Vector2 now) { bubble->scale = now; });
}
