// The handle of a tracked load. Copies stand for the same load; cache level and listeners belong to each
// copy.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/ContentCatalog.h"

// A sprite's own name, or its file's without the ending; the name of an object.
std::string AssetName(const Engine::Picture& picture);
std::string AssetName(const Engine::Ptr<Engine::SceneObject>& object);

class ILoadAssetOperation {
 public:
  using DisposeEvent = std::function<void(const ILoadAssetOperation&)>;
  ILoadAssetOperation() = default;
  ILoadAssetOperation(ContentRequest handle, int cacheLevel)
      : CacheLevel(cacheLevel), _handle(std::move(handle)) {}

  const ContentRequest& Handle() const { return _handle; }
  bool IsValid() const { return _handle.IsValid(); }
  bool IsDone() const { return _handle.IsDone(); }
  int CacheLevel = 0;
  std::vector<DisposeEvent> OnDisposeEvent;
  // Releases the load once, whichever copy does it.
  void Dispose() {
    auto listeners = std::exchange(OnDisposeEvent, {});
    if (!IsValid()) return;
    std::exchange(_handle, {}).Release();
    for (auto& l : listeners) l(*this);
  }
  bool Equals(const ILoadAssetOperation& other) const { return _handle == other._handle; }

 protected:
  ContentRequest _handle;
};

// One asset of type T.
template <class T>
class LoadAssetOperation : public ILoadAssetOperation {
 public:
  using ILoadAssetOperation::ILoadAssetOperation;
  T GetAsset() const {  // none before it is done, and after a failure
    auto* all = _handle.Assets<T>();
    return all && !all->empty() ? all->front() : T();
  }
  // A token that fires after the asset has arrived releases it, so an asset lives as long as who asked for
  // it.
  Engine::Task<T> AsTask(Engine::Token token = {}, bool readyAutoReleaseWhenCanceled = true) const {
    return Wait(*this, std::move(token), readyAutoReleaseWhenCanceled);
  }

 private:
  static Engine::Task<T> Wait(LoadAssetOperation op, Engine::Token token, bool release) {
    co_await op._handle.Wait(token);
    if (release) op._handle.ReleaseWith(token);
    co_return op.GetAsset();
  }
};

// A list of assets of type T.
template <class T>
class LoadAssetsOperation : public ILoadAssetOperation {
 public:
  using ILoadAssetOperation::ILoadAssetOperation;
  std::vector<T> GetAssets() const {
    auto* all = _handle.Assets<T>();
    return all ? *all : std::vector<T>();
  }
  T GetAsset(std::string_view name) const {  // the first of that name
    if (auto* all = _handle.Assets<T>())
      for (auto& a : *all)
        if (AssetName(a) == name) return a;
    return T();
  }
  Engine::Task<std::vector<T>> AsTask(Engine::Token token = {}) const {
    return Wait(*this, std::move(token));
  }

 private:
  static Engine::Task<std::vector<T>> Wait(LoadAssetsOperation op, Engine::Token token) {
    co_await op._handle.Wait(std::move(token));
    co_return op.GetAssets();
  }
};
