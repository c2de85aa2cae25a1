#include "Scripts/Common/DownloadTextureManager.h"

#include "Engine/Data/Find.h"
#include "Engine/Data/Json.h"
#include "Engine/Device/Background.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Web.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/ContentCatalog.h"
#include "Scripts/Common/Environment.h"

using namespace Engine;

COMPONENT(DownloadTextureManager)

std::string DownloadTextureManager::TemporaryFolderPath() { return DataFolder() + "cache/dlt/"; }
// Names come from the server: only those that stay inside the folder touch any file.
std::string DownloadTextureManager::FileOf(const std::string& name) {
  bool inside = !name.empty() && name != "version" && !name.starts_with('/') && !name.ends_with('/') &&
                name.find('\0') == name.npos;
  for (auto& part : Split(name, "/")) inside &= part != ".." && part != "." && !part.empty();
  return inside ? TemporaryFolderPath() + name : "";
}
void DownloadTextureManager::LoadVersionFile() {
  _versions.clear();
  if (FileExists(VersionFilePath())) try {
      ImageVersionJson all;
      Fill(all, Json::Read(ReadFile(VersionFilePath())));
      _versions = std::move(all.v);
    } catch (const std::exception& e) {  // the pictures are downloaded again
      Log::Write(LogType::WARNING, e.what());
    }
  IsInited = true;
}
Picture DownloadTextureManager::GetSprite(const DownloadTextureData& data) const {
  auto it = _sprites.find(data.image_name);
  return it == _sprites.end() ? Picture() : it->second;
}
DownloadTextureManager::ImageVersion* DownloadTextureManager::Find(const std::string& name) {
  return FindBy(_versions, &ImageVersion::fn, name);
}

Task<> DownloadTextureManager::Load(std::string dirPath, List items, int type, Token token) {
  ++_loading;
  Finally end([this] { --_loading; });
  for (auto& item : items)
    if (!item.image_name.empty()) co_await LoadOne(dirPath, item, type, token);
}
Task<> DownloadTextureManager::LoadOne(std::string dirPath, DownloadTextureData item, int type, Token token) {
  const std::string& name = item.image_name;
  if (_sprites.contains(name)) co_return;
  std::string file = FileOf(name);
  auto* listed = Find(name);
  bool outdated = listed && item.version > 0 && listed->vd != item.version;
  Picture stored;
  if (!file.empty() && FileExists(file)) {
    stored = co_await Background([file] { return Pictures::FromFile(file); }, token);
    if (stored && !outdated) {
      _sprites[name] = stored;
      AddVersionFile(item, type);
      co_return;
    }
  }
  WebCall call({.url = Environment::SourceImageDataURL + dirPath + "/" + name, .patience = 20});
  co_await call.With(token);
  Picture picture;
  if (!call.failed() && call.status() < 400)
    picture = co_await Background([bytes = call.body()] { return Pictures::FromBytes(bytes); }, token);
  if (picture && item.version > 0 && !file.empty()) try {
      co_await WriteFileAsync(file, call.body(), token);
      if (auto* old = Find(name)) {
        old->vd = item.version;
        SaveLater().Forget();
      }
      AddVersionFile(item, type);
    } catch (const FileError& e) {  // shown all the same, and downloaded again the next time
      Log::Write(LogType::WARNING, e.what());
    }
  if (!picture) picture = stored;  // better an old picture than none
  if (!picture && ContentCatalog::standIns) picture = co_await LoadPictureAsync(dirPath + "/" + name);
  _sprites[name] = picture;
}

void DownloadTextureManager::AddVersionFile(const DownloadTextureData& item, int type) {
  if (item.version < 1 || Find(item.image_name)) return;
  _versions.push_back({item.image_name, item.version, type});
  SaveLater().Forget();
}
// Once for all changes, and not while a load may bring more of them.
Task<> DownloadTextureManager::SaveLater() {
  if (std::exchange(_saving, true)) co_return;
  do co_await EndOfFrame();
  while (_loading > 0);
  _saving = false;
  ImageVersionJson all;
  all.v = _versions;
  co_await WriteFileAsync(VersionFilePath(), ToJson(all));
}
void DownloadTextureManager::Forget(const std::string& name) {
  if (std::string file = FileOf(name); !file.empty()) try {
      RemoveFile(file);
    } catch (const FileError& e) {
      Log::Write(LogType::WARNING, e.what());
    }
  _sprites.erase(name);
  std::erase_if(_versions, [&](auto& v) { return v.fn == name; });
}
void DownloadTextureManager::Check(const List& items, int type) {
  std::vector<std::string> stale;
  for (auto& v : _versions) {
    bool other = v.tv != type && v.tv != UNKNOWN_TYPE_VALUE;
    bool named =
        std::ranges::any_of(items, [&](auto& i) { return i.image_name == v.fn && i.version == v.vd; });
    if (!other && v.vd >= 1 && !named) stale.push_back(v.fn);
  }
  if (stale.empty()) return;
  for (auto& name : stale) Forget(name);
  SaveLater().Forget();
}
