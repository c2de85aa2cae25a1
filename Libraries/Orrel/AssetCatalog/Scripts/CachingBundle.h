// The downloaded bundles on this device: one folder of files with salted names, and a list of the versions in
// it.
#pragma once
#include "Engine/Core/Task.h"
#include "Engine/Data/Map.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetBundleUtils.h"

class CachingBundle {
 public:
  class BundleVersions {
   public:
    bool IsDirty = false;
    Hash128 GetHash(const std::string& bundleName) const { return _versions.Get(bundleName); }
    void Set(const std::string& bundleName, const std::string& hash);
    void Remove(const std::string& bundleName);
    void Clear();
    bool IsVersionCached(const std::string& key, const std::string& hash) const;
    // Written only when something has changed. After a failure it stays dirty.
    void Save(const std::string& fileName);
    Engine::Task<> SaveAsync(std::string fileName, Engine::Token token);
    static BundleVersions FromJson(const std::string& text);
    std::string ToJson() const;

   private:
    Engine::Map<std::string, Hash128> _versions;
  };

  static std::string AbHashKey;      // mixed into every name; the login may replace it
  static const std::string& Salt();  // AbHashKey, or that of the settings
  static std::string SaveBundlePath();
  static const std::string& BundleVersionFileName();  // always made from the salt of the settings

  static Engine::Task<> InitializeAsync(Engine::Token token = {}, bool isSaveOnApplicationQuit = true);
  static bool Ready();
  static void Save();
  static Engine::Task<> SaveAsync(Engine::Token token = {});
  static bool IsVersionCached(const std::string& cacheKey, const std::string& hash,
                              const std::string& filePath);
  static std::string GetBundleNameWithoutHash(std::string bundleName, const std::string& hash);
  static std::string CreateCacheKey(const std::string& url, const std::string& hash);
  static std::string CreateBundlePath(const std::string& bundleName, const std::string& hash);
  // Records that this version is on the disk now. With the file's name in the catalog, the file of the
  // version before is deleted.
  static void CacheBundle(const std::string& bundleName, const std::string& hash, bool deleteOldCache = true,
                          const std::string& catalogFileName = {});
  static void Forget(const std::string& cacheKey);
  static std::string CreateTemporaryFilePath(const std::string& filePath);
  static void ClearTemporaryFiles();
  static void ClearCache();
  static void Reset();  // as at the start of the program
};
