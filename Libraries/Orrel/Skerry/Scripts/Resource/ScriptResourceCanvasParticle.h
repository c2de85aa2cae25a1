// A particle effect in the interface, in front of the stage. It stays hidden until it is played.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceParticle.h"

class ScriptResourceCanvasParticle : public BaseScriptResourceParticle {
 public:
  Vector3 StagePosition() const override;
  void SetStagePosition(Vector3 position) override;
  Vector3 RootPosition() const override;
  void SetRootPosition(Vector3 position) override;
  Vector3 Scale() const override;
  void SetScale(Vector3 scale) override;

 protected:
  Engine::Ptr<ScriptStageEffectController> AddController() override;
  void Place(Engine::Ptr<Engine::SceneObject> effect, Vector3 shift, Vector3 resize) override;
};
