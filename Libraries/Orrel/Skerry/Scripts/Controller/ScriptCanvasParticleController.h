// The controller of a particle effect in the interface.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/BaseScriptParticleController.h"
#include "Libraries/Orrel/Utils/ICanvasParticle.h"

class ScriptCanvasParticleController : public BaseScriptParticleController {
 public:
  // Searched anew at each call. With none below this object, Play and Stop do nothing and return
  // false.
  Engine::Ptr<ICanvasParticle> MainParticleSystem() const {
    return object()->GetInChildren<ICanvasParticle>(true);
  }
  bool Play() override;
  bool Stop() override;

 protected:
  // Copies the place once per call; nothing here goes on tracking a target that moves.
  void Follow(Engine::Ptr<Engine::SceneObject> target) override;
};
