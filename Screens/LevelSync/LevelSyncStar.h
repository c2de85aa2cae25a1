// One of the ten stars between two common levels.
#pragma once
#include "Engine/Engine.h"

class UIParticle;

class LevelSyncStar : public Engine::Component {
 public:
  HAS_FIELDS
  void SetStar() { _objStar->SetActive(true); }
  void SetGray();
  Engine::Task<> SetStarWithEffect(Engine::Token cancel);

 private:
  Engine::Ptr<Engine::SceneObject> _objStar;
  Engine::Ptr<UIParticle> _animeStar;
  float _animeDuration = 0;
};
