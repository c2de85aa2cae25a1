/*
 * Covers the whole view with flat black, as opaque as the darkness that Fade animates.
 */
#include "Screens/Battle/Stage/StageDarkOut.h"

#include "Screens/Battle/Stage/StagePictures.h"

using namespace Engine;
COMPONENT(StageDarkOut)

void StageDarkOut::Fade(float darkness, float duration) {
  // Two fades must not both write _darkness. The new one starts from the value reached so far.
  _fade.Kill();
  _fade = Animate(this, _darkness, darkness, duration, [this](float v) {
            _darkness = v;
          }).SetClock(Clock::UNSCALED);
}
void StageDarkOut::Draw(DrawList& list, const Camera&) {
  if (_darkness <= 0) return;
  const Vector2 size{float(list.view.width), float(list.view.height)};
  list.Flat(StagePicture("white"), size * .5f, size, {0, 0, 0, _darkness}, Order());
}
