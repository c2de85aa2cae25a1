// The catalogs of the downloadable content: which key stands for which file in which bundle.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/ContentRequest.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/EncryptedAssetBundleProvider.h"

enum class MergeMode { Union, Intersection, UseFirst };

// A catalog is a JSON file:
// {"hash": "...", "bundles": [{"name": "Android/icons_HASH.bundle", "hash": "HASH", "size": 1, "checksum":
// 1}],
//  "assets": {"Icon/a.png": 0}, "labels": {"first": ["Icon/a.png"]}}
// where the number of an asset is that of its bundle.
struct ContentLocator {
  std::string url, hash, root;  // bundles are found below the root
  std::vector<std::shared_ptr<AssetBundleLocation>> bundles;
  Engine::Map<std::string, int> assets;
  Engine::Map<std::string, std::vector<std::string>> labels;
  std::vector<std::string> Keys() const;
  std::vector<std::string> Locate(std::string_view key) const;  // the addresses of an address or a label
};

class ContentCatalog {
 public:
  // Whether addresses without a file are answered by generated content.
  static inline bool standIns = true;

  static std::vector<std::shared_ptr<ContentLocator>>& Locators();
  static void ClearLocators() { Locators().clear(); }
  static Engine::Task<std::shared_ptr<ContentLocator>> LoadCatalog(std::string url);  // and registers it
  static std::shared_ptr<ContentLocator> Read(const std::string& json, const std::string& url);
  static Engine::Task<std::vector<std::string>> CheckForUpdates();  // urls of catalogs that have changed
  static Engine::Task<std::vector<std::shared_ptr<ContentLocator>>> Update(std::vector<std::string> urls);

  static bool Exists(std::string_view key);
  // One asset; the list form gives all assets of the keys. A picture's list are the parts of its sheet.
  template <class T>
  static ContentRequest Load(const std::string& key) {
    std::string name = std::string(typeid(T).name()) + " " + key;
    if (auto shared = Shared(name)) return ContentRequest(std::move(shared));
    auto entry = std::make_shared<ContentAssets<T>>();
    Share(name, entry);
    FillOne(entry, key).Forget();
    return ContentRequest(entry);
  }
  template <class T>
  static ContentRequest LoadAll(std::vector<std::string> keys, MergeMode mode) {
    auto entry = std::make_shared<ContentAssets<T>>();
    FillAll(entry, Locate(keys, mode)).Forget();
    return ContentRequest(entry);
  }
  // Downloads the bundles of the keys without loading them.
  static ContentRequest Download(std::vector<std::string> keys);
  static int64_t DownloadSize(const std::vector<std::string>& keys);
  static std::vector<std::string> Locate(const std::vector<std::string>& keys, MergeMode mode);
  static std::vector<std::shared_ptr<AssetBundleLocation>> BundlesOf(const std::vector<std::string>& keys);

 private:
  struct File {
    std::shared_ptr<EncryptedAssetBundleResource> bundle;  // none: there is no such file
    std::string bytes;
  };
  static Engine::Task<File> Open(std::string address);
  static std::shared_ptr<ContentEntry> Shared(const std::string& name);
  static void Share(const std::string& name, const std::shared_ptr<ContentEntry>& entry);

  template <class T>
  static Engine::Task<T> Make(std::shared_ptr<ContentEntry> entry, std::string address) {
    File file = co_await Open(address);
    if (file.bundle) {
      entry->bundles.push_back(file.bundle);
      co_return co_await AssetType<T>::Read(address, std::move(file.bytes));
    }
    if (!standIns) throw NotLoadedException("the content catalog has no " + address);
    if (std::string made = MadeContent::Find(address); !made.empty())
      co_return co_await AssetType<T>::Read(address, std::move(made));
    co_return co_await AssetType<T>::Make(address);
  }
  template <class T>
  static Engine::Task<> FillOne(std::shared_ptr<ContentAssets<T>> entry, std::string address) {
    std::exception_ptr error;
    try {
      entry->assets.push_back(co_await Make<T>(entry, address));
    } catch (...) {
      error = std::current_exception();
    }
    entry->End(error);
  }
  template <class T>
  static Engine::Task<> FillAll(std::shared_ptr<ContentAssets<T>> entry, std::vector<std::string> addresses) {
    std::exception_ptr error;
    try {
      std::vector<Engine::Task<T>> all;
      for (auto& address : addresses) all.push_back(Make<T>(entry, address));
      entry->assets = co_await Engine::WhenAll(std::move(all));
    } catch (...) {
      error = std::current_exception();
    }
    entry->End(error);
  }
};
