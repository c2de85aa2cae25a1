/*
 * Resolves keys to addresses, bundles and file contents through the registered catalogs, and
 * fetches those catalogs over HTTP. LoadCatalog downloads and parses one and adds it to the list,
 * which the lookups walk in order of registration. Open has the bundle of an address provided and
 * reads the file from its archive in the background, while Download only brings bundles onto the
 * device. Single loads are shared by name through weak references, so this map keeps no asset
 * alive.
 */
#include "Libraries/Orrel/AssetCatalog/Scripts/ContentCatalog.h"

#include <set>

#include "Engine/Device/Web.h"

using namespace Engine;

namespace {
// The names are made of type and key, so one address loaded as two types has two entries.
std::map<std::string, std::weak_ptr<ContentEntry>> entries;

Task<std::string> Get(std::string url) {
  WebCall call({.url = url, .timeout = 60});
  co_await call;
  if (call.failed() || call.status() >= 400) {
    std::string error = call.failed() ? call.error() : Format("HTTP status {0}", call.status());
    throw RemoteProviderException("Unable to load " + url + ": " + error, error);
  }
  co_return call.body();
}
// Android/catalog.json gives Android/catalog.hash; the last dot must be that of the file name.
std::string HashUrl(const std::string& url) { return url.substr(0, url.rfind('.')) + ".hash"; }
}  // namespace

// ---------------------------------------------------------------- catalogs
std::vector<std::string> ContentLocator::Keys() const {
  auto keys = assets.Keys();
  for (auto& [label, all] : labels) keys.push_back(label);
  for (auto& b : bundles) keys.push_back(b->InternalId);
  return keys;
}
// An address comes before a label of the same name, and parts are looked for only when neither
// exists: "Icon/a.png" then finds "Icon/a.png[left]" but not "Icon/a.png.bak". An unknown key
// gives an empty list.
std::vector<std::string> ContentLocator::Locate(std::string_view key) const {
  if (assets.Contains(key)) return {std::string(key)};
  if (auto* all = labels.Find(key)) return *all;
  std::vector<std::string> parts;  // the sprites of a sheet
  for (auto& [address, bundle] : assets)
    if (address.size() > key.size() && address.starts_with(key) && address[key.size()] == '[')
      parts.push_back(address);
  return parts;
}
std::vector<std::shared_ptr<ContentLocator>>& ContentCatalog::Locators() {
  static std::vector<std::shared_ptr<ContentLocator>> all;
  return all;
}
// Works on its arguments and the new catalog only, which lets LoadCatalog run it in the
// background; registering is left to the caller.
std::shared_ptr<ContentLocator> ContentCatalog::Read(const std::string& json, const std::string& url) {
  auto catalog = std::make_shared<ContentLocator>();
  try {
    Value all = Json::Read(json);
    catalog->url = url;
    catalog->hash = all["hash"].ToText();
    // A catalog lies in its platform's folder; the names of its bundles begin with that folder.
    std::string folder = url.substr(0, url.rfind('/'));
    // From x/Android/catalog.json the folder is x/Android and the root x/, so Android/a.bundle is
    // found at x/Android/a.bundle.
    catalog->root = folder.substr(0, folder.rfind('/') + 1);
    for (auto& b : all["bundles"].AsList()) {
      EncryptedAssetBundleRequestOptions options;
      options.Hash = b["hash"].ToText();
      options.Crc = uint32_t(b["checksum"].Or(int64_t(0)));
      options.BundleSize = b["size"].Or(int64_t(0));
      options.Timeout = b["timeout"].Or(options.Timeout);
      options.RetryCount = b["retries"].Or(options.RetryCount);
      catalog->bundles.push_back(std::make_shared<AssetBundleLocation>(
          AssetBundleLocation{catalog->root + b["name"].ToText(), options}));
    }
    for (auto& [address, bundle] : all["assets"].AsMap()) {
      int number = bundle.To<int>();
      // Open and BundlesOf use the number as an index unchecked, so it is tested here, after the
      // bundles have been read.
      if (number < 0 || number >= int(catalog->bundles.size())) throw DataError("no bundle for " + address);
      catalog->assets.Set(address, number);
    }
    for (auto& [label, addresses] : all["labels"].AsMap())
      catalog->labels.Set(label, addresses.To<std::vector<std::string>>());
  } catch (const std::exception& e) {
    throw RemoteProviderException("the content catalog " + url + " is damaged: " + e.what(), e.what());
  }
  return catalog;
}
Task<std::shared_ptr<ContentLocator>> ContentCatalog::LoadCatalog(std::string url) {
  std::string json = co_await Get(url);
  auto catalog = co_await Background([json = std::move(json), url] { return Read(json, url); });
  Locators().push_back(catalog);
  co_return catalog;
}
Task<std::vector<std::string>> ContentCatalog::CheckForUpdates() {
  std::vector<std::string> changed;
  // A copy, because the list may change while a hash is awaited.
  for (auto& catalog : std::vector(Locators())) {
    if (catalog->url.empty()) continue;
    if (Trim(co_await Get(HashUrl(catalog->url))) != catalog->hash) changed.push_back(catalog->url);
  }
  co_return changed;
}
Task<std::vector<std::shared_ptr<ContentLocator>>> ContentCatalog::Update(std::vector<std::string> urls) {
  std::vector<std::shared_ptr<ContentLocator>> fresh;
  for (auto& url : urls) {
    std::string json = co_await Get(url);
    auto catalog = Read(json, url);
    // Replaced in place, so the catalog keeps its rank in lookups. A failure at a later url leaves
    // the earlier ones updated.
    for (auto& old : Locators())
      if (old->url == url) old = catalog;
    fresh.push_back(catalog);
  }
  co_return fresh;
}

