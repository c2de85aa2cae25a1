#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"

using namespace Engine;

Task<Picture> UnitIllustLoader::LoadIllustAsync(int unitId, Token token) {
  return AssetCatalogManager::Inst()->LoadAssetAsync<Picture>(Format("UnitIllust/unit_full/unit_full_{0:D6}.png", unitId),
                                                              std::move(token));
}
