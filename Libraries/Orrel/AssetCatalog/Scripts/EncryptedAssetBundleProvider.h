// Provides bundles: from the program's own files, from the cache, or by downloading them.
#pragma once
#include "Engine/Device/Archive.h"
#include "Engine/Device/Background.h"
#include "Engine/Device/Web.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/ContentRequest.h"

struct RemoteProviderException : OrrelException {
  RemoteProviderException(const std::string& message, std::string webError = {})
      : OrrelException(message), WebError(std::move(webError)) {}
  std::string WebError;  // of the request behind it; empty when there was none
};

struct EncryptedAssetBundleRequestOptions {
  std::string Hash;
  uint32_t Crc = 0;  // of the bundle's data; 0 = not checked
  int Timeout = 20, RedirectLimit = 8, RetryCount = 3;
  int64_t BundleSize = 0;
};
struct AssetBundleLocation {
  std::string InternalId;  // its web address, or a path on this device
  std::optional<EncryptedAssetBundleRequestOptions> Data;
  int64_t ComputeSize() const;  // bytes that providing it would download
  bool IsRemote() const;
  std::string HashedId() const;  // with the file's name as it is on the server
};

// One bundle on its way. `Step` moves it on, every frame or, when somebody cannot wait, without a pause.
class EncryptedAssetBundleResource {
 public:
  enum class BundleSource { None = 0, Local = 1, Cache = 2, Download = 4 };

  EncryptedAssetBundleResource(std::shared_ptr<AssetBundleLocation> location, bool downloadOnly,
                               std::weak_ptr<Engine::Archive> unloading);
  ~EncryptedAssetBundleResource();
  bool Step(float unscaledDeltaTime);  // true when it has ended
  void WaitForCompletion();            // blocks
  std::exception_ptr Failure() const { return _failure; }
  const std::shared_ptr<Engine::Archive>& GetAssetBundle() const { return _ab; }
  DownloadStatus GetDownloadStatus() const;
  BundleSource Source() const { return _source; }
  Engine::Completion<> ended{nullptr};

  static inline int maxWebRequests = 6;

 private:
  enum class State { UNLOADING, BEGIN, OTHER_DOWNLOAD, QUEUED, DOWNLOADING, MOVING, LOADING, DONE };
  void Begin();
  void BeginRequest();
  void Download(float unscaledDeltaTime);
  void Move();
  void LoadFromFile(const std::string& path, const std::string& name);
  void Loaded();
  void Complete(std::exception_ptr failure);
  void LeaveQueue();

  std::shared_ptr<AssetBundleLocation> _location;
  bool _downloadOnly;
  std::weak_ptr<Engine::Archive> _unloading;  // of the same bundle, from before
  State _state = State::UNLOADING;
  BundleSource _source = BundleSource::None;
  std::shared_ptr<Engine::Archive> _ab;
  std::shared_ptr<std::shared_ptr<Engine::Archive>> _opened;  // filled by the job
  std::shared_ptr<Engine::BackgroundJob> _job;
  Engine::WebCall _request;
  std::exception_ptr _failure;
  std::string _transformedInternalId, _bundleName, _cacheKey, _filePath;
  mutable int64_t _bytesToDownload = -1;
  int64_t _downloadedBytes = 0, _lastDownloadedByteCount = 0;
  int _retries = 0, _vanished = 0, _timeoutOverFrames = 0;
  float _timeoutTimer = 0;
  bool _queued = false, _repaired = false, _timedOut = false;
};

class EncryptedAssetBundleProvider {
 public:
  // The bundle of a location, shared by all that use it. It is unloaded with the last of them.
  static Engine::Task<std::shared_ptr<EncryptedAssetBundleResource>> Provide(
      std::shared_ptr<AssetBundleLocation> location, bool downloadOnly = false,
      std::shared_ptr<ContentEntry> onBehalf = nullptr);
  static void DeleteCached(const AssetBundleLocation& location);
  static bool IsDownloading(const std::string& temporaryFile);
  static int UnloadingAssetBundleCount();
  static int AssetBundleCount();
  static bool IsUnloadingBundles() { return UnloadingAssetBundleCount() > 0; }
  static void Init();
};
