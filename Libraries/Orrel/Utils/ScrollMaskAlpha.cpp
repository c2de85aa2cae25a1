/*
 * Puts an edge fade on the viewport of the scroll view beside it, or takes the one that is there,
 * and writes the margins and the depth into it. Starting, enabling, disabling and Refresh all run
 * this same setup, so a changed field shows only after one of them.
 */
#include "Libraries/Orrel/Utils/ScrollMaskAlpha.h"

#include "Engine/Ui/PaintEffects.h"

using namespace Engine;

COMPONENT(ScrollMaskAlpha)
FIELDS_IN(ScrollMaskAlpha, Component, MarginTop, MarginBottom, MarginLeft, MarginRight, MaskGrad, UseTopMask,
          UseSideMask, Useit)

void ScrollMaskAlpha::SetMarginRect(const Rect& r) {
  MarginLeft = r.x;
  MarginTop = r.y;
  MarginRight = r.w;
  MarginBottom = r.h;
}
void ScrollMaskAlpha::OnSetup() {
  auto scroll = Get<ScrollView>();
  if (!scroll || !scroll->viewport || destroyed()) return;
  constexpr float REACH = 32;  // pixels at a steepness of 1
  // Steeper is narrower: 0.5 gives 64 pixels, 10 and more give 3.2. When switched off, a depth of
  // 0 is still written, to replace that of an earlier call.
  const float depth = Useit && enabled() && MaskGrad > 0 ? REACH / std::min(MaskGrad, 10.f) : 0;
  auto fade = scroll->viewport->Get<EdgeFade>();
  if (!fade) fade = scroll->viewport->object()->Add<EdgeFade>();
  fade->margin = {MarginLeft, MarginTop, MarginRight, MarginBottom};
  fade->depth = Sides::Of(UseSideMask ? depth : 0, UseTopMask ? depth : 0);
  fade->Refresh();
}
