// Keeps its object upright, however those above it turn.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class IgnoreParentRotation : public Engine::Component {
 protected:
  void OnUpdate() override;
};
