// Fades part of the interface from how opaque it is when the fade starts; 1 is opaque.
#pragma once
#include "Engine/Motion/Tween.h"
#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/Graphic.h"

namespace Engine {
inline Tween FadeAlpha(Object* owner, Ptr<CanvasGroup> group, float alpha, float seconds) {
  return AnimateTo(
      owner, [group] { return group->alpha; }, [group](float now) { group->alpha = now; }, alpha, seconds);
}
inline Tween FadeAlpha(Object* owner, Ptr<Graphic> graphic, float alpha, float seconds) {
  return AnimateTo(
      owner, [graphic] { return float(graphic->color.a) / 255; },
      [graphic](float now) { graphic->color = graphic->color.Alpha(now); }, alpha, seconds);
}
}  // namespace Engine
