// The component at the root of every screen.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"

class ScreenChanger;
class ScreenInstance;

// A component of a screen that wants to know its screen and what that was told.
class IConstructibleFromScene {
 public:
  virtual void Construct(Engine::Ptr<ScreenInstance> hostScene, SceneParametersPtr parameters) = 0;

 protected:
  ~IConstructibleFromScene() = default;
};

class ScreenInstance : public Engine::Component {
 public:
  HAS_FIELDS
  SceneParametersPtr Parameters;
  Engine::Ptr<ScreenChanger> SceneChanger;
  Engine::Event<> OnDisposed;  // where a screen frees what it holds

  const std::vector<Engine::Ptr<ScreenInstance>>& AdditiveScreens() const { return _additiveScenes; }
  const std::vector<Engine::Ptr<ScreenInstance>>& AdditiveSceneInstances() const {
    return _additiveSceneInstances;
  }
  void Construct(Engine::Ptr<ScreenChanger> sceneChanger, SceneParametersPtr parameters);
  void RegisterAdditiveSceneInstance(Engine::Ptr<ScreenInstance> additiveInstance);
  void Dispose();         // tells its additive instances, then its own listeners, once; destroys nothing
  void DestroyObjects();  // its own and those of its additive instances

 private:
  std::vector<Engine::Ptr<ScreenInstance>> _additiveScenes;  // templates that open together with this one
  std::vector<Engine::Ptr<ScreenInstance>> _additiveSceneInstances;
};
