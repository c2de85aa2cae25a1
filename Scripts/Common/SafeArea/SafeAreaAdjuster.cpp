/*
 * Anchors a rectangle to the safe area's corners and publishes the margins around it, in screen
 * units.
 */
#include "Scripts/Common/SafeArea/SafeAreaAdjuster.h"

#include "Engine/Device/Device.h"
#include "Scripts/Common/SafeArea/CanvasSafeAreaScaler.h"

using namespace Engine;

using Scaler = CanvasSafeAreaScaler;

COMPONENT(SafeAreaAdjuster)

void SafeAreaAdjuster::OnStart() {
  Device::safeArea.Watch(this, [this](ScreenArea) { AdjustSafeArea(); });
}

void SafeAreaAdjuster::AdjustSafeArea() {
  auto rect = Get<Element>();
  Vector2 min = Scaler::GetAnchorMinMax(true), max = Scaler::GetAnchorMinMax(false);
  rect->SetAnchors(min, max);
  auto screen = Scaler::ScreenSize();
  OffsetMin = {min.x * screen.w, min.y * screen.h};
  // Measured inwards from the upper right: a corner at .95 of 2000 leaves 100.
  OffsetMax = {(1 - max.x) * screen.w, (1 - max.y) * screen.h};
  // Comes last, because listeners read the offsets just set.
  OnAdjusted();
}
