#include "Scripts/Common/SafeArea/SafeAreaAdjuster.h"

#include "Engine/Device/Device.h"
#include "Scripts/Common/SafeArea/CanvasSafeAreaScaler.h"

using namespace Engine;
using Scaler = CanvasSafeAreaScaler;

COMPONENT(SafeAreaAdjuster)
COMPONENT(InvalidSafeAreaAdjuster)
COMPONENT(SafeAreaFitter)

void SafeAreaAdjuster::OnStart() {
  Device::safeArea.Watch(this, [this](ScreenArea) { AdjustSafeArea(); });
}
void SafeAreaAdjuster::AdjustSafeArea() {
  auto rect = Get<Element>();
  Vector2 min = Scaler::GetAnchorMinMax(true), max = Scaler::GetAnchorMinMax(false);
  rect->SetAnchors(min, max);
  auto screen = Scaler::ScreenSize();
  OffsetMin = {min.x * screen.w, min.y * screen.h};
  OffsetMax = {(1 - max.x) * screen.w, (1 - max.y) * screen.h};
  OnAdjusted();
}

void InvalidSafeAreaAdjuster::OnStart() {
  auto adjuster = object()->GetInParents<SafeAreaAdjuster>();
  if (!adjuster) return;
  adjuster->OnAdjusted.Add(this, [this] { Init(); });
  Init();
}
void InvalidSafeAreaAdjuster::Init() {
  auto adjuster = object()->GetInParents<SafeAreaAdjuster>();
  if (!adjuster) return;
  auto rect = Get<Element>();
  auto& off = _safeAreaDisabled;
  Vector2 min{off.IsMinXCorrection ? adjuster->OffsetMin.x : 0,
              off.IsMinYCorrection ? adjuster->OffsetMin.y : 0};
  Vector2 max{off.IsMaxXCorrection ? adjuster->OffsetMax.x : 0,
              off.IsMaxYCorrection ? adjuster->OffsetMax.y : 0};
  rect->SetOffsets(rect->offsetMin() + _subtracted - min, rect->offsetMax() - _added + max);
  _subtracted = min, _added = max;
}

void SafeAreaFitter::FitSafeArea() {
  auto safe = Scaler::GetSafeAreaRect();
  auto screen = Scaler::ScreenSize();
  auto rect = Get<Element>();
  if (safe.w == screen.w && safe.h == screen.h) return;
  auto above = rect->parent();
  Vector2 room = above ? above->RectSize() : Vector2{screen.w, screen.h}, pivot = rect->pivot;
  rect->size = {safe.w, safe.h};
  rect->position = {
      safe.x + safe.w * pivot.x - room.x * (rect->anchorMin.x * (1 - pivot.x) + rect->anchorMax.x * pivot.x),
      safe.y + safe.h * pivot.y - room.y * (rect->anchorMin.y * (1 - pivot.y) + rect->anchorMax.y * pivot.y)};
}
