#include "Scripts/Common/SceneTemplates/ScreenLoader.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"

using namespace Engine;

ScreenLoader::~ScreenLoader() {
  for (auto& [id, handle] : _loadedSceneHandles) handle.Dispose();
}
Task<> ScreenLoader::Load(std::shared_ptr<LoadScreenOperation> operation, Token cancellationToken) {
  operation->NotifyBeginLoading();
  auto address = _converter->Convert(ScreenName(operation->SceneID));
  auto load = _assetCatalogManager->LoadAsset<Ptr<SceneObject>>(address);
  auto blueprint = co_await load.AsTask(cancellationToken, false);
  // The screen that is open now may be of the same kind: its template stays held until the title.
  _loadedSceneHandles[operation->SceneID] = load;
  operation->NotifySuccess(blueprint->Get<ScreenInstance>());
}
void ScreenLoader::Unload(int sceneID) {
  auto it = _loadedSceneHandles.find(sceneID);
  if (it == _loadedSceneHandles.end()) return;
  auto handle = it->second;
  _loadedSceneHandles.erase(it);
  handle.Dispose();
}
