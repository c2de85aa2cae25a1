// The handle of a scene that was loaded from the catalog.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/ILoadAssetOperation.h"

struct SceneInstance {  // empty until it is loaded
  std::string name;
  explicit operator bool() const { return !name.empty(); }
  bool operator==(const SceneInstance&) const = default;
};

class LoadSceneOperation : public ILoadAssetOperation {
 public:
  LoadSceneOperation() = default;
  LoadSceneOperation(std::string key, Engine::SceneMode mode, std::function<void(SceneInstance)> onCompleted,
                     std::function<void(std::exception_ptr)> onError);
  SceneInstance GetAsset() const;
  Engine::Task<SceneInstance> AsTask(Engine::Token token = {}) const;
  Engine::Task<bool> Unload(Engine::Token token = {}) const;  // true when it is closed
};
