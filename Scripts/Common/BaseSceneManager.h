// Base of the manager of a scene that is not made of screens: uncovers the picture and gets its own things
// ready.
#pragma once
#include "Engine/Engine.h"

class BaseSceneManager : public Engine::Component {
 public:
  HAS_FIELDS
  bool IsInited() const { return _isInited; }

 protected:
  virtual bool IsInitApp() const = 0;
  virtual Engine::Task<> Init() = 0;
  void OnStart() override;

 private:
  Engine::Task<> StartRoutine();
  Engine::Ptr<Engine::Canvas> _canvas;
  bool _isInited = false;
};
