// Changes the scenes of the engine behind a fade: launch, title, main scene and the few modes with a scene of
// their own. It carries typed parameters from one scene to the next and knows the way back.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/LoadSceneOperation.h"

class SceneChanger : public Engine::Component {
 public:
  using Params = Engine::Map<std::string, Engine::Value>;
  struct SceneObject {  // a scene with what it was entered with
    std::string SceneName;
    Params Parameters;
    template <class T>
    T GetParam(std::string_view key, T defaultValue = {}) const {  // a value of another type is an error
      auto* value = Parameters.Find(key);
      return value ? value->As<T>() : defaultValue;
    }
    template <class T>
    void SetParam(std::string key, T param) {
      Parameters.Set(std::move(key), Engine::Value::Of(std::move(param)));
    }
  };

  // They return at once. A change that still runs is given up for the new one.
  void ChangeSceneFromLocal(std::string nextSceneName, float fadeTime = 0.1f, bool showNowLoading = true,
                            bool isUnloadAssets = true);
  void ReturnPrevScene(std::string defaultSceneName, bool isFade = true);

  // ---- what one scene tells the next
  template <class T>
  void SetParam(std::string key, T param) {
    _sceneParams.Set(std::move(key), Engine::Value::Of(std::move(param)));
  }
  // The default for a missing key and for a value of another type; an enumeration and its number read as each
  // other.
  template <class T>
  T GetParam(std::string_view key, T defaultValue = {}) const {
    auto* value = _sceneParams.Find(key);
    if (!value) return defaultValue;
    if (value->Is<T>()) return value->As<T>();
    bool number = std::is_enum_v<T> ? value->kind() == Engine::Value::INT
                                    : std::is_same_v<T, int> && value->kind() == Engine::Value::ENUM;
    if constexpr (std::is_enum_v<T> || std::is_same_v<T, int>)
      if (number) return T(value->To<int>());
    return defaultValue;
  }
  template <class T>
  T GetParamWithTypeCasting(std::string_view key, T defaultValue = {}) const try {
    auto* value = _sceneParams.Find(key);
    return value ? value->To<T>() : defaultValue;
  } catch (const Engine::CastError&) {
    return defaultValue;
  }
  // With `absoluteDelete` a return does not bring it back either.
  void RemoveParamIfNeeded(std::string_view key, bool absoluteDelete = false);
  template <class T>
  void SetCurrentSceneParam(std::string key, T param) {
    _currentSceneObj->SetParam(std::move(key), std::move(param));
  }
  void Clean();

  bool Processing() const { return _processing; }
  const std::string& GetPrevScene() const { return _prevSceneName; }
  int GetStackCount() const { return int(_sceneStack.size()); }
  bool CheckCurrentScene(std::string_view sceneName) const {
    return _currentSceneObj->SceneName == sceneName;
  }
  // The scene that is being loaded, else the current one.
  const std::string& GetHighPrioritySceneName() const { return _nextSceneName; }
  static std::string ConvertSceneAssetName(std::string_view srcSceneName);

 private:
  using Record = std::shared_ptr<SceneObject>;
  Engine::Task<> Change(std::string next, float fadeTime, bool showNowLoading, bool isUnloadAssets,
                        Engine::Token token);
  Engine::Task<> Return(std::string scene, bool isShot, bool isFade, Engine::Token token);
  Engine::Task<> Load(std::string next, float fadeTime, bool showNowLoading, bool isUnloadAssets,
                      Engine::Token token);
  Engine::Task<> LoadSceneAsync(std::string sceneName, bool isUnloadAssets, Engine::Token token);
  static std::string GetSceneAddress(const std::string& sceneName);

  Params _sceneParams;  // live: they outlast scene changes until somebody takes them out
  std::string _nextSceneName = "Title", _prevSceneName = "Title", _currentSceneName = "Title";
  bool _processing = false;
  LoadSceneOperation _loadSceneOperation;
  Record _currentSceneObj = std::make_shared<SceneObject>("Title");
  std::vector<Record> _sceneStack;  // the last is the current one, once a change was made
  Engine::CancelSource _change;
};
