// Destroys the target, or its own object, after a delay.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Scene.h"

class DestroyBehaviour : public Engine::Component {
 public:
  HAS_FIELDS
 protected:
  void OnStart() override;

 private:
  Engine::Ptr<Engine::SceneObject> _target;
  float _delay = 0;
};
