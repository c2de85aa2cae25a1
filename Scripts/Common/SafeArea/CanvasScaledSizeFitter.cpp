/*
 * Sizes a rectangle to cover its canvas when enabled, and again when an update finds the canvas at
 * another size than the last one fitted.
 */
#include "Scripts/Common/SafeArea/CanvasScaledSizeFitter.h"

using namespace Engine;

COMPONENT(CanvasScaledSizeFitter)

void CanvasScaledSizeFitter::OnEnable() {
  _canvas = object()->GetInParents<Canvas>();
  FitCanvas(_canvas);
}

void CanvasScaledSizeFitter::OnUpdate() {
  if (_canvas && _canvas->Get<Element>()->RectSize() != _fittedTo) FitCanvas(_canvas);
}

void CanvasScaledSizeFitter::FitCanvas(Ptr<Canvas> canvas) {
  if (!canvas) return;
  auto rect = Get<Element>();
  Vector2 own = rect->RectSize(), room = canvas->Get<Element>()->RectSize();
  _fittedTo = room;
  rect->pivot = pivot;
  rect->SetAnchors(anchor, anchor);
  bool isFlat = own.x <= 0 || own.y <= 0;
  // The larger ratio covers: 100 by 50 in 200 by 200 gives 4, so 400 by 200.
  rect->size = preserveAspect && !isFlat ? own * std::max(room.x / own.x, room.y / own.y) : room;
}
