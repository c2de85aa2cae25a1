/*
 * Shrinks an element while it is pressed and restores its scale on release; an object with a
 * Selectable only gets the ratio set.
 */
#include "Scripts/Common/UI/MousePush.h"

using namespace Engine;

COMPONENT(MousePush)

void MousePush::OnEnable() {
  if (auto control = Get<Selectable>()) control->pressedScale = SCALE_RATIO;
}
void MousePush::OnDisable() {
  if (auto control = Get<Selectable>()) control->pressedScale = 1;
  // Disabling in mid-press counts as a release, or the element would stay small.
  OnRelease({});
}
void MousePush::OnPress(const Pointer&) {
  auto rect = Get<Element>();
  // A second press must not store the shrunken scale as the one at rest.
  if (_isDown || !rect || Get<Selectable>()) return;
  _isDown = true;
  _defaultScale = rect->scale;
  _shrink = Animate(this, 1.f, SCALE_RATIO, ANIM_DURATION / 1.5f, [this, rect](float part) {
    if (rect) rect->scale = _defaultScale * part;
  });
  _shrink.SetClock(Clock::UNSCALED);
}
void MousePush::OnRelease(const Pointer&) {
  if (!std::exchange(_isDown, false)) return;
  // Stopped first, so the tween cannot overwrite the restored scale.
  _shrink.Kill();
  if (auto rect = Get<Element>()) rect->scale = _defaultScale;
}
