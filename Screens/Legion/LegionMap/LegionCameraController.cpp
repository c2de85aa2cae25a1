/*
 * Keeps a world position and an orthographic size, and turns touches and the wheel into pans,
 * zooms and taps. Moves are announced through OnCameraMove but zooms through OrthographicRatio, so
 * a follower of the view has to listen to both. OnTouch marks the map as held, and OnUpdate
 * measures a pinch and clears the mark once no touches are left.
 */
#include "Screens/Legion/LegionMap/LegionCameraController.h"

using namespace Engine;

FIELDS_IN(LegionCameraController, Component, _orthographicSize, _expandMin, _expandMax, _scrollMagnification,
          _wheelSensitivity, _pinchSensitivity, _moveRate, _mouseScrollRange)

static constexpr Vector2 SCREEN_MIDDLE{Interface::WIDTH / 2, Interface::HEIGHT / 2};

Vector2 LegionCameraController::WorldToStageCameraScreenPos(Vector2 place) const {
  return SCREEN_MIDDLE + (place - _position) * PixelsPerUnit();
}
Vector2 LegionCameraController::ScreenToWorld(Vector2 pixel) const {
  return _position + (pixel - SCREEN_MIDDLE) * (1 / PixelsPerUnit());
}
void LegionCameraController::SetDragBounds(Vector2 min, Vector2 max) {
  constexpr Vector2 SHIFT{DISPLACE_VALUE, DISPLACE_VALUE};
  _dragMin = min + SHIFT;
  _dragMax = max + SHIFT;
}
void LegionCameraController::MoveTo(Vector2 place) {
  _position = place;
  OnCameraMove();
}

void LegionCameraController::OnTouch(const Pointer&) {
  _mouseMoveRange = 0;
  // Only the first touch of a gesture clears the pinch mark; a second finger leaves it, so that
  // lifting a finger after a pinch is not taken for a tap.
  if (!std::exchange(_isHeld, true)) _hasPinched = false;
}
void LegionCameraController::OnDrag(const Pointer& pointer) {
  if (Input::touches().size() > 1) return;
  // Closer views pan more slowly. With the defaults, size 15 gives 15 / 25 * 0.05 = 0.03, so 10
  // pixels move the view by 0.6 units.
  const float rate = _orthographicSize / _expandMax * _moveRate;
  const Vector2 place = _position - pointer.delta * (2 * rate);
  // If the bounds cross, the lower one wins; std::clamp would be undefined there.
  MoveTo({std::max(_dragMin.x, std::min(place.x, _dragMax.x)),
          std::max(_dragMin.y, std::min(place.y, _dragMax.y))});
  _mouseMoveRange += Length(pointer.delta) * rate;
  if (_mouseMoveRange >= _mouseScrollRange) OnScroll();
}
void LegionCameraController::OnClick(const Pointer& pointer) {
  if (!_hasPinched) OnTap(ScreenToWorld(pointer.position));
}

void LegionCameraController::OnWheel(const Pointer& pointer) { Zoom(-pointer.wheel.y * _wheelSensitivity); }
// Two fingers zoom when one of them has come down on the map.
void LegionCameraController::OnUpdate() {
  auto& touches = Input::touches();
  if (touches.empty()) _isHeld = false;
  const float distance =
      _isHeld && touches.size() > 1 ? Length(touches[0].position - touches[1].position) : 0;
  // A distance of 0 means no pinch, so the first frame with two fingers just records it and does
  // not zoom.
  if (const float before = std::exchange(_tapDistance, distance); before > 0 && distance > 0) {
    _hasPinched = true;
    Zoom(_pinchSensitivity * (before - distance));
  }
}
void LegionCameraController::Zoom(float scroll) {
  // Positive scroll widens the view. Spreading the fingers by 5 pixels with the defaults gives 0.2
  // * -5 * 5 = -5, so size 15 becomes 10 and the ratio 1.5.
  _orthographicSize = std::clamp(_orthographicSize + scroll * _scrollMagnification, _expandMin, _expandMax);
  OrthographicRatio.Set(_firstOrthographicSize / _orthographicSize);
}
