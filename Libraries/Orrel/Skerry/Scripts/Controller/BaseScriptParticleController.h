// Plays and stops a particle effect and lets it follow another object. Its stage effects all run side by
// side, and their offsets add up.
#pragma once
#include <numeric>

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptImageController.h"

class BaseScriptParticleController : public ScriptImageController {
 public:
  // False when the effect has no particles.
  virtual bool Play() = 0;
  virtual bool Stop() = 0;
  void SetFollowTarget(Engine::Ptr<Engine::SceneObject> followTarget) {
    _followTarget = followTarget;
    Follow(followTarget);
  }

 protected:
  void OnLateUpdate() override {
    ScriptImageController::OnLateUpdate();
    if (_followTarget) Follow(_followTarget);
  }
  bool QueuesEffects() const override { return false; }
  Engine::Vector3 CombinedRootPosition() const override {
    return std::accumulate(_oneTimeRootPositionList.begin(), _oneTimeRootPositionList.end(),
                           Engine::Vector3{});
  }
  virtual void Follow(Engine::Ptr<Engine::SceneObject> target) = 0;  // none: back to its own place

 private:
  Engine::Ptr<Engine::SceneObject> _followTarget;
};
