/*
 * Derives a canvas scale from the safe area and the reference size, and applies it when the safe
 * area changes. The static helpers give the same area to other components, in rounded pixels or in
 * parts of the screen. OnCreate fills the parent first, because the size set later is counted from
 * there.
 */
#include "Scripts/Common/SafeArea/CanvasSafeAreaScaler.h"

#include "Engine/Device/Device.h"

using namespace Engine;

COMPONENT(CanvasSafeAreaScaler)
FIELDS_IN(CanvasSafeAreaScaler, Component, ReferenceResolution, MatchMode, MatchWidthOrHeight)

Engine::Size CanvasSafeAreaScaler::ScreenSize() { return {Interface::WIDTH, Interface::HEIGHT}; }
Vector2 CanvasSafeAreaScaler::GetAnchorMinMax(bool isMin) {
  auto area = Device::safeArea.value();
  auto screen = ScreenSize();
  return isMin ? Vector2{area.x / screen.w, area.y / screen.h}
               : Vector2{(area.x + area.w) / screen.w, (area.y + area.h) / screen.h};
}
Rect CanvasSafeAreaScaler::GetSafeAreaRect() {
  auto area = Device::safeArea.value();
  return {std::nearbyint(area.x), std::nearbyint(area.y), std::nearbyint(area.w), std::nearbyint(area.h)};
}
float CanvasSafeAreaScaler::ScaleFactor() const {
  auto safe = GetSafeAreaRect();
  float x = safe.w / ReferenceResolution.x, y = safe.h / ReferenceResolution.y;
  // A safe area of 1920 by 864 gives 1 and .8 for the default reference: Expand takes .8 so that
  // all fits, Shrink takes 1.
  if (MatchMode == ScreenMatchMode::Expand) return std::min(x, y);
  if (MatchMode == ScreenMatchMode::Shrink) return std::max(x, y);
  float match = std::clamp(MatchWidthOrHeight, 0.f, 1.f);
  // Blended as logarithms, so half way between 1 and 4 is 2, not 2.5.
  return std::exp2((1 - match) * std::log2(x) + match * std::log2(y));
}
void CanvasSafeAreaScaler::HandleScaleWithScreenSize() {
  float scale = ScaleFactor();
  auto rect = Get<Element>();
  // The scale divides below, so it must be above zero.
  if (!rect || scale <= 0) return;
  auto screen = ScreenSize();
  rect->scale = {scale, scale};
  rect->size = {screen.w / scale - screen.w, screen.h / scale - screen.h};  // it still covers the screen
}
void CanvasSafeAreaScaler::OnCreate() {
  if (auto rect = Get<Element>()) rect->Fill();
  Device::safeArea.Watch(this, [this](ScreenArea) { HandleScaleWithScreenSize(); });
}
