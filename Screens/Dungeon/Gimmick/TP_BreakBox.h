// The look of a crate.
#pragma once
#include "Engine/Engine.h"

class TP_BreakBox : public Engine::Component {
 public:
  FIELDS(_rootBoxObject, _rootBreakEffect)
  void Break();

 private:
  Engine::Ptr<Engine::SceneObject> _rootBoxObject, _rootBreakEffect;
};
