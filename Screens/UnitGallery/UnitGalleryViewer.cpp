/*
 * Turns buttons, wheel, pinch and drag into one scale and one offset for a figure that the derived
 * class places. Each of these inputs ends in Apply, which keeps the offset within LimitAt, calls
 * Place and enables the zoom buttons that still have room. After EndViewing nothing is placed
 * until BeginViewing is called again.
 */
#include "Screens/UnitGallery/UnitGalleryViewer.h"

#include "Engine/Ui/Input.h"
#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

FIELDS_IN(UnitGalleryViewer, Component, _btnZoomIn, _btnZoomOut, _btnReset, _minScale, _maxScale, _zoomSens,
          _moveSens, _pinchSens, _zoomButtonSens)

static constexpr float MOVE_VECTOR_LOWER_LIMIT = .1f;

static float LengthOf(Vector2 v) { return std::hypot(v.x, v.y); }

void UnitGalleryViewer::BeginViewing() {
  _btnZoomIn->Button()->OnlyOnClick(this, [this] { SetScale(_zoomButtonSens); });
  _btnZoomOut->Button()->OnlyOnClick(this, [this] { SetScale(-_zoomButtonSens); });
  _btnReset->OnlyOnClick(this, [this] { ResetPosAndScale(); });
  // Set before the reset, since Apply returns at once while it is false.
  _canUpdate = true;
  ResetPosAndScale();
}
void UnitGalleryViewer::SetScale(float value) {
  _scale = std::clamp(_scale + value, _minScale, _maxScale);
  Apply();
}
void UnitGalleryViewer::ResetPosAndScale() {
  _scale = _minScale;
  _offset = {};
  Apply();
}
void UnitGalleryViewer::Apply() {
  if (!_canUpdate) return;
  const Vector2 limit = LimitAt(_scale);
  // The limit may depend on the scale, so zooming out can pull back a figure that was dragged to
  // the edge.
  _offset = {std::clamp(_offset.x, -limit.x, limit.x), std::clamp(_offset.y, -limit.y, limit.y)};
  Place(_offset, _scale);
  _btnZoomIn->SetInteractable(_scale < _maxScale);
  _btnZoomOut->SetInteractable(_scale > _minScale);
}

void UnitGalleryViewer::OnUpdate() {
  if (!_canUpdate) return;
  Pinch();
  if (const float turn = Input::wheel().y; turn != 0) SetScale(turn * _zoomSens);
  // A new press, or another number of fingers, begins the drag anew without a jump.
  const size_t touchCount = Input::touches().size();
  if (std::exchange(_beforeTouchCount, touchCount) == touchCount && Input::Held() && !Input::Down()) Drag();
  _beforePosition = Input::position();
}
void UnitGalleryViewer::Pinch() {
  auto& touches = Input::touches();
  if (touches.size() < 2) return;
  const float distance = LengthOf(touches[0].position - touches[1].position);
  // A second finger that has just landed has no earlier distance to compare with. At a _pinchSens
  // of .003, spreading the fingers by 100 adds .3 to the scale.
  if (touches[1].phase != TouchPhase::BEGAN) SetScale((distance - _beforeTapDistance) * _pinchSens);
  _beforeTapDistance = distance;
}
void UnitGalleryViewer::Drag() {
  const Vector2 delta = Input::position() - _beforePosition;
  if (LengthOf(delta) <= MOVE_VECTOR_LOWER_LIMIT) return;
  _offset = _offset + delta * _moveSens;
  Apply();
}
