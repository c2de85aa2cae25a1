// The controller of something that stands on the stage. Jumps and quakes offer it offsets for the root, of
// which it takes the last of each step.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"

class ScriptImageController : public ScriptStageEffectController {
 public:
  void AddOneTimeRootPosition(Engine::Vector3 position) { _oneTimeRootPositionList.push_back(position); }
  void Clear() override;

 protected:
  void ApplyOneTimeParams() override;
  virtual Engine::Vector3 CombinedRootPosition() const { return _oneTimeRootPositionList.back(); }

  std::vector<Engine::Vector3> _oneTimeRootPositionList;
};
