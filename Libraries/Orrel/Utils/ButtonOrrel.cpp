#include "Libraries/Orrel/Utils/ButtonOrrel.h"

using namespace Engine;

COMPONENT(ButtonOrrel)
FIELDS_IN(ButtonOrrel, Button, _usePressedScale, _pressedScale, _useLongTap)

void ButtonOrrel::OnStart() {
  if (_usePressedScale) pressedScale = 1;  // it grows instead of giving
}
void ButtonOrrel::OnPress(const Pointer& pointer) {
  Button::OnPress(pointer);
  if (pointer.finger < -1 || !IsInteractable()) return;  // only the left button of a mouse
  _isLongTap = _useLongTap;
  _longTapTime = 0;
  if (!_usePressedScale || _defaultScale) return;
  auto& scale = Get<Element>()->scale;
  _defaultScale = scale;
  scale = {scale.x * _pressedScale.x, scale.y * _pressedScale.y};
}
void ButtonOrrel::OnUpdate() {
  if ((_isLongTap || _defaultScale) && !IsInteractable()) EndPress();
  if (!_isLongTap) return;
  if (_isLongTapInvoked) return OnLongTap();
  _longTapTime += World::current->delta;
  BeginLongTap();
}
void ButtonOrrel::OnClick(const Pointer& pointer) {
  // The quickest taps come and go between two frames.
  const bool isUnseen = pointer.pressedAt == World::current->now[int(Clock::REAL)];
  if (isUnseen && _useLongTap && pointer.finger >= -1 && IsInteractable()) {
    BeginLongTap();
    EndPress();
  }
  Button::OnClick(pointer);
}
void ButtonOrrel::BeginLongTap() {
  if (_longTapTime < _longTapDuration) return;
  _isLongTapInvoked = true;
  OnLongTapStart();
}
void ButtonOrrel::OnRelease(const Pointer& pointer) {
  Button::OnRelease(pointer);
  EndPress();
}
void ButtonOrrel::OnDisable() {
  Button::OnDisable();
  EndPress();
}
void ButtonOrrel::EndPress() {
  if (auto scale = std::exchange(_defaultScale, {})) Get<Element>()->scale = *scale;
  _isLongTap = false;
  if (std::exchange(_isLongTapInvoked, false)) OnLongTapEnd();
}
