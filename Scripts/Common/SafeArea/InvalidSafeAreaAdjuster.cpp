/*
 * Pushes chosen edges of a rectangle back out over the margins that a SafeAreaAdjuster above it
 * has taken, after each of its adjustments.
 */
#include "Scripts/Common/SafeArea/InvalidSafeAreaAdjuster.h"

#include "Scripts/Common/SafeArea/SafeAreaAdjuster.h"

using namespace Engine;

COMPONENT(InvalidSafeAreaAdjuster)

void InvalidSafeAreaAdjuster::OnStart() {
  auto adjuster = object()->GetInParents<SafeAreaAdjuster>();
  if (!adjuster) return;
  adjuster->OnAdjusted.Add(this, [this] { Init(); });
  // The adjuster may have run before this one was listening.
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
  // Takes the last correction back first, so repeats do not add up: with a left margin of 100 the
  // edge moves by -100 once, then by +100 - 100.
  rect->SetOffsets(rect->offsetMin() + _subtracted - min, rect->offsetMax() - _added + max);
  _subtracted = min, _added = max;
}
