// Keeps its object upright and turned to the camera.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Camera.h"

class BattleBillboard : public Engine::Component {
 public:
  FIELDS(_isCullBack)

 protected:
  void OnUpdate() override;

 private:
  bool _isCullBack = false, _isOutputNullMessage = false;
};
