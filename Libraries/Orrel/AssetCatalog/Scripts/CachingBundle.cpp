#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"

#include <filesystem>

#include "Engine/Core/World.h"
#include "Engine/Data/Json.h"
#include "Engine/Data/Text.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/EncryptedAssetBundleProvider.h"

using namespace Engine;

namespace {
constexpr const char* TEMPORARY_PREFIX = "_temp__";
constexpr const char* MARK = "\xef\xbb\xbf";
std::optional<CachingBundle::BundleVersions> versions;
World* savesAtTheEnd;
bool isSaveDue;
int changes;  // of the list, ever
REGISTER OnReset([] { isSaveDue = false; });

// Files that cannot be deleted stay: neither the start nor a repair may hang on one of them. So do those that
// are being written.
void DeleteFiles(const std::string& prefix) {
  std::error_code ignored;
  for (auto& f : std::filesystem::directory_iterator(CachingBundle::SaveBundlePath(), ignored))
    if (f.is_regular_file(ignored) && f.path().filename().string().starts_with(prefix) &&
        !EncryptedAssetBundleProvider::IsDownloading(f.path().string()))
      std::filesystem::remove(f.path(), ignored);
}
}  // namespace

std::string CachingBundle::AbHashKey;
const std::string& CachingBundle::Salt() {
  return AbHashKey.empty() ? Settings::Text("BUNDLE_SALT") : AbHashKey;
}

// ---------------------------------------------------------------- versions
void CachingBundle::BundleVersions::Set(const std::string& name, const std::string& hash) {
  _versions.Set(name, Hash128::Parse(hash));
  ++changes;
  IsDirty = true;
}
void CachingBundle::BundleVersions::Remove(const std::string& name) {
  if (!_versions.Remove(name)) return;
  ++changes;
  IsDirty = true;
}
void CachingBundle::BundleVersions::Clear() {
  _versions.clear();
  ++changes;
  IsDirty = true;
}
bool CachingBundle::BundleVersions::IsVersionCached(const std::string& key, const std::string& hash) const {
  auto* known = _versions.Find(key);
  return known && *known == Hash128::Parse(hash);
}
std::string CachingBundle::BundleVersions::ToJson() const {
  Value::List names, hashes;
  for (auto& [name, hash] : _versions) {
    names.push_back(name);
    hashes.push_back(hash.isValid() ? hash.text : std::string(32, '0'));
  }
  return Json::Write(Value::Map{{"bundleNames", std::move(names)}, {"bundleHashes", std::move(hashes)}});
}
CachingBundle::BundleVersions CachingBundle::BundleVersions::FromJson(const std::string& text) {
  std::string_view json = text;
  if (json.starts_with(MARK)) json.remove_prefix(3);
  Value all = Json::Read(json);
  auto &names = all["bundleNames"].AsList(), &hashes = all["bundleHashes"].AsList();
  BundleVersions v;
  for (size_t i = 0; i < std::min(names.size(), hashes.size()); ++i)
    v._versions.Set(names[i].ToText(), Hash128::Parse(hashes[i].ToText()));
  return v;
}
void CachingBundle::BundleVersions::Save(const std::string& fileName) {
  if (!IsDirty) return;
  WriteFile(DataFolder() + fileName, MARK + ToJson());
  IsDirty = false;
}
// The list is dirty until it is on the disk: who reads it or ends the program before that, saves it first.
static Task<> SaveNow(std::string fileName, std::string json, Token token) {
  const int written = changes;
  co_await WriteFileAsync(DataFolder() + fileName, std::move(json), std::move(token));
  if (versions && changes == written) versions->IsDirty = false;
}
Task<> CachingBundle::BundleVersions::SaveAsync(std::string fileName, Token token) {
  if (!IsDirty) return Done();
  return SaveNow(std::move(fileName), MARK + ToJson(), std::move(token));
}

// ---------------------------------------------------------------- the cache
std::string CachingBundle::SaveBundlePath() { return DataFolder() + "aa"; }
const std::string& CachingBundle::BundleVersionFileName() {
  static std::string salt, name;
  if (name.empty() || salt != Settings::Text("BUNDLE_SALT")) {
    salt = Settings::Text("BUNDLE_SALT");
    name = AssetBundleUtils::GetHashName("_bundle_versions", salt);
  }
  return name;
}
bool CachingBundle::Ready() { return versions.has_value(); }

