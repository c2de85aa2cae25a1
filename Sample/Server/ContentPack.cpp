#include "Sample/Server/ContentPack.h"

#include <filesystem>

#include "Engine/Data/Format.h"
#include "Engine/Data/Json.h"
#include "Engine/Device/Archive.h"
#include "Engine/Device/Files.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetBundleUtils.h"

using namespace Engine;

namespace Sample {
static std::vector<std::pair<std::string, std::string (*)()>>& MadeAssets() {
  static std::vector<std::pair<std::string, std::string (*)()>> all;
  return all;
}
ContentPack::Made::Made(const char* address, std::string (*make)()) {
  MadeAssets().emplace_back(address, make);
}
std::string ContentPack::Make(std::string_view address) {
  return std::ranges::find(MadeAssets(), address, [](auto& made) { return made.first; })->second();
}

void ContentPack::Write(const std::string& assets, const std::string& to, const std::string& catalog,
                        const std::string& salt) {
  std::map<std::string, std::string> files;  // by address; an authored file covers a made one
  for (auto& [address, make] : MadeAssets()) files[address] = make();
  std::error_code none;
  for (auto& f : std::filesystem::recursive_directory_iterator(assets, none))
    if (f.is_regular_file())
      files[std::filesystem::relative(f.path(), assets).string()] = ReadFile(f.path().string());

  std::map<std::string, std::vector<std::pair<std::string, std::string>>> bundles;  // by folder
  for (auto& [address, bytes] : files) {
    std::string folder = address.substr(0, std::min(address.rfind('/'), address.size()));
    std::ranges::replace(folder, '/', '-');
    bundles[ToLower(folder)].emplace_back(address, std::move(bytes));
  }
  Value::List list;
  Value::Map addresses;
  for (auto& [folder, content] : bundles) {
    std::string packed = Archive::Pack(content), hash = AssetBundleUtils::GetHash128(packed);
    std::string name = folder + "_" + hash + ".bundle";
    std::string stored = AssetBundleUtils::GetHashName(name, salt, Hash128::Parse(hash));
    std::string filler(size_t(AssetBundleUtils::GetPaddingSize(stored, Hash128::Parse(hash))), '\0');
    for (size_t i = 0; i < filler.size(); ++i) filler[i] = char(i * 131 + filler.size());
    WriteFile(to + "/Android/" + stored, filler + packed);
    for (auto& [address, bytes] : content) addresses.Set(address, int(list.size()));
    list.push_back(Value::Map{{"name", "Android/" + name},
                              {"hash", hash},
                              {"size", int64_t(filler.size() + packed.size())},
                              {"checksum", int64_t(Archive::Checksum(packed))}});
  }
  std::string hash = AssetBundleUtils::GetHash128(Json::Write(list));
  std::string stem = to + "/Android/" + catalog.substr(0, catalog.rfind('.'));
  WriteFile(stem + ".json",
            Json::Write(Value::Map{{"hash", hash}, {"bundles", list}, {"assets", addresses}}));
  WriteFile(stem + ".hash", hash);
}
}  // namespace Sample
