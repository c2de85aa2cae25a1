// Shows an effect of the catalog in its place, as soon as that has arrived.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class DungeonUIEffect : public Engine::Component {
 public:
  FIELDS(_effectRoot, _effectAsset, _effectScale)

 protected:
  void OnStart() override { CreateEffect().Forget(); }

 private:
  Engine::Task<> CreateEffect();

  Engine::Ptr<Engine::SceneObject> _effectRoot;
  std::string _effectAsset;
  float _effectScale = 0.5f;
};
