// The controller of a particle effect on the stage.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/BaseScriptParticleController.h"

namespace Engine {
class ParticleSystem;
}

class ScriptParticleController : public BaseScriptParticleController {
 public:
  std::vector<Engine::Ptr<Engine::ParticleSystem>> ParticleSystems() const;
  Engine::Ptr<Engine::ParticleSystem> MainParticleSystem() const;
  bool Play() override;
  bool Stop() override;
  void SetSortingOrder(int offset);  // from the orders that the effect came with

 protected:
  void Follow(Engine::Ptr<Engine::SceneObject> target) override;

 private:
  Engine::Map<int, int> _originalSortOrderDict;
};
