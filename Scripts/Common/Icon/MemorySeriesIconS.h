// The small tile of a series of memories: its still, or a silhouette until enough of them are owned.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/AssetCatalog/Loader/MemoryLoader.h"

class MemorySeriesIconS : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int seriesId);
  Engine::Task<> ShowStillView(int seriesId);
  Engine::Task<> ShowSecretView(int seriesId);
  void ResetView();

 private:
  Engine::Task<> Show(int seriesId, MemoryLoader::StillType type);

  Engine::Ptr<Engine::Image> _imgStill;
  Engine::Ptr<Engine::SceneObject> _objComplete;
};
