/*
 * Brings a bundle from its location to an open archive, out of a local file, the cache or a
 * download, and shares it among those who ask. Provide finds or makes the resource, and Drive
 * calls its Step frame by frame until it is done. Step is a state machine: Begin chooses the
 * source, and a download passes through the queue, a temporary file and a move before the archive
 * is opened. The sets and counters below are shared by the resources without a lock, so background
 * jobs must not touch them.
 */
#include "Libraries/Orrel/AssetCatalog/Scripts/EncryptedAssetBundleProvider.h"

#include <unistd.h>

#include <filesystem>
#include <set>

#include "Engine/Data/Percent.h"
#include "Engine/Device/Files.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"

using namespace Engine;

namespace {
// A path is in here, and counted in requests, while its resource has _queued set.
std::set<std::string> downloading;  // cache paths
int requests;                       // running or activated
// Archives whose resource is gone but which may still be read; a new resource of that bundle waits
// until they are closed.
std::map<std::string, std::weak_ptr<Archive>> unloadingBundles;
std::map<std::string, std::weak_ptr<EncryptedAssetBundleResource>> provided;
int loaded;

std::string NameOf(const std::filesystem::path& path) { return path.filename(); }
constexpr auto URL_SIGNS = "-_.~:/?#[]@!$&'()*+,;=%";
// A status such as 404 would most likely come back the same, so it is not tried again.
bool WorthRetrying(const WebCall& call) {
  return call.failed() || call.status() >= 500 || call.status() == 408 || call.status() == 429;
}

template <class F>
std::shared_ptr<BackgroundJob> Work(F work) {
  struct Job final : BackgroundJob {
    F f;
    explicit Job(F g) : f(std::move(g)) {}
    void Run() override { f(); }
  };
  auto job = std::make_shared<Job>(std::move(work));
  BackgroundJob::Start(job);
  return job;
}
}  // namespace

// ---------------------------------------------------------------- locations
bool AssetBundleLocation::IsRemote() const {
  return InternalId.starts_with("http://") || InternalId.starts_with("https://");
}
// Only the file name is exchanged, the folder stays. The name is made with the salt, so it must be
// worked out again when the salt changes.
std::string AssetBundleLocation::HashedId() const {
  std::string name = NameOf(InternalId);
  const std::string& salt = CachingBundle::Salt();
  return InternalId.substr(0, InternalId.size() - name.size()) +
         AssetBundleUtils::GetHashName(name, salt, Hash128::Parse(Data->Hash));
}
int64_t AssetBundleLocation::ComputeSize() const {
  if (!Data || !IsRemote()) return 0;
  if (Hash128::Parse(Data->Hash).isValid() &&
      CachingBundle::IsVersionCached(CachingBundle::CreateCacheKey(InternalId, Data->Hash), Data->Hash,
                                     CachingBundle::CreateBundlePath(NameOf(HashedId()), Data->Hash)))
    return 0;
  return Data->BundleSize;
}

// ---------------------------------------------------------------- one bundle
EncryptedAssetBundleResource::EncryptedAssetBundleResource(std::shared_ptr<AssetBundleLocation> location,
                                                           bool downloadOnly,
                                                           std::weak_ptr<Archive> unloading)
    : _location(std::move(location)), _downloadOnly(downloadOnly), _unloading(std::move(unloading)) {}
EncryptedAssetBundleResource::~EncryptedAssetBundleResource() {
  // A resource dropped in mid-download gives back its place and path here.
  LeaveQueue();
  if (!_ab) return;
  --loaded;
  unloadingBundles[_location->InternalId] = _ab;  // still open while somebody reads from it
}

