#include "Libraries/Orrel/Utils/ButtonOrrel.h"

using namespace Engine;

COMPONENT(ButtonOrrel)
FIELDS_IN(ButtonOrrel, Button, _usePressedScale, _pressedScale, _useLongTap)

void ButtonOrrel::OnStart() {
  if (_usePressedScale) pressedScale = _pressedScale;
}
void ButtonOrrel::OnPress(const Pointer& pointer) {
  Button::OnPress(pointer);
  _isLongTap = _useLongTap;
}
void ButtonOrrel::OnUpdate() {
  if (!_isLongTap) return;
  std::exchange(_isLongTapInvoked, true) ? OnLongTap() : OnLongTapStart();
}
void ButtonOrrel::OnRelease(const Pointer& pointer) {
  Button::OnRelease(pointer);
  EndLongTap();
}
void ButtonOrrel::OnDisable() {
  Button::OnDisable();
  EndLongTap();
}
void ButtonOrrel::EndLongTap() {
  _isLongTap = false;
  if (std::exchange(_isLongTapInvoked, false)) OnLongTapEnd();
}
