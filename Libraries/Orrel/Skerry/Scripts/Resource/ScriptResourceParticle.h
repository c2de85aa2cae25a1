// A particle effect among the characters of the stage.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptParticleController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceParticle.h"

class ScriptResourceParticle : public BaseScriptResourceParticle {
 protected:
  Engine::Ptr<ScriptStageEffectController> AddController() override {
    return object()->Add<ScriptParticleController>();
  }
  void Place(Engine::Ptr<Engine::SceneObject> effect, Vector3 shift, Vector3 resize) override {
    Placed(effect->Clone(_root), shift, resize);
  }
};
