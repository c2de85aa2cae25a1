// The look of an ice cannon.
#pragma once
#include "Screens/Dungeon/Gimmick/TP_Aimed.h"

class TP_IceCanon : public TP_Aimed {
 public:
  HAS_FIELDS
  Engine::Task<> PlayIceCanonAnimation();
  void StopIceCanonAnimation();  // the pose of one that has fired

 private:
  Engine::Ptr<Engine::SceneObject> _objEffectPlay, _objEffectStop;
};
