/*
 * Starts the content catalog, hands out loads, copies of templates and scenes, and remembers them
 * so that they can be freed in groups. Loads of assets pass through Track, which counts them in
 * LoadTask and lists them; scenes and copies have lists of their own. The unloading methods walk
 * over a copy of a list, dispose what fits and then drop the entries that are no longer valid.
 * LoadAsset, LoadAssets and LoadScene throw until Initialize has come to its end. The sets of keys
 * are filled at the first question and emptied when a remote catalog is loaded or all caches are
 * cleared.
 */
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AutoReleaseAssetCatalogAsset.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"

using namespace Engine;

COMPONENT(AssetCatalogManager)

std::string AssetName(const Picture& picture) {
  // "ui/set.png[sword]" and "ui/sword.png" both give "sword". Without a slash rfind gives npos,
  // and adding 1 makes that 0, the start of the text.
  const std::string& address = picture.address();
  auto bracket = address.find('[');
  if (bracket != address.npos) return address.substr(bracket + 1, address.size() - bracket - 2);
  auto from = address.rfind('/') + 1;
  return address.substr(from, address.rfind('.') - from);
}
std::string AssetName(const Ptr<SceneObject>& object) { return object ? object->name : ""; }

// ---------------------------------------------------------------- counters and errors
void AssetCatalogManager::LoadedTask::SetLoaded(uint32_t loadType, bool isLoad) {
  // OnLoaded hears true after each change that leaves a counter above zero, and false when all are
  // back at zero. Two loads that overlap give true, true, true, false. A type that is not in the
  // map throws.
  _onLoadedDict.at(loadType) += isLoad ? 1 : -1;
  bool some = std::ranges::any_of(_onLoadedDict, [](auto& c) { return c.second > 0; });
  bool none = std::ranges::all_of(_onLoadedDict, [](auto& c) { return c.second == 0; });
  if (!some && !none) return;
  _isLoaded = some;
  if (OnLoaded) OnLoaded(some);
}
void AssetCatalogManager::OnErrorHandler(std::exception_ptr e) {
  // The handlers run before the count goes down, so a load they begin keeps the counter above
  // zero. As this takes one load off, it may be called only for a load that was counted.
  _errorHandler(e);
  LoadTask.SetLoaded(LoadedTask::LOAD, false);
}
void AssetCatalogManager::CheckInitialized() const {
  if (!_isInitialized) throw OrrelException("Not initialized AssetCatalogManager");
}
void AssetCatalogManager::OnCreate() {
  SceneSingleton::OnCreate();
  World::current->paused.Add(this, [](bool pauseStatus) {
    // A mobile system may end a paused app without further notice, so this can be the last chance
    // to save.
    if (pauseStatus) CachingBundle::Save();
  });
}

// ---------------------------------------------------------------- start
Task<> AssetCatalogManager::Initialize(std::string remoteCatalogURL) {
  // Temporary files are cleared before the catalog is loaded. The flag comes last: when the
  // catalog fails, the exception leaves the manager uninitialized. Without an address no catalog
  // is loaded, and that is no error.
  co_await CachingBundle::InitializeAsync({}, true);
  CachingBundle::ClearTemporaryFiles();
  if (!remoteCatalogURL.empty()) co_await LoadRemoteCatalog(std::move(remoteCatalogURL), true);
  _isInitialized = true;
}
// The text of the web request behind a failure; empty when no download was to blame.
static std::string GetDownloadErrorMessage(std::exception_ptr e) {
  // Walks down the chain of causes: each OrrelException leads to its Inner, until a
  // RemoteProviderException gives its text. A null Inner or an exception of another kind ends the
  // search.
  while (e) try {
      std::rethrow_exception(e);
    } catch (const RemoteProviderException& remote) {
      return remote.WebError;
    } catch (const OrrelException& other) {
      e = other.Inner;
    } catch (...) {
      break;
    }
  return {};
}
Task<> AssetCatalogManager::LoadRemoteCatalog(std::string remoteCatalogURL, bool clearResourceLocators) {
  if (clearResourceLocators) ContentCatalog::ClearLocators();
  std::shared_ptr<ContentLocator> locator;
  try {
    locator = co_await ContentCatalog::LoadCatalog(std::move(remoteCatalogURL));
  } catch (const std::exception&) {
    std::string error = GetDownloadErrorMessage(std::current_exception());
    // Failures that did not come from the web pass unchanged. The others are logged and wrapped,
    // with the first exception kept as the inner one.
    if (error.empty()) throw;
    Log::Write(LogType::ERROR, "[Orrel]AssetCatalogManager.LoadRemoteCatalog failed. " + error);
    throw OrrelException(error, std::current_exception());
  }
  _remoteLocator = std::move(locator);
  // Both sets were made from the catalogs before; they are filled again at the next question.
  m_allRemKeys.clear();
  _keys.clear();
}
Task<> AssetCatalogManager::UpdateCatalog() {
  try {
    auto changed = co_await ContentCatalog::CheckForUpdates();
    if (changed.empty()) co_return;
    // No change at all is a success, but a change that yields no catalog is an error.
    if ((co_await ContentCatalog::Update(std::move(changed))).empty())
      throw OrrelException("[Orrel]AssetCatalogManager.UpdateCatalog result is empty.");
  } catch (const std::exception& e) {
    Log::Write(LogType::ERROR, e.what());
    throw;
  }
}