bool EncryptedAssetBundleResource::Step(float unscaledDeltaTime) {
  // Goes on while the state changes, so one call can pass from BEGIN through QUEUED to
  // DOWNLOADING, and stops when a state has to wait.
  for (State before = State::DONE; _state != State::DONE && _state != before;) {
    before = _state;
    switch (_state) {
      case State::UNLOADING:
        if (_unloading.expired()) _state = State::BEGIN;
        break;
      case State::BEGIN:
        Begin();
        break;
      case State::OTHER_DOWNLOAD:
        if (!downloading.contains(_filePath)) _state = State::BEGIN;
        break;
      case State::QUEUED:
        if (requests < maxWebRequests) BeginRequest();
        break;
      case State::DOWNLOADING:
        // The time is handed over once, as DOWNLOADING can be reached twice in one call.
        Download(std::exchange(unscaledDeltaTime, 0.f));
        break;
      case State::MOVING:
        if (_job->done) Move();
        break;
      case State::LOADING:
        if (_job->done) Loaded();
        break;
      case State::DONE:
        break;
    }
  }
  return _state == State::DONE;
}
void EncryptedAssetBundleResource::WaitForCompletion() {
  while (!Step(0.001f)) usleep(1000);
}
void EncryptedAssetBundleResource::Complete(std::exception_ptr failure) {
  LeaveQueue();
  _failure = std::move(failure);
  _state = State::DONE;
}
// Does nothing unless this resource holds a place, so it may be called repeatedly and cannot free
// a path that another is downloading.
void EncryptedAssetBundleResource::LeaveQueue() {
  if (!std::exchange(_queued, false)) return;
  --requests;
  downloading.erase(_filePath);
}

// Entered again after a retry, a repair or another's download, so names and paths are worked out
// anew. LeaveQueue must come before that, while _filePath is still the one inserted.
void EncryptedAssetBundleResource::Begin() {
  _downloadedBytes = 0;
  _transformedInternalId = _location->InternalId;
  if (!_location->Data)
    return Complete(std::make_exception_ptr(RemoteProviderException(
        "Invalid path in EncryptedAssetBundleProvider: '" + _transformedInternalId + "'.")));
  const std::string& hash = _location->Data->Hash;
  _transformedInternalId = _location->HashedId();
  _bundleName = std::filesystem::path(_transformedInternalId).stem();
  if (!_location->IsRemote()) {
    _source = BundleSource::Local;
    return _downloadOnly ? Complete(nullptr) : LoadFromFile(_transformedInternalId, _bundleName);
  }
  _cacheKey = CachingBundle::CreateCacheKey(_location->InternalId, hash);
  _filePath = CachingBundle::CreateBundlePath(_bundleName, hash);
  if (CachingBundle::IsVersionCached(_cacheKey, hash, _filePath)) {
    _source = BundleSource::Cache;
    return _downloadOnly ? Complete(nullptr) : LoadFromFile(_filePath, _bundleName);
  }
  _source = BundleSource::Download;
  // Two downloads into one file would spoil it: the second uses the result of the first.
  _state = downloading.contains(_filePath) ? State::OTHER_DOWNLOAD : State::QUEUED;
}
void EncryptedAssetBundleResource::BeginRequest() {
  try {
    std::filesystem::create_directories(CachingBundle::SaveBundlePath());
  } catch (const std::exception& e) {
    return Complete(std::make_exception_ptr(RemoteProviderException(e.what(), e.what())));
  }
  // Another resource may have taken the path while this one stood in the queue.
  if (downloading.contains(_filePath)) {
    _state = State::OTHER_DOWNLOAD;
    return;
  }
  ++requests;
  downloading.insert(_filePath);
  _queued = true;
  _timedOut = false;
  _lastDownloadedByteCount = 0;
  _timeoutTimer = 0;
  _timeoutOverFrames = 0;
  // The temporary file keeps a partial download from passing for a cached bundle.
  _request = WebCall({.url = PercentEncoded(_transformedInternalId, URL_SIGNS),
                      .file = CachingBundle::CreateTemporaryFilePath(_filePath),
                      .redirects = _location->Data->RedirectLimit});
  _state = State::DOWNLOADING;
}

