// The screens that are open, and the stack of groups to come back to.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/LoadScreenOperation.h"

struct SceneInstanceInfo {  // an open screen
  int SceneID = 0;
  Engine::Ptr<ScreenInstance> Scene;
  SceneParametersPtr Parameters;
  int ShiftOrderInLayer = 0;  // what its canvases were lifted by
  bool IsStackTarget = true;  // whether it is kept when the open screens are stacked
};
struct SceneBlueprint {  // a screen to build again
  int SceneID = 0;
  SceneParametersPtr Parameters;
};
struct SceneInstanceToStackConvertProcess {
  static SceneBlueprint ToRestoreableSceneInfo(const SceneInstanceInfo& info) {
    return {info.SceneID, info.Parameters};
  }
};
using SceneBlueprintGroup = std::vector<SceneBlueprint>;

class IReadOnlySceneInstanceContainer {
 public:
  virtual const std::vector<SceneInstanceInfo>& AliveInstanceInfos() const = 0;

 protected:
  ~IReadOnlySceneInstanceContainer() = default;
};

class SceneInstanceContainer : public IReadOnlySceneInstanceContainer {
 public:
  SceneInstanceContainer(IScreenLoader& screenLoader, std::function<void(int)> onSceneDisposed)
      : _screenLoader(screenLoader), _onSceneDisposed(std::move(onSceneDisposed)) {}
  const std::vector<SceneInstanceInfo>& AliveInstanceInfos() const override { return _aliveInstanceInfos; }

  void RegisterScene(int sceneID, Engine::Ptr<ScreenInstance> scene, SceneParametersPtr parameters,
                     bool isStackTarget);
  void DisposeAllInstances(bool isStackNowScene);
  void StackNowScene();
  std::optional<SceneBlueprintGroup> PopStackedSceneInfos();
  const SceneBlueprintGroup* PeekStackedSceneInfos() const;  // none when the stack is empty
  bool RemoveAliveScene(int sceneID, bool isLast);           // never the only one
  void TakeLiftBack(Engine::Ptr<ScreenInstance> scene);
  void EraseSceneStack() { _stackedSceneInfos.clear(); }
  void Dispose();

 private:
  void RemoveInstance(const SceneInstanceInfo& info);
  std::vector<SceneInstanceInfo> _aliveInstanceInfos;  // the first is the base screen
  std::vector<SceneBlueprintGroup> _stackedSceneInfos;
  IScreenLoader& _screenLoader;
  std::function<void(int)> _onSceneDisposed;
};
