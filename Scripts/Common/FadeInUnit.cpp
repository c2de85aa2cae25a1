/*
 * Moves or fades a picture in, one step a frame, and then scales its balloon up from nothing. The
 * slide and the alpha fade both hide the balloon first, run their own loop, and then hand `onEnd`
 * to the balloon's routine, which calls it last. Without a balloon they call `onEnd` themselves.
 */
#include "Scripts/Common/FadeInUnit.h"

using namespace Engine;

static void HideBalloon(Ptr<Image> serif) {
  if (serif) serif->element()->scale = {0, 0};
}
Routine FadeInUnit::Slide(Picture unit, Picture serif, float timeMax, float moveX, float serifFadeTime,
                          OnEnd onEnd) {
  auto place = unit->element()->localPosition();
  HideBalloon(serif);
  for (float time = 0; time < timeMax; time += World::current->delta) {
    float rest = 1 - time / timeMax;
    // The offset shrinks with the square of the time left, so the picture slows down as it
    // arrives: with `moveX` 200 it stands 200 away at the start, 50 at half time.
    unit->element()->SetLocalPosition({place.x + moveX * rest * rest, place.y});
    co_await NextFrame();
  }
  // The loop stops before `rest` is exactly 0, and does not run at all for a `timeMax` of 0, so
  // the final place is set here.
  unit->element()->SetLocalPosition(place);
  if (serif)
    co_await FadeInNaviSerif(serif, serifFadeTime, onEnd);
  else if (onEnd)
    onEnd();
}
Routine FadeInUnit::FadeInUnitAlpha(Picture unit, Picture serif, float timeMax, float serifFadeTime,
                                    OnEnd onEnd) {
  HideBalloon(serif);
  for (float time = 0; time < timeMax; time += World::current->delta) {
    unit->color.a = uint8_t(time / timeMax * 255);
    co_await NextFrame();
  }
  unit->color.a = 255;
  if (serif)
    co_await FadeInNaviSerif(serif, serifFadeTime, onEnd);
  else if (onEnd)
    onEnd();
}
Routine FadeInUnit::FadeInNaviSerif(Picture serif, float timeMax, OnEnd onEnd) {
  for (float time = 0; time < timeMax; time += World::current->delta) {
    float size = std::min(time / timeMax, 1.f);
    serif->element()->scale = {size, size};
    co_await NextFrame();
  }
  serif->element()->scale = {1, 1};
  co_await NextFrame();
  if (onEnd) onEnd();
}
