// A spot light that follows an idol, or rests at its own place.
#pragma once
#include "Screens/Battle/Stage/Objects/LiveStageObj.h"

class LiveStageObjSpotLight : public LiveStageObj<StageObjType::SPOT_LIGHT, true> {
 public:
  FIELDS_OF(BaseLiveStageObj, _focusPosition)
  Engine::Vector3 _focusPosition;  // where it rests
  void SetFocusObject(Engine::Ptr<Engine::SceneObject> target, float duration);
  void ClearFocusObject(float duration) { SetFocusObject({}, duration); }

 protected:
  void OnUpdate() override;

 private:
  Engine::Ptr<Engine::SceneObject> _tfFocusObject;
  bool _isMoving = false;
  float _movingTime = 0, _movingDuration = 0;
  Engine::Vector3 _movingStartPostion;
};
