// Requests to the content catalog. Requests for the same thing share it; each holds one reference.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"

class EncryptedAssetBundleResource;

struct DownloadStatus {
  int64_t TotalBytes = 0, DownloadedBytes = 0;
  bool IsDone = false;
  float Percent() const {
    return TotalBytes > 0 ? float(double(DownloadedBytes) / double(TotalBytes)) : IsDone ? 1.f : 0.f;
  }
};

// What is being loaded, or was. It lives as long as a request holds it, or its load runs.
struct ContentEntry {
  bool done = false;
  std::exception_ptr failure;
  std::vector<std::shared_ptr<EncryptedAssetBundleResource>> bundles;
  // Listeners hear of the end before whoever awaits it goes on. They wait, instead of being kept here,
  // because they hold requests: an entry that held them would keep itself alive if its load never ended.
  Engine::Completion<> announced{nullptr}, ended{nullptr};
  virtual ~ContentEntry() = default;
  void End(std::exception_ptr error);
  DownloadStatus Status() const;
};
template <class T>
struct ContentAssets final : ContentEntry {
  std::vector<T> assets;
  ~ContentAssets() override {
    if constexpr (requires(T& t) { AssetType<T>::Release(t); })
      for (auto& a : assets) AssetType<T>::Release(a);
  }
};

// The handle of one request; copies are the same request.
class ContentRequest {
 public:
  ContentRequest() = default;
  explicit ContentRequest(std::shared_ptr<ContentEntry> entry);
  bool IsValid() const { return _s && _s->entry; }  // until one of the copies releases it
  bool IsDone() const { return IsValid() && _s->entry->done; }
  bool IsSucceeded() const { return IsDone() && !_s->entry->failure; }
  std::exception_ptr Failure() const { return IsDone() ? _s->entry->failure : nullptr; }
  float PercentComplete() const;
  DownloadStatus GetDownloadStatus() const { return IsValid() ? _s->entry->Status() : DownloadStatus{}; }
  void Release() const;
  // Called once when the load ends, or in the next frame when it has, also when this request was released
  // meanwhile. Takes its failure, if it has one.
  void OnCompleted(std::function<void(std::exception_ptr)> f) const;
  // Releases it when the token fires. Nothing happens once it has been released otherwise.
  void ReleaseWith(const Engine::Token& token) const;
  // Ends when the request does; its failure is raised. A fired token ends only the wait.
  Engine::Task<> Wait(Engine::Token token = {}) const;
  template <class T>
  const std::vector<T>* Assets() const {
    return IsSucceeded() ? &static_cast<const ContentAssets<T>&>(*_s->entry).assets : nullptr;
  }
  bool operator==(const ContentRequest& other) const {  // released ones are all the same
    return IsValid() ? _s == other._s : !other.IsValid();
  }

 private:
  struct OnFire;
  struct State {
    std::shared_ptr<ContentEntry> entry;
    std::vector<std::shared_ptr<OnFire>> watching;
    void Release();
  };
  static Engine::Task<> WaitFor(std::shared_ptr<ContentEntry> entry, Engine::Token token);
  std::shared_ptr<State> _s;
};
