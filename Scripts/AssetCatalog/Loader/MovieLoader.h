// Addresses of streamed movies.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class MovieLoader {
 public:
  std::string GetUrl(const std::string& folder, const std::string& fileName) const;
};
