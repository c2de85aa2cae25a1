// Fetches the templates of screens from the content catalog, and holds each as long as its screen is open.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/ILoadAssetOperation.h"
#include "Libraries/Orrel/SceneTemplates/Core/LoadScreenOperation.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"

class AssetCatalogManager;

class ScreenLoader : public Engine::Object, public IScreenLoader {
 public:
  ScreenLoader(Engine::Ptr<AssetCatalogManager> assetCatalogManager,
               std::unique_ptr<IConvertScreenNameToAssetCatalogName> idConverter)
      : _assetCatalogManager(assetCatalogManager), _converter(std::move(idConverter)) {}
  ~ScreenLoader() override;
  Engine::Task<> Load(std::shared_ptr<LoadScreenOperation> operation,
                      Engine::Token cancellationToken) override;
  void Unload(int sceneID) override;

 private:
  Engine::Ptr<AssetCatalogManager> _assetCatalogManager;
  std::unique_ptr<IConvertScreenNameToAssetCatalogName> _converter;
  std::map<int, ILoadAssetOperation> _loadedSceneHandles;
};
