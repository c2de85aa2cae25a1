// The look of either end of a warp.
#pragma once
#include "Engine/Engine.h"

class TP_Warp : public Engine::Component {
 public:
  FIELDS(_loopEffectObject, _warpEffectObject)
  Engine::Task<> PlayEffect();

 private:
  Engine::Ptr<Engine::SceneObject> _loopEffectObject;
  Engine::Ptr<Engine::Animator> _warpEffectObject;
};

class TP_WarpEnd : public TP_Warp {};
