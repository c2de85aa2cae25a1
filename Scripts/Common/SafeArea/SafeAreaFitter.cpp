/*
 * Gives a rectangle the safe area's size and place, allowing for its own pivot and anchors.
 */
#include "Scripts/Common/SafeArea/SafeAreaFitter.h"

#include "Scripts/Common/SafeArea/CanvasSafeAreaScaler.h"

using namespace Engine;

using Scaler = CanvasSafeAreaScaler;

COMPONENT(SafeAreaFitter)

void SafeAreaFitter::FitSafeArea() {
  auto safe = Scaler::GetSafeAreaRect();
  auto screen = Scaler::ScreenSize();
  auto rect = Get<Element>();
  // With the whole screen safe, the rectangle keeps its own layout.
  if (safe.w == screen.w && safe.h == screen.h) return;
  auto above = rect->parent();
  Vector2 room = above ? above->RectSize() : Vector2{screen.w, screen.h}, pivot = rect->pivot;
  rect->size = {safe.w, safe.h};
  // Pivot point less anchor point: x 100, width 1900 and room 2000, all centred, give 100 + 950 -
  // 1000 = 50.
  rect->position = {
      safe.x + safe.w * pivot.x - room.x * (rect->anchorMin.x * (1 - pivot.x) + rect->anchorMax.x * pivot.x),
      safe.y + safe.h * pivot.y - room.y * (rect->anchorMin.y * (1 - pivot.y) + rect->anchorMax.y * pivot.y)};
}
