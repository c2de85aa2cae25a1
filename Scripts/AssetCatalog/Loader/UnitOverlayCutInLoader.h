// What an idol's ex skill lays over the screen.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

struct ExSkillOverlayCutInClip;

class UnitOverlayCutInLoader {
 public:
  static std::string GetAddress(int unitId) {
    return Engine::Format("UnitCutin/unit_cutin_{0:D6}/exskill_cutin_{0:D6}.asset", unitId);
  }
  template <class Clip = ExSkillOverlayCutInClip>
  Engine::Task<std::shared_ptr<Clip>> LoadAssetAsync(int unitId, Engine::Token token = {}) const {
    return AssetCatalogManager::Inst()->LoadAssetAsync<std::shared_ptr<Clip>>(GetAddress(unitId),
                                                                              std::move(token));
  }
};
