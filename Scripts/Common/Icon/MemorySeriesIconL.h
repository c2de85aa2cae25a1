// The large tile of a series of memories: its still, or a silhouette with the pieces that are owned.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/AssetCatalog/Loader/MemoryLoader.h"

class MemorySeriesIconL : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> Btn() const { return _btnStill; }
  void Init(int seriesId);
  // As it was when these were owned, e.g. before a reveal.
  Engine::Task<> InitByMemoryIdList(int seriesId, std::vector<int> beforeOpenMemoryIdList);
  Engine::Task<> ShowStillView(int seriesId);
  Engine::Task<> ShowSecretView(int seriesId);
  void ShowComplete(bool isShow) { _objComplete->SetActive(isShow); }
  void ResetView();

 private:
  using Load = std::function<Engine::Task<Engine::Ptr<Engine::SceneObject>>(Engine::Token)>;
  Engine::Task<> Show(int seriesId, MemoryLoader::StillType type, Load overlay);
  Engine::Ptr<Engine::Image> _imgStill;
  Engine::Ptr<Engine::Button> _btnStill;
  Engine::Ptr<Engine::SceneObject> _objRootSecretView, _objComplete, _objSecretView;
  Engine::CancelSource _latest;
};
