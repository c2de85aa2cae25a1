// The memory book, a tab of the idol screen: every series, and what the complete ones give to all idols.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/ScreenInstance.h"

class CachedVerticalList;
class CharacterFilter;
class MemorySeriesStatusView;
class UnitMemorySeriesItem;
struct MstMemorySeries;

class UnitMemorySceneManager : public Engine::Component, public IConstructibleFromScene {
 public:
  HAS_FIELDS
  void Construct(Engine::Ptr<ScreenInstance> host, SceneParametersPtr parameters) override;

 private:
  void ShowTotals();
  void SetScroll();
  void OnShowItem(UnitMemorySeriesItem& item, const MstMemorySeries* series);
  Engine::Task<> ChangeSceneToDetail(int seriesId);

  Engine::Ptr<MemorySeriesStatusView> _statusParamView;
  Engine::Ptr<Engine::Label> _textHasCount, _textReleaseCount;
  Engine::Ptr<CharacterFilter> _characterFilter;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::Flow> _gridLayout;
  Engine::Ptr<Engine::SceneObject> _objEmpty;
  std::vector<const MstMemorySeries*> _originalMemorySeriesList, _filteredMemorySeriesList;
};
