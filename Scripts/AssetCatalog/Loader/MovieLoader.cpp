#include "Scripts/AssetCatalog/Loader/MovieLoader.h"

#include "Scripts/Common/Environment.h"
#include "Scripts/Common/Network/NetManager.h"

using namespace Engine;

std::string MovieLoader::GetUrl(const std::string& folder, const std::string& fileName) const {
  std::string name =
      NetManager::ResHashKey.empty() ? fileName : NetManager::GetImageHashName(fileName + ".mp4");
  return Environment::SourceMovieDataURL + folder + name + ".mp4";
}
