/*
 * Narrows a camera's viewport to the safe area when that area changes, and works out the drawing
 * size for a target resolution.
 */
#include "Scripts/Common/SafeArea/CameraSafeAreaResizeController.h"

#include "Engine/Device/Device.h"
#include "Scripts/Common/SafeArea/CanvasSafeAreaScaler.h"

using namespace Engine;

COMPONENT(CameraSafeAreaResizeController)

CameraSafeAreaResizeController::Size CameraSafeAreaResizeController::ResolutionFor(Size screen, Size target) {
  // A screen without area has no ratio to compare.
  if (screen.Width <= 0 || screen.Height <= 0) return screen;
  double w = screen.Width, h = screen.Height;
  // 2400 by 1080 is wider than 1280 by 720, so k is 720 / 1080 and the result 1600 by 720.
  double k = w / h > double(target.Width) / target.Height ? target.Height / h : target.Width / w;
  return {int(std::nearbyint(k * w)), int(std::nearbyint(k * h))};
}
void CameraSafeAreaResizeController::OnStart() {
  Device::safeArea.Watch(this, [this](ScreenArea) { Resize(); });
}
void CameraSafeAreaResizeController::Resize() {
  auto camera = Get<Camera>();
  if (!camera) return;
  auto safe = CanvasSafeAreaScaler::GetSafeAreaRect();
  auto screen = CanvasSafeAreaScaler::ScreenSize();
  // The viewport is in parts of the screen; an axis that is switched off keeps its values.
  if (resizeWidth) camera->viewport.x = safe.x / screen.w, camera->viewport.w = safe.w / screen.w;
  if (resizeHeight) camera->viewport.y = safe.y / screen.h, camera->viewport.h = safe.h / screen.h;
}
