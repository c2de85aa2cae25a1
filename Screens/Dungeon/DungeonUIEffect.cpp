/*
 * Loads a prefab from the catalog and puts a scaled copy of it under the root; OnStart begins this
 * and does not wait for it.
 */
#include "Screens/Dungeon/DungeonUIEffect.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"

using namespace Engine;

COMPONENT(DungeonUIEffect)

Task<> DungeonUIEffect::CreateEffect() {
  const auto loaded =
      co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(_effectAsset, token());
  const auto effect = loaded->Clone(_effectRoot);
  effect->GetOrAdd<Element>()->scale = {_effectScale, _effectScale};
  effect->SetActive(true);
}
