// The sparks that rise around an interior when it is put down. They remove themselves.
#pragma once
#include "Engine/Draw/Particles.h"

class InteriorInstallationParticleSystem : public Engine::Component {
 public:
  static void Show(Engine::Ptr<Engine::SceneObject> parent, int cells);

 protected:
  void OnUpdate() override;

 private:
  Engine::Ptr<Engine::ParticleSystem> _particles;
};