// ---------------------------------------------------------------- keys
bool ContentCatalog::Exists(std::string_view key) {
  for (auto& catalog : Locators())
    if (!catalog->Locate(key).empty()) return true;
  return false;
}
// With keys giving {1, 2} and {2, 3}, Union makes {1, 2, 3}, Intersection {2} and UseFirst {1, 2}.
std::vector<std::string> ContentCatalog::Locate(const std::vector<std::string>& keys, MergeMode mode) {
  std::vector<std::string> all;
  bool first = true;
  for (auto& key : keys) {
    std::vector<std::string> found;
    for (auto& catalog : Locators())
      for (auto& address : catalog->Locate(key))
        if (std::ranges::find(found, address) == found.end()) found.push_back(address);
    if (found.empty()) found.push_back(key);  // whoever loads it decides what becomes of it
    if (std::exchange(first, false))
      all = std::move(found);
    else if (mode == MergeMode::UseFirst)
      break;
    else if (mode == MergeMode::Intersection)
      std::erase_if(all, [&](auto& a) { return std::ranges::find(found, a) == found.end(); });
    else
      for (auto& address : found)
        if (std::ranges::find(all, address) == all.end()) all.push_back(address);
  }
  return all;
}
std::vector<std::shared_ptr<AssetBundleLocation>> ContentCatalog::BundlesOf(
    const std::vector<std::string>& keys) {
  std::vector<std::shared_ptr<AssetBundleLocation>> bundles;
  // A bundle is listed once however many of its assets are asked for, so DownloadSize does not add
  // it twice.
  std::set<const void*> seen;
  for (auto& key : keys)
    for (auto& catalog : Locators())
      for (auto& address : catalog->Locate(key)) {
        auto* number = catalog->assets.Find(address);
        if (number && seen.insert(catalog->bundles[size_t(*number)].get()).second)
          bundles.push_back(catalog->bundles[size_t(*number)]);
      }
  return bundles;
}
int64_t ContentCatalog::DownloadSize(const std::vector<std::string>& keys) {
  int64_t size = 0;
  for (auto& b : BundlesOf(keys)) size += b->ComputeSize();
  return size;
}

// ---------------------------------------------------------------- loading
std::shared_ptr<ContentEntry> ContentCatalog::Shared(const std::string& name) {
  // A failed entry is not handed out, so the next Load tries again; one still running is shared.
  auto it = entries.find(name);
  auto entry = it == entries.end() ? nullptr : it->second.lock();
  return entry && !entry->failure ? entry : nullptr;
}
void ContentCatalog::Share(const std::string& name, const std::shared_ptr<ContentEntry>& entry) {
  static size_t next = 256;
  // Expired names are swept only when the map has grown: if 200 of 256 are still alive, the next
  // sweep comes at 400.
  if (entries.size() >= next) {
    std::erase_if(entries, [](auto& e) { return e.second.expired(); });
    next = std::max<size_t>(256, entries.size() * 2);
  }
  entries[name] = entry;
}
Task<ContentCatalog::File> ContentCatalog::Open(std::string address) {
  for (auto& catalog : Locators())
    if (auto* number = catalog->assets.Find(address)) {
      // The list may change during this wait, so catalog and number are not used after it.
      File file{co_await EncryptedAssetBundleProvider::Provide(catalog->bundles[size_t(*number)]), {}};
      auto archive = file.bundle->GetAssetBundle();
      file.bytes = co_await Background([archive, address] { return archive->Read(address); });
      co_return file;
    }
  // No error here: Make decides whether other content is used or the load fails.
  co_return File{};
}
static Task<> Fetch(std::shared_ptr<ContentEntry> entry,
                    std::vector<std::shared_ptr<AssetBundleLocation>> bundles) {
  std::exception_ptr error;
  try {
    std::vector<Task<std::shared_ptr<EncryptedAssetBundleResource>>> all;
    for (auto& b : bundles) all.push_back(EncryptedAssetBundleProvider::Provide(b, true, entry));
    for (auto& one : all) try {  // one that fails does not keep the others from arriving
        co_await one;
      } catch (const Cancelled&) {
        // Cancellation ends the waiting for the rest and replaces an earlier error; otherwise the
        // first error is kept.
        throw;
      } catch (...) {
        if (!error) error = std::current_exception();
      }
  } catch (...) {
    error = std::current_exception();
  }
  // Reached on success and failure alike, since whoever waits for the entry is woken only by its
  // end.
  entry->End(error);
}
ContentRequest ContentCatalog::Download(std::vector<std::string> keys) {
  auto entry = std::make_shared<ContentAssets<TextAsset>>();
  Fetch(entry, BundlesOf(keys)).Forget();
  return ContentRequest(entry);
}

REGISTER OnReset([] {
  ContentCatalog::ClearLocators();
  // Loads under way keep their entries, which are just no longer found by name.
  entries.clear();
  EncryptedAssetBundleProvider::Init();
});
