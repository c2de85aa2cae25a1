/*
 * Watches the screen size in every late update and, when it differs from the last one seen, first
 * fits the resolution and then the viewport of the camera on the same object. The wanted
 * resolution and the full screen flag are static, so all controllers share them, while each keeps
 * its own last size.
 */
#include "Libraries/Orrel/Utils/CameraResizeController.h"

#include "Engine/Ui/Screen.h"

using namespace Engine;

COMPONENT(CameraResizeController)
FIELDS_IN(CameraResizeController, Component, targetScreenSize, targetViewportRect)

using Size_ = CameraResizeController::Size;
const Size_ Size_::Invalid{-1, -1};
const Size_ Size_::Landscape::HD{1280, 720}, Size_::Landscape::FullHD{1920, 1080};
const Size_ Size_::Portrait::HD{720, 1280}, Size_::Portrait::FullHD{1080, 1920};

// Stays below the sizes it copies: the statics of one file are set up from top to bottom.
Size_ CameraResizeController::targetResolution = Size_::Landscape::FullHD;

void CameraResizeController::SetResolution(Size resolution, bool fullScreen) {
  targetResolution = resolution;
  isFullScreen = fullScreen;
  // No real screen has this size, so the next late update sees a change and fits again.
  screenSize = Size::Invalid;
}
void CameraResizeController::AdjustResolution(Size resolution, bool fullScreen) {
  const float width = float(Screen::width), height = float(Screen::height);
  if (width <= 0 || height <= 0 || resolution.Width <= 0 || resolution.Height <= 0) return;
  // A screen of 2400x1200 is wider than 1920x1080, so the height decides: the scale is 1080 / 1200
  // = 0.9 and the result 2160x1080. Fitting that again gives a scale of 1, so the size settles.
  const bool isWider = width / height > float(resolution.Width) / float(resolution.Height);
  const float scale = isWider ? float(resolution.Height) / height : float(resolution.Width) / width;
  Screen::SetResolution(int(std::nearbyint(scale * width)), int(std::nearbyint(scale * height)), fullScreen);
}
void CameraResizeController::OnLateUpdate() {
  Size now{Screen::width, Screen::height};
  if (std::exchange(screenSize, now) == now) return;
  AdjustResolution(targetResolution, isFullScreen);
  if (auto camera = Get<Camera>()) AdjustCameraViewportRect(*camera, targetScreenSize, targetViewportRect);
}
void CameraResizeController::AdjustCameraViewportRect(Camera& camera, Size size, Rect rect) {
  const float width = float(Screen::width), height = float(Screen::height);
  if (width <= 0 || height <= 0 || size.Width <= 0 || size.Height <= 0) return;
  const float x = width / float(size.Width), y = height / float(size.Height), scale = std::min(x, y);
  const float fittedWidth = x > y ? std::nearbyint(y * float(size.Width)) : width,
              fittedHeight = x > y ? height : std::nearbyint(x * float(size.Height));
  // A viewport is in fractions of the screen. A design of 1920x1080 on 2160x1080 has a scale of 1
  // and bars of 120, so x is 120 / 2160 and the width 1920 / 2160.
  camera.viewport = {(rect.x * scale + (width - fittedWidth) * 0.5f) / width,
                     (rect.y * scale + (height - fittedHeight) * 0.5f) / height, rect.w * scale / width,
                     rect.h * scale / height};
}