Task<> CachingBundle::InitializeAsync(Token token, bool isSaveOnApplicationQuit) {
  if (versions) try {
      versions->Save(BundleVersionFileName());
    } catch (const FileError& e) {
      Errors::Report(e.what());
    }
  // What could not be written is still true: only a saved list is read again.
  if (!versions || !versions->IsDirty) {
    BundleVersions read;
    try {
      std::string path = DataFolder() + BundleVersionFileName();
      if (FileExists(path)) read = BundleVersions::FromJson(co_await ReadFileAsync(path, std::move(token)));
    } catch (const std::exception& e) {  // the bundles are downloaded again
      Log::Write(LogType::WARNING, std::string("the list of cached bundles cannot be read: ") + e.what());
    }
    if (!versions || !versions->IsDirty) versions = std::move(read);  // else a download has ended meanwhile
  }
  if (isSaveOnApplicationQuit && std::exchange(savesAtTheEnd, World::current) != World::current)
    World::current->quitting.Add(nullptr, [] { Save(); });
}
void CachingBundle::Save() {
  if (versions) versions->Save(BundleVersionFileName());
}
Task<> CachingBundle::SaveAsync(Token token) {
  if (versions && versions->IsDirty) co_await versions->SaveAsync(BundleVersionFileName(), std::move(token));
}

bool CachingBundle::IsVersionCached(const std::string& cacheKey, const std::string& hash,
                                    const std::string& filePath) {
  return versions && versions->IsVersionCached(cacheKey, hash) && FileExists(filePath);
}
std::string CachingBundle::GetBundleNameWithoutHash(std::string bundleName, const std::string& hash) {
  return Replace(bundleName, "_" + hash, "");
}
std::string CachingBundle::CreateCacheKey(const std::string& url, const std::string& hash) {
  const std::filesystem::path path = url, folder = path.parent_path().filename();
  return AssetBundleUtils::GetHash128(folder.string() + "/" + GetBundleNameWithoutHash(path.stem(), hash));
}
std::string CachingBundle::CreateBundlePath(const std::string& bundleName, const std::string& hash) {
  return SaveBundlePath() + "/" +
         AssetBundleUtils::GetHashName(GetBundleNameWithoutHash(bundleName, hash), Salt(),
                                       Hash128::Parse(hash));
}
// A program that is killed would otherwise download everything again. One write serves a whole burst.
static Task<> SaveSoon() {
  constexpr double DELAY = .25;
  if (std::exchange(isSaveDue, true)) co_return;
  co_await Seconds(DELAY, Clock::UNSCALED);
  isSaveDue = false;
  try {
    co_await CachingBundle::SaveAsync();
  } catch (const FileError& e) {  // the list stays dirty for the next save
    Log::Write(LogType::WARNING, e.what());
  }
}
void CachingBundle::CacheBundle(const std::string& bundleName, const std::string& hash, bool deleteOldCache,
                                const std::string& catalogFileName) {
  std::string key = GetBundleNameWithoutHash(bundleName, hash);
  if (versions->IsVersionCached(key, hash)) return;
  Hash128 old = versions->GetHash(key);
  versions->Set(key, hash);
  SaveSoon().Forget();
  if (!deleteOldCache || !old.isValid() || hash.empty() || catalogFileName.find(hash) == std::string::npos)
    return;
  // The file of the version before is named like this one, with its own hash.
  std::string server = AssetBundleUtils::GetHashName(Replace(catalogFileName, hash, old.text), Salt(), old);
  std::error_code ignored;
  std::filesystem::remove(CreateBundlePath(server, old.text), ignored);
}
void CachingBundle::Forget(const std::string& cacheKey) {
  if (versions) versions->Remove(cacheKey);
}
std::string CachingBundle::CreateTemporaryFilePath(const std::string& filePath) {
  const std::filesystem::path path = filePath, folder = path.parent_path();
  return folder.empty() || !path.has_filename() ? "" : folder / (TEMPORARY_PREFIX + path.filename().string());
}
void CachingBundle::ClearTemporaryFiles() { DeleteFiles(TEMPORARY_PREFIX); }
void CachingBundle::ClearCache() {
  DeleteFiles("");
  if (versions) versions->Clear();
}
void CachingBundle::Reset() {
  versions.reset();
  AbHashKey.clear();
  savesAtTheEnd = nullptr;
}