// ---------------------------------------------------------------- tracking
void AssetCatalogManager::Track(const ILoadAssetOperation& op, std::function<void()> onCompleted) {
  // Counted before the callback is registered, so the count cannot go down before it went up.
  LoadTask.SetLoaded(LoadedTask::LOAD, true);
  op.Handle().OnCompleted([self = Ptr<AssetCatalogManager>(this), op,
                           onCompleted = std::move(onCompleted)](std::exception_ptr failure) {
    // Each way through the rest counts down exactly once: a failure does it in OnErrorHandler, the
    // others at the end. An operation disposed in the meantime skips onCompleted but is still
    // taken off. Since onCompleted runs first, a load it begins keeps LoadTask from reporting an
    // end in between.
    if (!self) return;
    if (failure) return self->OnErrorHandler(failure);
    if (op.IsValid()) onCompleted();
    self->LoadTask.SetLoaded(LoadedTask::LOAD, false);
  });
  AddAssetOperationList(op);
}
void AssetCatalogManager::AddAssetOperationList(ILoadAssetOperation op) {
  // Loads that ended with their callers leave the list now and then, not only when a level is unloaded.
  if (_loadAssetOperationList.size() >= 64 &&
      _loadAssetOperationList.size() == _loadAssetOperationList.capacity())
    std::erase_if(_loadAssetOperationList, [](auto& o) { return !o.IsValid(); });
  // The sweep above happens only when this push would have to grow the vector, so most additions
  // cost nothing extra. If the sweep removes nothing, the next one comes when the new room is used
  // up as well.
  _loadAssetOperationList.push_back(std::move(op));
}
void AssetCatalogManager::UnloadAllAssets(bool forceUnloadAllAssets) {
  auto all = _loadAssetOperationList;  // a release may lead to others
  for (auto& op : all)
    if (forceUnloadAllAssets || op.CacheLevel != CACHE_LEVEL_DONT_UNLOAD) op.Dispose();
  std::erase_if(_loadAssetOperationList, [](auto& o) { return !o.IsValid(); });
}
void AssetCatalogManager::UnloadAssetsByCacheLevel(int unloadCacheLevel) {
  // Level 0 means the default here too, so with a default of 1 it frees level 1. Operations keep
  // the level they got when they were loaded; a later change of the default does not move them.
  int level = GetCacheLevel(unloadCacheLevel);
  auto all = _loadAssetOperationList;
  for (auto& op : all)
    if (op.CacheLevel == level) op.Dispose();
  std::erase_if(_loadAssetOperationList, [](auto& o) { return !o.IsValid(); });
}

