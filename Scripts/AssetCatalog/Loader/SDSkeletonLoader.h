// The small figures of the idols.
#pragma once
#include "Engine/Figure/FigureStore.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"

template <>
struct AssetType<Engine::FigureRef> {
  static Engine::Task<Engine::FigureRef> Read(std::string address, std::string file);
  static Engine::Task<Engine::FigureRef> Make(std::string address);
};

class SDSkeletonLoader {
 public:
  using Callback = std::function<void(Engine::FigureRef)>;
  static constexpr const char *GroupName = "UnitSkeleton", *Extension = ".asset";
  static std::string AssetPath(int unitId) {
    return Engine::Format("{0}/unit_skeleton_{1:D6}/unit_skeleton_{1:D6}_SkeletonData_SkeletonData{2}",
                          GroupName, unitId, Extension);
  }
  LoadAssetOperation<Engine::FigureRef> LoadSkeletonAsset(int unitId, Callback onLoaded = {}) const {
    return AssetCatalogManager::Inst()->LoadAsset<Engine::FigureRef>(AssetPath(unitId), 0,
                                                                     std::move(onLoaded));
  }
  // Also where there is no catalog.
  static Engine::Task<Engine::FigureRef> LoadAsync(int unitId, Engine::Token cancellationToken = {},
                                                   Callback onLoaded = {});
};
