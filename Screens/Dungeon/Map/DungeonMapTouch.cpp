/*
 * Turns the pointer into camera drags and cell taps, once per frame. A press counts only if it
 * begins off the interface while touching is allowed; it then becomes a drag for good or ends as a
 * tap.
 */
#include "Screens/Dungeon/Map/DungeonMapTouch.h"

#include "Engine/Ui/Input.h"
#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"

using namespace Engine;

FIELDS_IN(DungeonMapTouch, Component, PanelBlock, _mouseDistanceThreshold)

void DungeonMapTouch::OnUpdate() {
  if (!Manager) return;
  const bool canTouch = Manager->CanTouchProcess();
  PanelBlock->SetActive(!canTouch);
  const Vector2 pointer = Input::position();
  const size_t touchCount = Input::touches().size();
  const bool isTouchCountSame = std::exchange(_prevTouchCount, touchCount) == touchCount;
  if (Input::Down()) {
    _isPressed = !Manager->IsOverInterface(pointer);
    _isDragCamera = false;
  }
  // Stands after the press check, so a press made while touching is blocked is dropped as well.
  if (!canTouch) _isPressed = false;
  if (!_isPressed) return;

  if (touchCount > 1) _isDragCamera = true;  // the end of a pinch is no tap
  // A finger that lands or lifts can make the pointer jump, so measuring starts anew.
  if (Input::Down() || !isTouchCountSame) _prevMousePos = pointer;
  if (Input::Held()) Drag(pointer);
  if (Input::Up()) Tap(pointer);
}
void DungeonMapTouch::Drag(Vector2 pointer) {
  // The threshold only delays the start: the first drag includes the distance gathered so far.
  if (!_isDragCamera && Length(pointer - _prevMousePos) <= _mouseDistanceThreshold) return;
  _isDragCamera = true;
  Manager->CameraController->Drag(pointer - std::exchange(_prevMousePos, pointer));
  Manager->CameraController->SetArrowUIIfNeeded();
}
void DungeonMapTouch::Tap(Vector2 pointer) {
  _isPressed = false;
  if (_isDragCamera || Manager->IsOverInterface(pointer)) return;
  if (auto cell = Manager->Map->GetCellAt(Manager->CameraController->ScreenToMap(pointer))) cell->OnClick();
}
