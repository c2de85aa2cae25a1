// Still pictures of the small figures.
#pragma once
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

class UnitSkeletonSnapLoader {
 public:
  static constexpr const char *GroupName = "UnitSkeletonSnap", *Extension = ".png";
  static std::string AssetPath(int unitId) {
    return Engine::Format("{0}/unit_skeleton_snap_{1:D6}{2}", GroupName, unitId, Extension);
  }
  Engine::Task<Engine::Picture> LoadSkeletonSnapAsync(int unitId, Engine::Token cancellationToken = {},
                                                      SpriteCallback onLoaded = {}) const {
    return LoadSprite(AssetPath(unitId), std::move(cancellationToken), std::move(onLoaded));
  }
};
