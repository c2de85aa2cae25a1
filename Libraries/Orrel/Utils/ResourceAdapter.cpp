#include "Libraries/Orrel/Utils/ResourceAdapter.h"

#include "Engine/Device/Files.h"

using namespace Engine;

void ResourceAdapter::ResourceRequestFromVideoPlayer::SetVideoPlayer(Ptr<VideoPlayer> videoPlayer) {
  _videoPlayer = videoPlayer;
  videoPlayer->failed.Add(videoPlayer.get(), [error = _receivedError](const std::string& why) {
    Log::Write(LogType::ERROR, why);
    *error = why;
  });
  videoPlayer->url = MovieDataURL + _url + ".mp4";
  _prepareTime = World::current->now[int(Clock::REAL)];
  videoPlayer->Prepare();
}
bool ResourceAdapter::ResourceRequestFromVideoPlayer::IsDone() {
  if (_videoPlayer && !_videoPlayer->IsPrepared() && _receivedError->empty() &&
      World::current->now[int(Clock::REAL)] - _prepareTime <= TIMEOUT_SECONDS)
    return false;
  _videoPlayer = nullptr;
  return true;
}

ResourceURIParser::ParseType ResourceURIParser::BindParseType(const std::string& uri) {
  for (auto& [name, number] : NamesOf(ParseType()).items)
    if (uri.starts_with(name + "/") && ParseType(number) != ParseType::Extra) return ParseType(number);
  return ParseType::Extra;
}
bool ResourceURIParser::IsViaAssetBundleScheme(const std::string& uri) {
  auto type = BindParseType(uri);
  return type == ParseType::AssetBundles || type == ParseType::AssetBundleInfos;
}
std::optional<ResourceURIParser::Parts> ResourceURIParser::TryParseUri(ParseType parseType,
                                                                       const std::string& uri) {
  if (parseType != BindParseType(uri) || parseType == ParseType::Extra) return {};
  if (parseType == ParseType::Assets) return Parts{uri};
  // What is built in lies among the resources.
  if (!IsViaAssetBundleScheme(uri)) return Parts{"Resources", uri.substr(uri.find('/') + 1)};
  auto parts = Split(uri, "/");
  return parts.size() == 3 ? std::optional(parts) : std::nullopt;
}

static std::string PathOf(const std::string& fileName) {  // stays in the folder whatever the name says
  auto parts = Split(fileName, "/");
  if (fileName.starts_with('/') || std::find(parts.begin(), parts.end(), "..") != parts.end())
    throw std::invalid_argument("no file name: " + fileName);
  return DataFolder() + fileName;
}
void SimpleFileAdapter::SaveToDeviceAsFile(const std::string& fileName, std::string_view data) {
  if (!fileName.empty()) WriteFile(PathOf(fileName), data);
}
std::optional<std::string> SimpleFileAdapter::LoadFromDeviceAsFile(const std::string& fileName) {
  if (fileName.empty() || !FileExists(PathOf(fileName))) return {};
  return ReadFile(PathOf(fileName));
}
Map<std::string, std::string> SimpleFileAdapter::ConvertKeyValueFromText(std::string_view text) {
  Map<std::string, std::string> all;
  for (auto& line : Split(Replace(text, "\r", "\n"), "\n"))
    if (auto parts = Split(line, "="); parts.size() > 1) all.Add(Trim(parts[0]), Trim(parts[1]));
  return all;
}
