// Small components that show, hide and destroy objects by themselves.
#pragma once
#include "Engine/Core/Scene.h"

class SyncActivateSceneObject : public Engine::Component {  // others are shown and hidden with this one
 public:
  HAS_FIELDS
 protected:
  void OnEnable() override { Show(true); }
  void OnDisable() override { Show(false); }

 private:
  void Show(bool on);
  std::vector<Engine::Ptr<Engine::SceneObject>> _targetList;
};

class AutoDeactivateController : public Engine::Component {  // hidden after a time; never with a negative one
 public:
  HAS_FIELDS
 protected:
  void OnEnable() override;
  void OnUpdate() override;

 private:
  float _startTimeLeft = 1, _timeLeft = 0;
};

class DestroyBehaviour : public Engine::Component {  // destroys the target, or its own object
 public:
  HAS_FIELDS
 protected:
  void OnStart() override;

 private:
  Engine::Ptr<Engine::SceneObject> _target;
  float _delay = 0;
};

class InactiveBehaviour : public Engine::Component {  // its object is there only in the scene of that name
 public:
  HAS_FIELDS
 protected:
  void OnCreate() override;

 private:
  std::string _currentSceneName;
};
