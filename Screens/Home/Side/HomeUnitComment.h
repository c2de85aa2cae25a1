// A balloon that a home screen may carry. It stays unseen: HomeMessageController has the idols' lines.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class HomeUnitComment : public Engine::Component {
 public:
  Engine::Ptr<Engine::Element> CachedTransform() const { return object()->GetOrAdd<Engine::Element>(); }

 protected:
  void OnCreate() override { CachedTransform()->scale = {}; }
};