// A download may take as long as it likes, but not stand still.
void EncryptedAssetBundleResource::Download(float unscaledDeltaTime) {
  auto& options = *_location->Data;
  _downloadedBytes = _request.received();
  if (!_request.done()) {
    if (options.Timeout <= 0) return;
    if (_downloadedBytes != _lastDownloadedByteCount) {
      _lastDownloadedByteCount = _downloadedBytes;
      _timeoutTimer = 0;
      _timeoutOverFrames = 0;
      return;
    }
    _timeoutTimer += unscaledDeltaTime;
    // Time alone is not enough: with a Timeout of 10, a single frame of 30 seconds does not end
    // the download; that takes at least seven steps in a row without a new byte.
    if (_timeoutTimer >= float(options.Timeout) && _timeoutOverFrames > 5) {
      _timedOut = true;
      _request.Cancel();
    }
    ++_timeoutOverFrames;
    if (!_timedOut) return;
  }
  if (!_request.failed() && _request.status() < 400) {
    _request = {};
    // The job has copies of the paths and no pointer to this resource, which may be gone before it
    // ends.
    _job = Work(
        [from = CachingBundle::CreateTemporaryFilePath(_filePath), to = _filePath] { MoveFile(from, to); });
    _state = State::MOVING;
    return;
  }
  std::string error = _timedOut           ? "Request timeout"
                      : _request.failed() ? _request.error()
                                          : Format("HTTP status {0}", _request.status());
  // Read before the request is cleared. A bundle without a hash gets one retry even if RetryCount
  // is 0; a RetryCount of 2 allows three attempts.
  bool worthIt = WorthRetrying(_request), extra = options.Hash.empty() && _retries == 0;
  _request = {};
  if (worthIt && (extra || _retries < options.RetryCount)) {
    ++_retries;
    Log::Write(LogType::LOG,
               Format("Web request failed, retrying ({0}/{1})...\n{2}", _retries, options.RetryCount, error));
    // Without this, Begin would find the resource's own path among the downloads and wait for
    // itself.
    LeaveQueue();
    _state = State::BEGIN;
    return;
  }
  Complete(std::make_exception_ptr(
      RemoteProviderException("Unable to load asset bundle from : " + _transformedInternalId, error)));
}
void EncryptedAssetBundleResource::Move() {
  if (_job->error) {  // no room, or no right to write there
    std::string why;
    try {
      std::rethrow_exception(_job->error);
    } catch (const std::exception& e) {
      why = e.what();
    }
    return Complete(std::make_exception_ptr(
        RemoteProviderException("Unable to load asset bundle from : " + _transformedInternalId, why)));
  }
  // Recorded before the path is given up, so that a resource waiting for it can find the file in
  // the cache.
  if (CachingBundle::Ready())
    CachingBundle::CacheBundle(_cacheKey, _location->Data->Hash, true, NameOf(_location->InternalId));
  LeaveQueue();
  if (_downloadOnly) return Complete(nullptr);
  LoadFromFile(_filePath, _bundleName);
}

void EncryptedAssetBundleResource::LoadFromFile(const std::string& path, const std::string& name) {
  // The name must be the salted one from Begin, as the padding is computed from it and the hash.
  int offset = AssetBundleUtils::GetPaddingSize(name, Hash128::Parse(_location->Data->Hash));
  // The job writes here and not into the resource, which may be destroyed while the file is being
  // opened.
  auto opened = std::make_shared<std::shared_ptr<Archive>>();
  _opened = opened;
  _job = Work([opened, path, offset, crc = _location->Data->Crc] {
    *opened = std::make_shared<Archive>(path, offset, crc);
  });
  _state = State::LOADING;
}
void EncryptedAssetBundleResource::Loaded() {
  if (!_job->error) {
    _ab = std::move(*_opened);
    ++loaded;
    return Complete(nullptr);
  }
  // Nothing damaged is kept: a cached file is downloaded once more, a fresh one has had its chance.
  if (_source != BundleSource::Local) {
    // Asked before the removal, after which the file would be missing in either case.
    bool gone = !FileExists(_filePath);  // the cache was cleared meanwhile
    std::error_code ignored;
    std::filesystem::remove(_filePath, ignored);
    CachingBundle::Forget(_cacheKey);
    // A vanished file is fetched again up to nine times, a damaged cached one once; a damaged
    // download fails at once.
    if (gone ? ++_vanished < 10 : _source == BundleSource::Cache && !std::exchange(_repaired, true)) {
      _state = State::BEGIN;
      return;
    }
  }
  std::string why;
  try {
    std::rethrow_exception(_job->error);
  } catch (const std::exception& e) {
    why = e.what();
  }
  Log::Write(LogType::WARNING, why);
  Complete(std::make_exception_ptr(RemoteProviderException("Invalid path in EncryptedAssetBundleProvider: '" +
                                                           _transformedInternalId + "'.")));
}
DownloadStatus EncryptedAssetBundleResource::GetDownloadStatus() const {
  if (!_location->Data) return {};
  // Worked out once and kept: after the download, ComputeSize would give 0 for the cached file.
  if (_bytesToDownload < 0) _bytesToDownload = _location->ComputeSize();
  DownloadStatus status{_bytesToDownload, 0, _state == State::DONE && !_failure};
  // While the file is moved or opened the download counts as complete. Before that the received
  // bytes are capped, so 120 of 100 are reported as 100.
  status.DownloadedBytes = status.IsDone || _state == State::LOADING || _state == State::MOVING
                               ? status.TotalBytes
                               : std::min(_downloadedBytes, status.TotalBytes);
  return status;
}

