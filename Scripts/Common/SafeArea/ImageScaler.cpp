/*
 * Widens an image's rectangle once, at the start, by how much wider the screen's shape is than the
 * design's.
 */
#include "Scripts/Common/SafeArea/ImageScaler.h"

#include "Scripts/Common/SafeArea/CanvasSafeAreaScaler.h"

using namespace Engine;

COMPONENT(ImageScaler)

float ImageScaler::FactorFor(Size design, Size screen) {
  if (design.w <= 0 || design.h <= 0 || screen.h <= 0) return 1;
  // 2400 by 1080 against 1920 by 1080 gives 1.25; narrower screens stay at 1.
  return std::max(1.f, screen.w / screen.h / (design.w / design.h));
}

void ImageScaler::OnStart() {
  if (!Get<Image>()) return;
  auto rect = Get<Element>();
  rect->SetSize(rect->RectSize() *
                FactorFor({DefaultScreenWidth, DefaultScreenHeight}, CanvasSafeAreaScaler::ScreenSize()));
}
