/*
 * Moves and scales the map under a fixed view instead of moving a camera. Following, dragging,
 * gliding, shaking and pinching all end in LookAt, which keeps _cameraPos in step with the map's
 * element. Init has to come first, since the other methods reach the map and the unit through
 * Manager. While _isFlowPlayer is on, each late update puts the view back on the unit, whatever a
 * drag or glide has set.
 */
#include "Screens/Dungeon/Map/DungeonCameraController.h"

#include "Engine/Ui/Input.h"
#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

FIELDS_IN(DungeonCameraController, Component, _arrowButton, _imagePlayerArrow, _moveSpeed, _size, _expandMin,
          _expandMax, _pinchSensitivity, _viewPortMargin, _arrowMargin)

static constexpr float CATCH_UP_TIME = 0.2f;

void DungeonCameraController::Init(Ptr<DungeonMapManager> manager) {
  Manager = manager;
  _arrowButton->OnlyOnClick(this, [this] { return MoveToPlayer(CATCH_UP_TIME); });
  FollowPlayerPosition();
}
// The screen height covers twice _size, so a smaller _size enlarges the map.
float DungeonCameraController::PixelsPerUnit() const { return Interface::HEIGHT / (2 * _size); }
void DungeonCameraController::LookAt(Vector2 place) {
  _cameraPos = place;
  // Cells are laid out at 100 pixels per unit, so the map is scaled only by the ratio to that,
  // while the shift needs the full value.
  const float scale = PixelsPerUnit() / BaseCell::PIXELS_PER_UNIT;
  const Vector2 shift = place * -PixelsPerUnit();
  const auto map = Manager->Map->Get<Element>();
  map->scale = {scale, scale};
  // Only the drawn position is rounded to whole pixels; _cameraPos stays exact, so small moves are
  // not lost.
  map->position = {std::round(shift.x), std::round(shift.y)};
}
Vector2 DungeonCameraController::ScreenToMap(Vector2 pixel) const {
  return Manager->Map->Get<Element>()->ToLocal(pixel) * (1 / BaseCell::PIXELS_PER_UNIT);
}
void DungeonCameraController::FollowPlayerPosition() { LookAt(Manager->PlayerUnit->Position()); }

void DungeonCameraController::OnLateUpdate() {
  if (!Manager) return;
  if (_isFlowPlayer) {
    FollowPlayerPosition();
    ClosePlayerArrow();
  }
  // Comes after following, because a zoom looks again at _cameraPos.
  Pinch();
}
void DungeonCameraController::Pinch() {
  auto& touches = Input::touches();
  if (touches.size() < 2 || Common::Inst()->WindowManager->GetOpenWindowCount() > 0 ||
      Manager->IsOverInterface(touches[0].position)) {
    // Zero means that no pinch is running, so the next frame with two fingers only records their
    // distance.
    _tapDistance = 0;
    return;
  }
  const float distance = Length(touches[0].position - touches[1].position);
  const float before = std::exchange(_tapDistance, distance);
  if (before == 0 || touches[1].phase == TouchPhase::BEGAN) return;
  // Fingers moving apart make the difference negative and enlarge the map: from 100 to 110 pixels,
  // at 0.2 and 1, takes 2 off _size before the clamp.
  _size = std::clamp(_size + _pinchSensitivity * _scrollMagnification * (before - distance), _expandMin,
                     _expandMax);
  LookAt(_cameraPos);
}
void DungeonCameraController::Drag(Vector2 pixels) {
  // The view moves against the finger, by pixels turned into map units.
  const Vector2 place = _cameraPos - pixels * (1 / PixelsPerUnit());
  const Vector2 least = Manager->Map->DragMinPos, most = Manager->Map->DragMaxPos;
  // If the limits ever cross, the least one wins; std::clamp would be undefined there.
  LookAt({std::max(least.x, std::min(place.x, most.x)), std::max(least.y, std::min(place.y, most.y))});
}

// ---------------------------------------------------------------- glides
Task<> DungeonCameraController::MoveToTarget(Vector2 target, float duration) {
  ClosePlayerArrow();
  // Two glides at once would both write the view.
  _glide.Kill();
  _glide =
      Animate(this, _cameraPos, target, duration, [this](Vector2 now) { LookAt(now); }).SetEase(Ease::LINEAR);
  return _glide.With(token());
}
Task<> DungeonCameraController::MoveToPlayer(float duration) {
  return MoveToTarget(Manager->PlayerUnit->Position(), duration);
}
Task<> DungeonCameraController::CatchUpAndFollow() {
  constexpr float NEAR = 0.01f;
  // Following starts only once the glide has arrived, or the view would jump to the unit.
  if (Length(Manager->PlayerUnit->Position() - _cameraPos) >= NEAR) co_await MoveToPlayer(CATCH_UP_TIME);
  _isFlowPlayer = true;
}
Task<> DungeonCameraController::Shake(float duration, float magnitude) {
  // Each offset is taken from this one place, so the shakes do not add up and the view ends where
  // it began.
  const Vector2 rest = _cameraPos;
  for (float elapsed = 0; elapsed < duration; elapsed += World::current->delta) {
    LookAt(rest + Vector2{magnitude * Random::Shared().Range(-1.f, 1.f), 0});
    co_await NextFrame(token());
  }
  LookAt(rest);
}

void DungeonCameraController::SetArrowUIIfNeeded() {
  const Vector2 pixels = (Manager->PlayerUnit->Position() - _cameraPos) * PixelsPerUnit();
  // Offset from the centre in parts of the screen, so 0.5 is the edge. With a _viewPortMargin of
  // 0.1 the arrow appears beyond 0.4.
  const Vector2 away{pixels.x / Interface::WIDTH, pixels.y / Interface::HEIGHT};
  if (std::max(std::abs(away.x), std::abs(away.y)) <= 0.5f - _viewPortMargin) return ClosePlayerArrow();
  // Shifts the offset to the 0 to 1 range of anchors and holds it inside the margin: 0.8 with a
  // margin of 0.1 becomes 1.3, then 0.9.
  auto inside = [this](float part) { return std::clamp(0.5f + part, _arrowMargin, 1 - _arrowMargin); };
  const Vector2 anchor{inside(away.x), inside(away.y)};
  _arrowButton->Get<Element>()->SetAnchors(anchor, anchor);
  _imagePlayerArrow->rotation = std::atan2(away.y, away.x) / DEGREE;
  _arrowButton->object()->SetActive(true);
}
