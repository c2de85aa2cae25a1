/*
 * Brings the object to its target, or to _focusPosition when there is none. A move starts from the
 * place held when SetFocusObject was called, and its goal is read anew in each frame, so a walking
 * target is still met.
 */
#include "Screens/Battle/Stage/Objects/LiveStageObjSpotLight.h"

using namespace Engine;
COMPONENT(LiveStageObjSpotLight)

// ---------------------------------------------------------------- spot light
void LiveStageObjSpotLight::SetFocusObject(Ptr<SceneObject> target, float duration) {
  _tfFocusObject = target;
  _isMoving = true;
  _movingTime = 0;
  _movingDuration = duration;
  _movingStartPostion = object()->worldPosition();
}
void LiveStageObjSpotLight::OnUpdate() {
  BaseLiveStageObj::OnUpdate();
  const Vector3 goal = _tfFocusObject ? _tfFocusObject->worldPosition() : _focusPosition;
  if (_isMoving) {
    // The cap makes the blend end at exactly 1. One second into a four-second move gives a quarter
    // of the way; a duration of 0 jumps in the next update.
    _movingTime = std::min(_movingTime + World::current->unscaledDelta, _movingDuration);
    _isMoving = _movingTime < _movingDuration;
    object()->SetWorldPosition(
        _movingDuration > 0 ? Lerp(_movingStartPostion, goal, _movingTime / _movingDuration) : goal);
  } else if (_tfFocusObject) {
    object()->SetWorldPosition(goal);
  }
}