// ---------------------------------------------------------------- the provider
static Task<> Drive(std::shared_ptr<EncryptedAssetBundleResource> bundle) {
  // The parameter keeps the resource alive until it is done, even if those who asked have gone.
  // The first step is taken without waiting for a frame.
  for (float dt = 0; !bundle->Step(dt); dt = World::current->unscaledDelta) co_await NextFrame();
  bundle->ended.Set();
}
Task<std::shared_ptr<EncryptedAssetBundleResource>> EncryptedAssetBundleProvider::Provide(
    std::shared_ptr<AssetBundleLocation> location, bool downloadOnly,
    std::shared_ptr<ContentEntry> onBehalf) {
  // A download-only resource opens no archive, so it cannot stand in for a loaded one.
  std::string id = location->InternalId + (downloadOnly ? " (download)" : "");
  auto bundle = provided[id].lock();
  // After a failure a new resource is made, so asking again tries again.
  if (!bundle || bundle->Failure()) {
    bundle = std::make_shared<EncryptedAssetBundleResource>(location, downloadOnly,
                                                            unloadingBundles[location->InternalId]);
    provided[id] = bundle;
    // Fixes the size before the first step can change what is cached.
    bundle->GetDownloadStatus();
    Drive(bundle).Forget();
  }
  // Added before the wait, so that the entry can report progress.
  if (onBehalf) onBehalf->bundles.push_back(bundle);
  onBehalf = nullptr;
  if (!bundle->ended.done()) co_await bundle->ended;
  if (bundle->Failure()) std::rethrow_exception(bundle->Failure());
  co_return bundle;
}
// A missing file is no error. The record goes too, so that the cache does not go on listing the
// version.
void EncryptedAssetBundleProvider::DeleteCached(const AssetBundleLocation& location) {
  if (!location.Data || !location.IsRemote()) return;
  const std::string& hash = location.Data->Hash;
  std::error_code ignored;
  std::filesystem::remove(CachingBundle::CreateBundlePath(NameOf(location.HashedId()), hash), ignored);
  CachingBundle::Forget(CachingBundle::CreateCacheKey(location.InternalId, hash));
}
bool EncryptedAssetBundleProvider::IsDownloading(const std::string& file) {
  return std::ranges::any_of(downloading,
                             [&](auto& p) { return CachingBundle::CreateTemporaryFilePath(p) == file; });
}
int EncryptedAssetBundleProvider::UnloadingAssetBundleCount() {
  std::erase_if(unloadingBundles, [](auto& b) { return b.second.expired(); });
  return int(unloadingBundles.size());
}
int EncryptedAssetBundleProvider::AssetBundleCount() { return loaded; }
void EncryptedAssetBundleProvider::Init() {
  // Resources still alive give back their places and their share in loaded themselves, so those
  // counters are left alone.
  unloadingBundles.clear();
  provided.clear();
}
