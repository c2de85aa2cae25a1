#include "Libraries/Orrel/AssetCatalog/Scripts/AutoReleaseAssetCatalogAsset.h"

using namespace Engine;

Ptr<AutoReleaseAssetCatalogAsset> AutoReleaseAssetCatalogAsset::Create(Ptr<SceneObject> go,
                                                                       ILoadAssetOperation op) {
  auto marker = go->Add<AutoReleaseAssetCatalogAsset>();
  marker->_operation = std::move(op);
  return marker;
}
void AutoReleaseAssetCatalogAsset::SetAssetOperation(ILoadAssetOperation op, bool releasePrevAsset) {
  if (releasePrevAsset) _operation.Dispose();
  _operation = std::move(op);
}
void AutoReleaseAssetCatalogAsset::OnDestroy() { _operation.Dispose(); }
// An object that was never shown is destroyed without a word.
AutoReleaseAssetCatalogAsset::~AutoReleaseAssetCatalogAsset() { _operation.Dispose(); }