// ---------------------------------------------------------------- copies of templates and scenes
Task<Ptr<SceneObject>> AssetCatalogManager::InstantiateAsync(std::string key, Ptr<SceneObject> parent,
                                                             bool instantiateInWorldSpace, Token token) {
  // Not passed through Track: LoadTask does not count it, UnloadAllAssets does not find it, and a
  // failure reaches only the caller.
  LoadAssetOperation<Ptr<SceneObject>> op(ContentCatalog::Load<Ptr<SceneObject>>(key), 0);
  Ptr<SceneObject> blueprint;
  // Tells a call without a parent from one whose parent was destroyed during the load, as both are
  // an empty Ptr afterwards.
  bool had = bool(parent);
  try {
    blueprint = co_await op.AsTask(std::move(token), false);
  } catch (...) {
    op.Dispose();
    throw;
  }
  if (!blueprint || (had && !parent)) {  // its place is gone
    op.Dispose();
    co_return nullptr;
  }
  auto copy = blueprint->Clone(instantiateInWorldSpace ? nullptr : parent);
  if (instantiateInWorldSpace && parent) copy->SetParent(parent, true);
  // From here on the operation belongs to the copy. Every way out before this line has to dispose
  // it by hand.
  AutoReleaseAssetCatalogAsset::Create(copy, op);
  _instantiateObjectList.Add(copy);
  co_return copy;
}
void AssetCatalogManager::DestroyAllInstantiateObject() {
  // The list is emptied before the first Destroy, so whatever that sets off cannot change the list
  // being walked.
  for (auto& o : std::exchange(_instantiateObjectList, {})) o->Destroy();
}
LoadSceneOperation AssetCatalogManager::LoadScene(std::string key, SceneMode loadSceneMode,
                                                  std::function<void(SceneInstance)> onCompleted) {
  CheckInitialized();
  LoadSceneOperation op(std::move(key), loadSceneMode, std::move(onCompleted),
                        [self = Ptr<AssetCatalogManager>(this)](std::exception_ptr e) {
                          // Calls the handlers directly, not OnErrorHandler: scenes are not
                          // counted in LoadTask, and its counter would fall below zero.
                          if (self) self->_errorHandler(e);
                        });
  AddSceneOperationList(op);
  return op;
}
void AssetCatalogManager::AddSceneOperationList(LoadSceneOperation op) {
  std::erase_if(_loadSceneOperationList, [](auto& o) { return !o.IsValid(); });
  _loadSceneOperationList.push_back(std::move(op));
}
void AssetCatalogManager::UnloadAllScenes(bool notUnloadActiveScene) {
  auto all = _loadSceneOperationList;
  // The active scene is known by its name alone, so when it is to stay, all loaded scenes of that
  // name stay.
  for (auto& op : all)
    if (!notUnloadActiveScene || op.GetAsset().name != World::current->scenes.active()) op.Dispose();
  std::erase_if(_loadSceneOperationList, [](auto& o) { return !o.IsValid(); });
}

// ---------------------------------------------------------------- what there is
bool AssetCatalogManager::IsExists(const std::string& key) {
  // Takes in the keys of all catalogs, unlike AllRemoteKeys, which knows only the remote one.
  // While there are no keys, each call looks again.
  if (_keys.empty())
    for (auto& catalog : ContentCatalog::Locators())
      for (auto& k : catalog->Keys()) _keys.insert(k);
  return _keys.contains(key);
}
static Task<bool> Answer(bool answer) { co_return answer; }
Task<bool> AssetCatalogManager::ExistsAsset(std::string key) { return Answer(ContentCatalog::Exists(key)); }
// Keeps the keys that look like addresses. "all.bundle", whole numbers such as "-12" and texts of
// 32 hexadecimal digits are left out; "icon_12.png" stays.
bool AssetCatalogManager::KeyFilter(const std::string& key) {
  if (key.find(".bundle") != key.npos) return false;
  size_t digits = key.starts_with('-') ? 1 : 0;
  if (key.size() > digits && key.find_first_not_of("0123456789", digits) == key.npos) return false;
  return !(key.size() == 32 && key.find_first_not_of("0123456789abcdefABCDEF") == key.npos);
}
const std::set<std::string>& AssetCatalogManager::AllRemoteKeys() {
  // Filled on demand. The set behind the returned reference can be cleared by another catalog, so
  // callers copy it before they wait for anything.
  if (m_allRemKeys.empty() && _remoteLocator)
    for (auto& key : _remoteLocator->Keys())
      if (KeyFilter(key)) m_allRemKeys.insert(key);
  return m_allRemKeys;
}

