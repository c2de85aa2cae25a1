// The one way to the game's downloadable content: starts the catalog, loads assets by address, and frees them
// in groups.
#pragma once
#include <set>

#include "Libraries/Orrel/AssetCatalog/Scripts/LoadSceneOperation.h"
#include "Libraries/Orrel/Utils/SceneSingleton.h"

// Types of assets: Picture (sprites), ClipRef (sounds), Ptr<SceneObject> (templates), TextAsset, and
// std::shared_ptr<RECORD> for data assets. A component passes its own token(): the asset then lives as long
// as it does.
//
//   Picture icon = co_await catalog->LoadAssetAsync<Picture>("Icon/item/item_0000001.png", token());
class AssetCatalogManager : public SceneSingleton<AssetCatalogManager> {
 public:
  static constexpr int CACHE_LEVEL_DONT_UNLOAD = -1;  // freed only by a forced unload of everything
  static constexpr int CACHE_LEVEL_USE_DEFAULT = 0;

  // Counts what is being loaded.
  class LoadedTask {
   public:
    enum : uint32_t { NONE = 0, PRELOAD = 1, LOAD = 2 };
    std::function<void(bool)> OnLoaded;
    void SetLoaded(uint32_t loadType, bool isLoad);

   private:
    bool _isLoaded = false;
    std::map<uint32_t, int> _onLoadedDict{{NONE, 0}, {PRELOAD, 0}, {LOAD, 0}};
  };

  // ---- start
  Engine::Task<> Initialize(std::string remoteCatalogURL = {});
  bool IsInitialized() const { return _isInitialized; }
  static void SetRemoteAssetRootURL(std::string remoteAssetRootURL) { _root = std::move(remoteAssetRootURL); }
  static const std::string& RemoteAssetRootURL() { return _root; }
  Engine::Task<> LoadRemoteCatalog(std::string remoteCatalogURL, bool clearResourceLocators = true);
  Engine::Task<> UpdateCatalog();
  LoadedTask LoadTask;

  // Who hears of failed loads.
  using ErrorHandler = Engine::EventBase::Id;
  template <class O, class F>
  ErrorHandler AddErrorHandler(O owner, F onError) {
    return _errorHandler.Add(owner, std::move(onError));
  }
  void RemoveErrorHandler(const ErrorHandler& id) { _errorHandler.Remove(id); }
  void RemoveAllErrorHandler() { _errorHandler.Clear(); }
  void OnErrorHandler(std::exception_ptr e);

  // ---- loading
  int GetDefaultCacheLevel() const { return _defaultCacheLevel; }
  void SetDefaultCacheLevel(int cacheLevel) { _defaultCacheLevel = cacheLevel; }
  template <class T>
  LoadAssetOperation<T> LoadAsset(const std::string& key, int cacheLevel = CACHE_LEVEL_USE_DEFAULT,
                                  std::function<void(T)> onCompleted = {}) {
    CheckInitialized();
    LoadAssetOperation<T> op(ContentCatalog::Load<T>(key), GetCacheLevel(cacheLevel));
    Track(op, [op, onCompleted = std::move(onCompleted)] {
      if (onCompleted) onCompleted(op.GetAsset());
    });
    return op;
  }
  // Fails with the load's failure. Nothing stays loaded when the token fires, whether before the asset
  // arrives or after.
  template <class T>
  Engine::Task<T> LoadAssetAsync(std::string key, Engine::Token token = {},
                                 int cacheLevel = CACHE_LEVEL_USE_DEFAULT) {
    return Wait(LoadAsset<T>(key, cacheLevel), std::move(token));
  }
  template <class T>
  LoadAssetsOperation<T> LoadAssets(std::vector<std::string> keys, int cacheLevel = CACHE_LEVEL_USE_DEFAULT,
                                    MergeMode mergeMode = MergeMode::Union,
                                    std::function<void(std::vector<T>)> onCompleted = {}) {
    CheckInitialized();
    LoadAssetsOperation<T> op(ContentCatalog::LoadAll<T>(std::move(keys), mergeMode),
                              GetCacheLevel(cacheLevel));
    Track(op, [op, onCompleted = std::move(onCompleted)] {
      if (onCompleted) onCompleted(op.GetAssets());
    });
    return op;
  }
  // A copy of a template. It is released with its object.
  Engine::Task<Engine::Ptr<Engine::SceneObject>> InstantiateAsync(
      std::string key, Engine::Ptr<Engine::SceneObject> parent = {}, bool instantiateInWorldSpace = false,
      Engine::Token token = {});
  LoadSceneOperation LoadScene(std::string key, Engine::SceneMode loadSceneMode = Engine::SceneMode::SINGLE,
                               std::function<void(SceneInstance)> onCompleted = {});

