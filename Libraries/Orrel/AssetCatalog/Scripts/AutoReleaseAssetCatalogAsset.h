// Releases a load together with the object it sits on.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/ILoadAssetOperation.h"

class AutoReleaseAssetCatalogAsset : public Engine::Component {
 public:
  static Engine::Ptr<AutoReleaseAssetCatalogAsset> Create(Engine::Ptr<Engine::SceneObject> go,
                                                          ILoadAssetOperation op);
  void SetAssetOperation(ILoadAssetOperation op, bool releasePrevAsset = true);
  ~AutoReleaseAssetCatalogAsset() override;

 protected:
  void OnDestroy() override;

 private:
  ILoadAssetOperation _operation;
};