// ---------------------------------------------------------------- downloads
Task<int64_t> AssetCatalogManager::GetDownloadSize(std::string key, Token token) {
  return GetDownloadSize(std::vector{std::move(key)}, std::move(token));
}
Task<int64_t> AssetCatalogManager::GetDownloadSize(std::vector<std::string> keys, Token token) {
  token.Check();
  co_return ContentCatalog::DownloadSize(keys);
}
Task<int64_t> AssetCatalogManager::GetRemoteDownloadSize(Token token, std::function<void(float)>) {
  auto& all = AllRemoteKeys();
  return GetDownloadSize(std::vector(all.begin(), all.end()), std::move(token));
}
Task<bool> AssetCatalogManager::Preload(std::string key, Token token, std::function<void(float)> onProgress) {
  return Preload(std::vector{std::move(key)}, std::move(token), std::move(onProgress));
}
Task<bool> AssetCatalogManager::Preload(std::vector<std::string> keys, Token token,
                                        std::function<void(float)> onProgress) {
  auto request = ContentCatalog::Download(std::move(keys));
  LoadTask.SetLoaded(LoadedTask::PRELOAD, true);
  // Runs on each way out, also when a wait throws, so the counter and the request are not left
  // behind. It refers to `request`, which must therefore be declared before it.
  Finally end([&] {
    LoadTask.SetLoaded(LoadedTask::PRELOAD, false);
    request.Release();
  });
  if (!onProgress) {
    co_await Until([&request] { return request.IsDone(); }, token);
    co_return request.IsSucceeded();
  }
  // Progress is told only when it has grown by more than a tenth of the last value: after 0.5 the
  // next must exceed 0.55. So a caller cannot count on hearing 1: after 0.95 it would take more
  // than 1.045.
  for (float last = 0; !request.IsDone() && !token.cancelled(); co_await NextFrame(token))
    if (float now = request.GetDownloadStatus().Percent(); now > 1.1f * last) onProgress(last = now);
  co_return request.IsSucceeded();
}
Task<> AssetCatalogManager::PreloadRemoteAll(Token token, std::function<void(float)> onProgress) {
  auto& all = AllRemoteKeys();
  auto request = ContentCatalog::Download(std::vector(all.begin(), all.end()));
  Finally end([&] { request.Release(); });
  while (!request.IsDone() && !token.cancelled()) {
    if (onProgress) onProgress(request.GetDownloadStatus().Percent());
    // The wait does not know the token, so a cancellation is noticed when the 0.3 seconds are
    // over.
    co_await Seconds(0.3);
  }
  if (onProgress) onProgress(1);
}
Task<> AssetCatalogManager::PreloadUpdateCatalogs(Token token, std::function<void(float, int)> onProgress) {
  auto changed = co_await ContentCatalog::CheckForUpdates().With(token);
  std::vector<std::string> keys;
  // Only the keys of catalogs that were really updated are downloaded. The count given to
  // onProgress is that of AllRemoteKeys, not of this list.
  for (auto& catalog : co_await ContentCatalog::Update(std::move(changed)).With(token))
    for (auto& key : catalog->Keys())
      if (KeyFilter(key)) keys.push_back(key);
  auto request = ContentCatalog::Download(std::move(keys));
  Finally end([&] { request.Release(); });
  while (!request.IsDone() && !token.cancelled()) {
    if (onProgress) onProgress(request.GetDownloadStatus().Percent(), int(AllRemoteKeys().size()));
    co_await Seconds(0.3);
  }
  if (onProgress) onProgress(1, int(AllRemoteKeys().size()));
}
// The plain mean over the listed operations, whatever their size: 1 and 0.5 give 0.75. Here -1
// means all levels, and 0 is not replaced by the default level. With nothing to count the result
// is 0.
float AssetCatalogManager::GetTotalProgress(int cacheLevel) const {
  float sum = 0;
  int count = 0;
  for (auto& op : _loadAssetOperationList)
    if (op.IsValid() && (cacheLevel == -1 || op.CacheLevel == cacheLevel)) {
      sum += op.Handle().PercentComplete();
      ++count;
    }
  return count ? sum / float(count) : 0;
}

// ---------------------------------------------------------------- clearing
Task<> AssetCatalogManager::ClearCache(std::vector<std::string> keys) {
  // Whole bundles are deleted, so other assets in the same bundle leave the cache as well.
  for (auto& bundle : ContentCatalog::BundlesOf(keys)) EncryptedAssetBundleProvider::DeleteCached(*bundle);
  co_return;
}
Task<> AssetCatalogManager::ClearAllCaches() {
  UnloadAllAssets(true);
  // Disposing only starts the unloading. The cache is cleared after the bundles are gone, so that
  // none is still in use when its data is deleted.
  co_await Until([] { return !EncryptedAssetBundleProvider::IsUnloadingBundles(); });
  CachingBundle::ClearCache();
  m_allRemKeys.clear();
  _keys.clear();
}
