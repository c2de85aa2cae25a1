#include "Scripts/AssetCatalog/Loader/SDSkeletonLoader.h"

#include "Scripts/AssetCatalog/Loader/Tell.h"

using namespace Engine;

// Files of figures lie beside the pictures: the store of figures finds them by itself.
Task<FigureRef> AssetType<FigureRef>::Read(std::string address, std::string) {
  return Make(std::move(address));
}
Task<FigureRef> AssetType<FigureRef>::Make(std::string address) {
  auto figure = co_await Figures::LoadAsync(address);
  if (!figure) throw NotLoadedException("there is no figure " + address);
  co_return figure;
}

Task<FigureRef> SDSkeletonLoader::LoadAsync(int unitId, Token cancellationToken, Callback onLoaded) {
  auto catalog = AssetCatalogManager::Inst();
  if (!catalog || !catalog->IsInitialized())
    return Tell(Figures::LoadAsync(AssetPath(unitId)), std::move(onLoaded));
  return Tell(catalog->LoadAssetAsync<FigureRef>(AssetPath(unitId), std::move(cancellationToken)),
              std::move(onLoaded));
}
