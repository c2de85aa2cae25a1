#include "Screens/Battle/BattleAssets.h"

#include "Screens/Battle/BattleSkills.h"
#include "Screens/Battle/Stage/BattleAssetLoaders.h"

using namespace Engine;

auto BattleAssets::FromCatalogue(Ptr<BattleAssetAdapter> loaders, StartRecords start) -> Loaded {
  auto shared = co_await BattleManagerAssetLoader::GetAssetAsync(loaders->token());
  auto assets = std::make_shared<BattleAssets>(*shared);
  assets->Masters = co_await BattleSkills::LoadAsync(loaders, start, assets);
  co_return assets;
}
