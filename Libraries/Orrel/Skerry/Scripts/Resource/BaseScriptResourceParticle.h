// A particle effect that a script places and plays, on the stage or in the interface.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourcePlaced.h"

class BaseScriptResourceParticle : public BaseScriptResourcePlaced {
 public:
  void AddParticle(Vector3 shift, Vector3 resize, const std::string& url);
  float StageSort() const { return object()->position.z; }  // its depth
  void SetStageSort(float depth) { object()->position.z = depth; }

 protected:
  virtual void Place(Engine::Ptr<Engine::SceneObject> effect, Vector3 shift, Vector3 resize) = 0;
};
