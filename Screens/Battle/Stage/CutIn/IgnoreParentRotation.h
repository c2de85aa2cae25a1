// Keeps its object upright, however those above it turn.
#pragma once
#include "Engine/Engine.h"

class IgnoreParentRotation : public Engine::Component {
 protected:
  void OnUpdate() override;
};
