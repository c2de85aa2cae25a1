/*
 * Adds the command "bundle" to the play scripts. Harm remembers a cached file's bytes before it
 * deletes or damages the file, and CheckWhole later compares the files with those bytes. A failure
 * is reported as a PlayError.
 */
#include "Sample/BundleTrials.h"

#include <filesystem>
#include <set>

#include "Engine/Data/Format.h"
#include "Engine/Device/Files.h"
#include "Engine/Ui/Play.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"

using namespace Engine;

namespace Sample {
BundleTrials::BundleTrials() {
  playCommands["bundle"] = [this](const std::string& line) {
    auto words = Split(line, " ");
    if (line == "whole") return CheckWhole();
    if (words.size() != 2 || (words[0] != "delete" && words[0] != "damage"))
      throw PlayError("bundle: expected delete N, damage N or whole");
    Harm(words[0], size_t(ToInt(words[1])));
  };
}
void BundleTrials::Harm(const std::string& how, size_t number) {
  if (!FileExists(DataFolder() + CachingBundle::BundleVersionFileName()))
    throw PlayError("bundle: no list of versions was saved, so all would be downloaded anyway");
  std::set<std::string> files;
  for (auto& [path, bytes] : _harmed) files.insert(path);  // a deleted one keeps its number
  for (auto& file : std::filesystem::directory_iterator(CachingBundle::SaveBundlePath()))
    files.insert(file.path().string());
  // A negative number turns into a huge one when cast to size_t, so it is refused here as well.
  if (number >= files.size()) throw PlayError(Format("bundle: only {0} are cached", int(files.size())));

  const std::string& path = *std::next(files.begin(), ptrdiff_t(number));
  std::string bytes = _harmed[path] = ReadFile(path);
  if (how == "delete") return RemoveFile(path);
  // The file keeps its length, so only its content gives the damage away. Of 9 bytes, the last 5
  // are overwritten.
  std::fill(bytes.begin() + std::ssize(bytes) / 2, bytes.end(), '#');
  WriteFile(path, bytes);
}
void BundleTrials::CheckWhole() const {
  for (auto& [path, bytes] : _harmed)
    if (!FileExists(path) || ReadFile(path) != bytes) throw PlayError("bundle: not repaired: " + path);
}
}  // namespace Sample