  void UnloadAllAssets(bool forceUnloadAllAssets = false);
  void UnloadAssetsByCacheLevel(int unloadCacheLevel);  // exactly this level
  void DestroyAllInstantiateObject();
  void UnloadAllScenes(bool notUnloadActiveScene = true);

  // ---- asking and downloading
  // Whether a catalog has the key. What only a stand-in answers can be loaded, but does not exist.
  bool IsExists(const std::string& key);
  Engine::Task<bool> ExistsAsset(std::string key);
  Engine::Task<int64_t> GetDownloadSize(std::string key, Engine::Token token = {});
  Engine::Task<int64_t> GetDownloadSize(std::vector<std::string> keys, Engine::Token token = {});
  Engine::Task<int64_t> GetRemoteDownloadSize(Engine::Token token = {},
                                              std::function<void(float)> progressAction = {});
  Engine::Task<bool> Preload(std::string key, Engine::Token token = {},
                             std::function<void(float)> onProgress = {});
  Engine::Task<bool> Preload(std::vector<std::string> keys, Engine::Token token = {},
                             std::function<void(float)> onProgress = {});
  Engine::Task<> PreloadRemoteAll(Engine::Token token = {}, std::function<void(float)> onProgress = {});
  Engine::Task<> PreloadUpdateCatalogs(Engine::Token token = {},
                                       std::function<void(float, int)> onProgress = {});
  float GetTotalProgress(int cacheLevel = -1) const;
  Engine::Task<> ClearCache(std::vector<std::string> keys);
  Engine::Task<> ClearAllCaches();

 protected:
  void OnCreate() override;

 private:
  void CheckInitialized() const;
  int GetCacheLevel(int cacheLevel) const {
    return cacheLevel == CACHE_LEVEL_USE_DEFAULT ? _defaultCacheLevel : cacheLevel;
  }
  void Track(const ILoadAssetOperation& op, std::function<void()> onCompleted);
  void AddAssetOperationList(ILoadAssetOperation op);
  void AddSceneOperationList(LoadSceneOperation op);
  template <class T>
  static Engine::Task<T> Wait(LoadAssetOperation<T> op, Engine::Token token) {
    try {
      co_return co_await op.AsTask(token, true);
    } catch (const Engine::Cancelled&) {
      if (op.IsDone())
        op.Dispose();
      else
        op.Handle().OnCompleted([op](std::exception_ptr) mutable { op.Dispose(); });
      throw;
    }
  }
  const std::set<std::string>& AllRemoteKeys();
  static bool KeyFilter(const std::string& key);

  std::vector<ILoadAssetOperation> _loadAssetOperationList;
  std::vector<LoadSceneOperation> _loadSceneOperationList;
  Engine::PtrList<Engine::SceneObject> _instantiateObjectList;
  Engine::Event<std::exception_ptr> _errorHandler;
  int _defaultCacheLevel = 1;
  bool _isInitialized = false;
  std::shared_ptr<ContentLocator> _remoteLocator;
  std::set<std::string> m_allRemKeys, _keys;
  static inline std::string _root;
};
