// Shows and hides other objects together with its own.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Scene.h"

class SyncActivateSceneObject : public Engine::Component {
 public:
  HAS_FIELDS
 protected:
  void OnEnable() override { Show(true); }
  void OnDisable() override { Show(false); }

 private:
  void Show(bool on);
  std::vector<Engine::Ptr<Engine::SceneObject>> _targetList;
};
