#include "Screens/Battle/Stage/Unit/SDOutlineController.h"

using namespace Engine;
COMPONENT(SDOutlineController)

void SDOutlineController::SetActive(bool active) {
  _isActive = active;
  Show();
}
void SDOutlineController::SetWidth(float width) {
  _width = width;
  Show();
}
void SDOutlineController::SetColor(Color color) {
  _color = color;
  Show();
}
void SDOutlineController::Show() {
  if (!_meshRenderer) return;
  constexpr float WIDEST = 5;
  auto& rim = _meshRenderer->look.rim;
  rim = _color;
  rim.a = _isActive ? uint8_t(255 * std::clamp(_width / WIDEST, 0.f, 1.f)) : 0;
}
